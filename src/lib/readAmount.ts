/** An amount as servers send it, a number or a decimal text; undefined for anything else. */
export function readAmount(value: unknown): number | undefined {
  const isFilled = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  const amount = isFilled ? Number(value) : Number.NaN;
  return Number.isFinite(amount) ? amount : undefined;
}
