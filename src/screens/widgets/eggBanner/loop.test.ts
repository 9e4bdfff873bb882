import { expect, test } from 'vitest';
import { loopOffset, snapTarget } from './loop';

test.for([
  { position: 0, offsets: [0, 1, 2, -2, -1] },
  { position: 4.25, offsets: [0.75, 1.75, -2.25, -1.25, -0.25] },
  { position: -6, offsets: [1, 2, -2, -1, 0] },
])('at $position, five pages stand the shorter way round', ({ position, offsets }) => {
  expect(offsets.map((_, index) => loopOffset(index, position, 5))).toEqual(offsets);
});

test.for([
  ['a short, slow drag returns', 0.3, 0, 0],
  ['a long drag turns the page', 0.6, 0, 1],
  ['a flick turns the page', 0.1, 3, 1],
  ['a hard flick turns one page only', 0.1, 30, 1],
  ['a flick backwards loops to the last page', -0.1, -3, -1],
] as const)('%s', ([, position, speed, page]) => {
  expect(snapTarget(position, speed)).toBe(page);
});
