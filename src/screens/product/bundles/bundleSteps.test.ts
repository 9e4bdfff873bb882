import { expect, test } from 'vitest';
import {
  getQuantityForActivation,
  getQuantityForIncrement,
  getUnitsToLeaveTiers,
  getUnitsToNextTier,
  getUnitsToPreviousTier,
} from './bundleSteps';

test.for([
  { units: 0, toStart: 3, toGrow: 3 },
  { units: 1, toStart: 2, toGrow: 2 },
  { units: 3, toStart: 0, toGrow: 3 },
  { units: 5, toStart: 1, toGrow: 1 },
])('a set of 3 with $units units in the cart', ({ units, toStart, toGrow }) => {
  expect(getQuantityForActivation(units, 3)).toBe(toStart);
  expect(getQuantityForIncrement(units, 3)).toBe(toGrow);
});

const tiers = [2, 4, 6].map((buy) => ({ buy, discount: buy * 3 }));

test.for([
  { units: 2, activations: 1, up: 2, down: 2, out: 2 },
  { units: 5, activations: 2, up: 1, down: 2, out: 4 },
  { units: 6, activations: 3, up: 2, down: 2, out: 6 },
  { units: 7, activations: 3, up: 1, down: 3, out: 6 },
  // The first tier of the second round: minus takes back what plus added.
  { units: 8, activations: 4, up: 2, down: 2, out: 7 },
  { units: 12, activations: 6, up: 2, down: 2, out: 11 },
])('tiers 2, 4, 6 with $units units', ({ up, down, out, ...held }) => {
  const progress = { tiers, ...held };
  expect({
    up: getUnitsToNextTier(progress),
    down: getUnitsToPreviousTier(progress),
    out: getUnitsToLeaveTiers(progress),
  }).toEqual({ up, down, out });
});

test('while the cart holds more than the deal can use, minus takes one unit', () => {
  expect(getUnitsToPreviousTier({ tiers, units: 10, activations: 4, surplus: 2 })).toBe(1);
});

test('more units than the next tier needs never make a negative addition', () => {
  expect(getUnitsToNextTier({ tiers, activations: 0, units: 3 })).toBe(0);
  expect(getUnitsToNextTier({ tiers, activations: 1, units: 5 })).toBe(0);
});
