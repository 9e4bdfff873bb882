import type { CardProduct } from '@/api/parsers/products/productRecords';

/** The price's distance from the compare-at price, such as "-20%"; halves round away from zero. */
export function getDiscountText({ amount, compareAtPrice }: CardProduct): string | undefined {
  if (!amount || !compareAtPrice || amount === compareAtPrice) return undefined;
  const percent = (100 * Math.abs(amount - compareAtPrice)) / compareAtPrice;
  // Floating-point error must not keep an exact half from rounding up.
  const rounded = Math.round(Number(percent.toPrecision(12)));
  return `${amount < compareAtPrice ? '-' : ''}${rounded}%`;
}
