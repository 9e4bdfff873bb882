import { expect, test } from 'vitest';
import { isMisfit } from './useRestartWhenResized';

test.each([
  ['an unfolded phone is folded', 674, [380, 820], true],
  ['a folded phone is unfolded', 380, [674, 841], true],
  ['an unfolded phone is turned', 674, [841, 674], false],
  ['another app takes half of an unfolded phone', 841, [420, 701], true],
  ['a phone is turned', 375, [812, 375], false],
  ['the largest display size is chosen', 411, [320, 711], true],
  ['the keyboard opens', 375, [375, 260], false],
  ['a sidebar of the browser opens', 420, [400, 800], false],
  ['the window is hidden', 375, [0, 0], false],
] as const)('%s', (_case, designed, [width, height], expected) => {
  expect(isMisfit(designed, { width, height })).toBe(expected);
});
