import { afterEach, expect, test, vi } from 'vitest';
import { isOfLegalAge } from './isOfLegalAge';

afterEach(() => {
  vi.useRealTimers();
});

test.each([
  ['2008-07-15', true],
  ['15/07/2008', true],
  ['2008-07-16', false],
  ['16/07/2008', false],
  ['31/02/1990', false],
  ['', false],
])('on 15 July 2026, %s is of legal age: %s', (birthDate, expected) => {
  vi.useFakeTimers({ now: new Date(2026, 6, 15, 0, 0, 1) });
  expect(isOfLegalAge(birthDate)).toBe(expected);
});
