import { randomUUID } from 'node:crypto';
import { noiseOf } from '../seeds/noise.ts';
import type { World } from './world.ts';

/** Brands that pay to be seen first. */
const advertisers = new Set([
  'Orvália',
  'Galinheira',
  'Verdejália',
  'Trigálio',
  'Nuvem Doce',
  'Fizzara',
  'Theobrina',
  'Estalitos',
  'Grãomestre',
  'Espumélia',
  'Fofuxo',
  'Nenufim',
  'Patudim',
]);

const PLACES = 4;

interface Auction {
  activated: boolean;
  skuList: string[];
  auctionId: string;
  products: { sku: string; topSortRank: number | null; resolvedBidId: string | null }[];
}

/** Sells the first places of a list. Every sku comes back, the winners first and with a rank. */
export function holdAuction({ products }: World, skus: string[], isActive = true): Auction {
  const isBidding = (sku: string) => isActive && advertisers.has(products.get(sku)?.brand ?? '');
  const skuList = [...new Set(skus)];
  const winners = skuList
    .filter(isBidding)
    .toSorted((a, b) => noiseOf(b) - noiseOf(a))
    .slice(0, PLACES);
  const others = skuList.filter((sku) => !winners.includes(sku));
  return {
    activated: winners.length > 0,
    skuList,
    auctionId: randomUUID(),
    products: [
      ...winners.map((sku, index) => ({
        sku,
        topSortRank: index + 1,
        resolvedBidId: randomUUID(),
      })),
      ...others.map((sku) => ({ sku, topSortRank: null, resolvedBidId: null })),
    ],
  };
}
