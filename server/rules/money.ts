/**
 * Rounds a final sum to the cent. Floating-point error beyond the twelfth digit is dropped first, so
 * that half a cent always rounds up.
 */
export function toCents(amount: number): number {
  return Math.round(Number((amount * 100).toPrecision(12))) / 100;
}

/** The text form in which orders carry their amounts. */
export function toDecimalText(amount: number): string {
  return toCents(amount).toFixed(2);
}
