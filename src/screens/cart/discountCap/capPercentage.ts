/** The cap in percent. Rounded, because 0.29 * 100 is 28.999999999999996. */
export const capPercentage = (maxDiscountCap = 0): number =>
  Math.round(maxDiscountCap * 10_000) / 100;
