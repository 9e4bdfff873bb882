import type { Product } from '../world/shop.ts';

/** The first item of every key, then the second of every key, and so on. */
function interleave<Item>(items: Item[], keyOf: (item: Item) => string): Item[] {
  return [...Map.groupBy(items, keyOf).values()]
    .flatMap((group) => group.map((item, round) => ({ item, round })))
    .toSorted((a, b) => a.round - b.round)
    .map(({ item }) => item);
}

/** Orders a list so that products with the same or a similar picture are not neighbours. */
export function varyPictures(products: Product[]): Product[] {
  const byLabel = interleave(products, ({ picture }) => picture.label ?? '');
  return interleave(byLabel, ({ picture }) => `${picture.shape} ${picture.emoji}`);
}
