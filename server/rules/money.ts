/**
 * Amounts are added as they come and rounded to the cent once, at the end. What adding leaves beyond
 * the twelfth digit is noise, and must not keep half a cent from rounding up.
 */
export function toCents(amount: number): number {
  return Math.round(Number((amount * 100).toPrecision(12))) / 100;
}

/** The text form in which orders carry their amounts. */
export function toDecimalText(amount: number): string {
  return toCents(amount).toFixed(2);
}
