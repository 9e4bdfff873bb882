import type { CountryCode } from '../world/shop.ts';

/** Picks the country's language from a text written as "Portuguese | Spanish". */
export function textFor(text: string, country: CountryCode): string {
  const sides = text.split('|').map((side) => side.trim());
  return (country === 'BR' ? sides[0] : sides.at(-1)) ?? '';
}
