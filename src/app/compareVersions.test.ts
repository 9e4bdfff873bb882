import { expect, test } from 'vitest';
import { compareVersions } from './compareVersions';

test.each([
  ['2.10.0', '2.9.3', 1],
  ['2.9.3', '2.10.0', -1],
  ['1.0.0', '1.0.0', 0],
  ['1.2', '1.2.0', 0],
  ['1.2.0.1', '1.2', 1],
])('version %s against %s', (first, second, order) => {
  expect(Math.sign(compareVersions(first, second))).toBe(order);
});

test.each(['', 'latest', '1..2', '1.0-beta'])('"%s" is no version', (text) => {
  expect(() => compareVersions(text, '1.0.0')).toThrow('no version number');
});
