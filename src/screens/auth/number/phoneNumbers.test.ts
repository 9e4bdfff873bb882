import { expect, test } from 'vitest';
import { formatWhileTyping, splitNumber, toFullNumber } from './phoneNumbers';

test.each([
  ['55', '(11) 91234-5678', '+5511912345678'],
  ['55', '011 91234-5678', '+5511912345678'],
  ['52', '55 1234 5678', '+525512345678'],
  ['55', '1', '+551'],
  // With its country code.
  ['55', '+55 11 91234-5678', '+5511912345678'],
  ['55', '\u202A+55\u00A011\u00A091234\u20115678\u202C', '+5511912345678'],
  ['55', '55 11 91234-5678', '+5511912345678'],
  ['55', '0055 11 91234-5678', '+5511912345678'],
  ['', '+55 11 91234-5678', '+5511912345678'],
  ['55', '+52 55 1234 5678', '+525512345678'],
  ['52', '+52 1 55 1234 5678', '+525512345678'],
  // From Santa Maria, whose area code is 55; the last one lacks its area code.
  ['55', '(55) 99123-4567', '+5555991234567'],
  ['55', '55 55 99123-4567', '+5555991234567'],
  ['55', '+55 99123-4567', '+55991234567'],
])('+%s and "%s" are sent as %s', (dialCode, typed, number) => {
  expect(toFullNumber(dialCode, typed)).toBe(number);
});

test.each([
  ['11912345678', '(11) 91234-5678'],
  ['119123456789', '(11) 91234-5678'],
  ['5511912345678', '(11) 91234-5678'],
  ['+5511912345678', '(11) 91234-5678'],
  ['005511912345678', '(11) 91234-5678'],
  // The first eleven digits are a number too, in Santa Maria.
  ['5592925968773', '(92) 92596-8773'],
  ['55991234567', '(55) 99123-4567'],
])('%s, typed one by one, shows as %s', (digits, shown) => {
  const brazil = { isoCode: 'BR', dialCode: '55' };
  const type = (before: string, digit: string) => {
    const typed = before + digit;
    return formatWhileTyping(before, splitNumber('55', typed)?.national ?? typed, brazil);
  };
  expect(Array.from(digits).reduce(type, '')).toBe(shown);
});
