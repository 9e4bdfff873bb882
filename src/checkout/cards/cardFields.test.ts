import { afterEach, expect, test, vi } from 'vitest';
import { getCardBrand } from './cardBrands';
import {
  formatCardHolderName,
  formatCardNumber,
  formatExpiryDate,
  isCardNumberValid,
  isExpiryDateValid,
  isSecurityCodeValid,
} from './cardFields';

afterEach(() => void vi.useRealTimers());

const typeInto = (format: (previous: string, next: string) => string, keys: string) =>
  keys.split('').reduce((text, key) => format(text, text + key), '');

test.each([
  ['3', undefined, false],
  ['22', 'mc', false],
  ['601', 'maestro', false],
  ['6011', 'discover', false],
  ['4111 1111 1111 1112', 'visa', true],
  ['4111111111111', 'visa', false],
  ['4111111111111111111', 'visa', false],
  ['3700 000000 00002', 'amex', true],
  ['36000000000008', 'diners', true],
  ['3528000000000007', 'jcb', true],
])('the number %s is of brand %s, complete: %s', (number, brand, isValid) => {
  expect([getCardBrand(number), isCardNumberValid(number)]).toEqual([brand, isValid]);
});

test.each([
  [formatCardNumber, '41111', '4111 1'],
  [formatCardNumber, '41111111111111119', '4111 1111 1111 1111'],
  [formatCardNumber, '3700000000000029', '3700 000000 00002'],
  [formatExpiryDate, '12', '12/'],
  [formatExpiryDate, '12267', '12/26'],
  [formatCardHolderName, 'José da Conceição', 'Jose da Conceicao'],
  // As some keyboards send it: the letter, and then its accent.
  [formatCardHolderName, 'Jose\u0301 Ibán\u0303ez', 'Jose Ibanez'],
  [formatCardHolderName, 'Þóra Weiß Sørensen', 'Thora Weiss Sorensen'],
  [formatCardHolderName, "Ana-Lu D'Ávila 2", 'AnaLu DAvila '],
])('%o shows the keys %s as %j', (format, keys, shown) => {
  expect(typeInto(format, keys)).toBe(shown);
});

test('a pasted number that is too long is refused, and the slash can be deleted', () => {
  expect(formatCardNumber('41', '4'.repeat(20))).toBe('41');
  expect(formatExpiryDate('12/', '12')).toBe('12');
});

test.each([
  ['03/26', false],
  ['04/26', true],
  ['02/57', true],
  ['03/57', false],
  ['13/30', false],
  ['00/30', false],
  ['12', false],
])('in March 2026 the expiry %s is valid: %s', (expiry, isValid) => {
  vi.setSystemTime(new Date(2026, 2, 31));
  expect(isExpiryDateValid(expiry)).toBe(isValid);
});

test.each([
  ['1234', undefined, true],
  ['1234', 'amex', true],
  ['1234', 'visa', false],
  ['12', undefined, false],
  ['123', 'elo', false],
])('the code %s for %s is valid: %s', (code, brand, isValid) => {
  expect(isSecurityCodeValid(code, brand)).toBe(isValid);
});
