import { expect, test } from 'vitest';
import { toFullNumber } from './phoneNumbers';

test.each([
  ['55', '(11) 91234-5678', '+5511912345678'],
  ['55', '011 91234-5678', '+5511912345678'],
  ['52', '55 1234 5678', '+525512345678'],
  ['55', '1', '+551'],
])('+%s and "%s" are sent as %s', (dialCode, typed, number) => {
  expect(toFullNumber(dialCode, typed)).toBe(number);
});
