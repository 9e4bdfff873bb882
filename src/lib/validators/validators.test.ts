import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { formatBirthDate, isValidBirthDate } from './dates';
import { formatCpf, idValidationsByType } from './documents';
import { isEmailValid } from './email';
import { isValidTipAmount } from './tip';

beforeAll(() => void vi.setSystemTime(new Date(2026, 2, 10, 9)));
afterAll(() => void vi.useRealTimers());

const { cpf, cc, nit, passport } = idValidationsByType;
const label = (length: number) => `ana@${'a'.repeat(length)}.com`;

test.each<[string, (text: string) => boolean, string[], string[]]>([
  [
    'CPF',
    cpf,
    ['52998224725', ' 529.982.247-25 ', '12345678909'],
    [
      '',
      '52998224724',
      '52998224735',
      '11111111111',
      '529.982.247-251',
      '529982247251',
      '5299822472',
    ],
  ],
  ['CC', cc, ['123456', '1234567890'], ['12345', '12345678901', '12345a', ' 123456']],
  ['NIT', nit, ['9001234567'], ['900123456', '90012345678']],
  ['passport', passport, ['AB.12-3'], ['AB 1234', 'A123']],
  [
    'birth date',
    isValidBirthDate,
    ['29/02/2000', '10/03/2026', '01-12-1990 x'],
    ['29/02/2001', '00/01/1990', '01/13/1990', '11/03/2026', '1/1/1990', '01/01/0090'],
  ],
  [
    'e-mail address',
    isEmailValid,
    ['a.b+c@mail.com', 'joão-@web.de', 'a@b.c', 'a.b@Outlook.com', label(63)],
    ['a.b+c@hotmail.com', 'a.@live.com', 'a@localhost', 'a@my.WEBsite.com', '#a@b.co', label(64)],
  ],
  [
    'tip',
    isValidTipAmount,
    ['', '12,5', '0.5', '5.', ',', '1'.repeat(12)],
    ['12.505', '.5', '1,2,3', '1'.repeat(13)],
  ],
])('%s', (_name, isValid, valid, invalid) => {
  expect([...valid, ...invalid].filter((text) => isValid(text))).toEqual(valid);
});

test.each([
  [formatCpf, '529982247', '5299822472', '5299822472'],
  [formatCpf, '5299822472', '52998224725', '529.982.247-25'],
  [formatCpf, '529.982.247-25', '529.982.247-2', '529.982.247-2'],
  [formatBirthDate, '1', '12', '12/'],
  [formatBirthDate, '12/', '12', '12'],
  [formatBirthDate, '', '251219901', '25/12/1990'],
])('%o after %j shows %j as %j', (format, previous, next, shown) => {
  expect(format(previous, next)).toBe(shown);
});
