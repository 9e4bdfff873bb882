import { randomUUID } from 'node:crypto';
import { noiseOf } from '../seeds/noise.ts';
import type { World } from './world.ts';

/** Brands that bid for sponsored positions. */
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

/** Fewer than the three cards that a lane shows at once, so that no lane opens with ads only. */
const SPONSORED_COUNT = 2;

interface Auction {
  activated: boolean;
  skuList: string[];
  auctionId: string;
  products: { sku: string; topSortRank: number | null; resolvedBidId: string | null }[];
}

/** Runs the sponsored-product auction. Returns every sku: the winners first, each with a rank. */
export function holdAuction({ products }: World, skus: string[], isActive = true): Auction {
  const isBidding = (sku: string) => isActive && advertisers.has(products.get(sku)?.brand ?? '');
  const skuList = [...new Set(skus)];
  const winners = skuList
    .filter(isBidding)
    .toSorted((a, b) => noiseOf(b) - noiseOf(a))
    .slice(0, SPONSORED_COUNT);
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
