/** Amounts are added as they come and rounded to the cent once, at the end. */
export function toCents(amount: number): number {
  return Math.round((amount + Number.EPSILON) * 100) / 100;
}

/** The text form in which orders carry their amounts. */
export function toDecimalText(amount: number): string {
  return toCents(amount).toFixed(2);
}
