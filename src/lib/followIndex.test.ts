import { expect, test } from 'vitest';
import { followIndex } from './followIndex';

test.each([
  ['b,c,d', 'c'],
  ['x,a,b,c,d', 'c'],
  ['a,b,d', 'd'],
  ['a,b', 'b'],
  ['x,y', 'x'],
])('of a,b,c,d, where c is selected, %s are left: %s is selected', (after, selected) => {
  const left = after.split(',');
  expect(left[followIndex(2, ['a', 'b', 'c', 'd'], left)]).toBe(selected);
});
