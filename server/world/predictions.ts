import { noiseOf } from '../seeds/noise.ts';
import type { Offer } from './shop.ts';

export type Algorithm = 'similar' | 'complementary' | 'forgotten';

/** Complementary categories, by category or sub-category; a sub-category's entry wins. */
const goesWith: Record<string, string[]> = {
  fruit: ['dairy-2', 'breakfast-3', 'desserts-1'],
  vegetables: ['pantry-4', 'deli-1', 'meat-2'],
  bakery: ['dairy-3', 'breakfast-4', 'deli-2', 'breakfast-1'],
  dairy: ['breakfast-3', 'bakery-2', 'fruit-1'],
  deli: ['bakery-1', 'cellar-2', 'snacks-4'],
  meat: ['vegetables-1', 'cellar-1', 'home-4', 'pantry-3'],
  frozen: ['drinks-2', 'pantry-3', 'desserts-1'],
  desserts: ['fruit-3', 'sweets-1'],
  drinks: ['snacks', 'cellar-4'],
  snacks: ['drinks-2', 'cellar-1', 'deli-3'],
  sweets: ['breakfast-1', 'dairy-1', 'sweets-2'],
  breakfast: ['bakery-2', 'dairy-1', 'fruit-1'],
  pantry: ['meat-1', 'deli-1', 'vegetables-3'],
  'pantry-2': ['pantry-3', 'deli-1', 'cellar-2'],
  cellar: ['snacks', 'deli-1', 'drinks-1'],
  healthy: ['fruit', 'breakfast-3'],
  cleaning: ['cleaning', 'home-1'],
  home: ['cleaning-2', 'home'],
  care: ['care', 'home-1'],
  baby: ['baby', 'care-1'],
  pets: ['pets', 'cleaning-3'],
};

const subCategoryOf = ({ product }: Offer) => product.subCategoryIds[0] ?? '';
const categoryOf = (offer: Offer) => subCategoryOf(offer).replace(/-\d+$/, '');

const isAt = (offer: Offer, place: string) =>
  subCategoryOf(offer) === place || categoryOf(offer) === place;

const companions = (offer: Offer) =>
  goesWith[subCategoryOf(offer)] ?? goesWith[categoryOf(offer)] ?? [];

/** Recommends products in stock for `skus`, excluding `skus` themselves. */
export function predict(algorithm: Algorithm, offers: Offer[], skus: string[]): Offer[] {
  const given = offers.filter(({ sku }) => skus.includes(sku));
  const places = given.flatMap((offer) =>
    algorithm === 'similar' ? [subCategoryOf(offer)] : companions(offer),
  );
  const isForgotten = (offer: Offer) =>
    // "forgotten" skips sub-categories that are already in the cart.
    algorithm !== 'forgotten' ||
    !given.some((other) => subCategoryOf(other) === subCategoryOf(offer));
  return offers
    .filter((offer) => offer.quantity > 0 && !skus.includes(offer.sku) && isForgotten(offer))
    .filter((offer) => places.some((place) => isAt(offer, place)))
    .toSorted((a, b) => noiseOf(`${skus[0]} ${a.sku}`) - noiseOf(`${skus[0]} ${b.sku}`));
}
