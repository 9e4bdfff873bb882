import {
  type Bundle,
  type CartUnit,
  type ProductLookup,
  activateBundles,
  isProgressive,
  tiersOf,
} from './bundleRules.ts';

export interface GiftUnits {
  sku: string;
  quantity: number;
  bundleId: string;
}

export interface BundleSavings {
  /** Taken off the price of the cart. */
  discount: number;
  /** What the gifts would cost; they raise the price before discounts and the discount alike. */
  giftValue: number;
  gifts: GiftUnits[];
}

const amountOf = (productOf: ProductLookup, sku?: string) => productOf(sku ?? '')?.amount ?? 0;

/** Each full set of units gets the top tier's discount; the remainder gets the highest tier it reaches. */
function progressiveSavings(bundle: Bundle, activations: number, productOf: ProductLookup): number {
  const savings = tiersOf(bundle).map(({ units, percent }) => (units * percent) / 100);
  const rounds = Math.floor(activations / savings.length);
  const rest = savings[(activations % savings.length) - 1] ?? 0;
  const discountedUnits = rounds * (savings.at(-1) ?? 0) + rest;
  return discountedUnits * amountOf(productOf, bundle.items[0]?.sku);
}

function requiredValue(bundle: Bundle, productOf: ProductLookup): number {
  return bundle.items.reduce(
    (value, { sku, quantity }) => value + quantity * amountOf(productOf, sku),
    0,
  );
}

export function saveWithBundles(
  units: CartUnit[],
  bundles: Bundle[],
  productOf: ProductLookup,
): BundleSavings {
  const savings: BundleSavings = { discount: 0, giftValue: 0, gifts: [] };
  const activations = activateBundles(units, bundles, productOf);
  for (const bundle of bundles) {
    const times = activations.get(bundle.id) ?? 0;
    if (!times) continue;
    if (isProgressive(bundle)) savings.discount += progressiveSavings(bundle, times, productOf);
    savings.discount += (times * requiredValue(bundle, productOf) * (bundle.discount ?? 0)) / 100;
    for (const { sku, quantity } of bundle.rewardItems) {
      const gift = { sku, quantity: (quantity ?? 1) * times, bundleId: bundle.id };
      savings.gifts.push(gift);
      savings.giftValue += gift.quantity * amountOf(productOf, sku);
    }
  }
  return savings;
}
