import type { CountryCode } from '../world/shop.ts';

/** The text for a country: Portuguese stands before a bar, Spanish after it. */
export function sideOf(text: string, country: CountryCode): string {
  const sides = text.split('|').map((side) => side.trim());
  return (country === 'BR' ? sides[0] : sides.at(-1)) ?? '';
}
