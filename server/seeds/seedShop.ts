import type { Shop } from '../shop.ts';
import { seedHubs } from './hubs.ts';

export function seedShop(): Shop {
  return {
    hubs: seedHubs(),
    products: new Map(),
    offers: new Map(),
    categories: { BR: [], MX: [] },
    bundles: [],
    shoppingLists: new Map(),
  };
}
