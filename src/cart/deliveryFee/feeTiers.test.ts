/*
 * Checks how the delivery fee's tiers are read from two comma-separated texts, and which tier,
 * missing amount and progress bars follow from a subtotal.
 */
import { expect, test } from 'vitest';
import { getMovDeliveryDifference, getMovIntervals, getProgressionByIndex } from './feeTiers';

test.each([
  { subtotal: 30, tier: 0, missing: 20, bars: [0.6, 0, 0] },
  { subtotal: 49.9, tier: 0, missing: 0.1, bars: [0.998, 0, 0] },
  // 49.99999999999999
  { subtotal: 1.41 + 32.12 + 16.47, tier: 1, missing: 50, bars: [1, 0, 0] },
  { subtotal: 70, tier: 1, missing: 30, bars: [1, 0.4, 0] },
  { subtotal: 100, tier: 2, missing: 0, bars: [1, 1, 1] },
])('with thresholds 50 and 100, $subtotal is in tier $tier', ({ subtotal, ...expected }) => {
  // The default fee of 9 belongs to tier 0. A subtotal of 70 has passed 50, so 30 are missing to
  // 100 and the second bar is filled to (70 - 50) / (100 - 50) = 0.4.
  const { parsedMovIntervals: thresholds, currentFeeReductionIndex: tier } = getMovIntervals(
    9,
    '50,100',
    '5,0',
    subtotal,
  );
  expect({
    tier,
    missing: getMovDeliveryDifference(thresholds, subtotal),
    bars: [0, 1, 2].map((index) => getProgressionByIndex(index, tier, thresholds, subtotal)),
  }).toEqual(expected);
});

test.each([
  ['unsorted texts', '100, 50 ', '0,12', [50, 100], [9, 12, 0]],
  ['pieces that are no number', '50,,soon', '5,free', [50], [9, 5]],
  ['fewer fees than thresholds', '50,100', '5', [50], [9, 5]],
  ['more fees than thresholds', '50', '5,0', [50], [9, 5]],
  ['missing texts', undefined, '', [], [9]],
])('a configuration with %s is read', (_case, thresholdsText, feesText, thresholds, fees) => {
  // A subtotal of 500 passes each threshold, so the tier reached equals the number of thresholds
  // that were kept.
  expect(getMovIntervals(9, thresholdsText, feesText, 500)).toMatchObject({
    parsedMovIntervals: thresholds,
    totalIntervalArray: fees,
    currentFeeReductionIndex: thresholds.length,
  });
});
