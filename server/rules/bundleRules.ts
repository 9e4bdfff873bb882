/** What pricing needs to know of a product in one hub. */
interface PricedProduct {
  sku: string;
  amount: number;
  /** The price before a strike-through discount. */
  compareAtPrice?: number | null;
  /** Units in stock. */
  quantity: number;
  /** The most units that one order may hold; none when absent or 0. */
  maxQuantity?: number | null;
}

export interface Bundle {
  id: string;
  rule: { id: number; rewardType: string };
  maxActivationCount?: number | null;
  items: { sku: string; quantity: number; isSecondary?: boolean | null }[];
  rewardItems: { sku: string; quantity?: number | null }[];
  /** Percent off the required products. */
  discount?: number | null;
  /** Percent off by number of units. */
  discounts?: Record<string, number> | null;
}

export interface CartUnit {
  sku: string;
  /** The bundle that the unit counts towards. */
  bundleId?: string | null;
}

export type ProductLookup = (sku: string) => PricedProduct | undefined;

interface Requirement {
  bundleId: string;
  quantity: number;
  otherSkus: string[];
}

interface BundleIndex {
  byId: Map<string, Bundle>;
  /** A product belongs to one bundle at most: the last that lists it as a main item. */
  requirements: Map<string, Requirement>;
  /** Every item of the bundles that have secondary items. */
  mixedItems: Map<string, Map<string, number>>;
}

/** "Buy more and save": percentages that grow with the number of units. */
export const isProgressive = ({ rule }: Bundle) => rule.id === 6;

function addTo(map: Map<string, number>, key: string, quantity: number): void {
  map.set(key, (map.get(key) ?? 0) + quantity);
}

function indexBundles(bundles: Bundle[]): BundleIndex {
  const index: BundleIndex = { byId: new Map(), requirements: new Map(), mixedItems: new Map() };
  for (const bundle of bundles) {
    const { id, items } = bundle;
    const quantities = new Map<string, number>();
    for (const { sku, quantity } of items) addTo(quantities, sku, quantity);
    const isMixed = items.length > 1 && items.some((item) => item.isSecondary);
    index.byId.set(id, bundle);
    if (isMixed) index.mixedItems.set(id, quantities);
    items.forEach(({ sku, isSecondary }, position) => {
      if (isMixed && isSecondary) return;
      const otherSkus = items.filter((_item, other) => other !== position).map((item) => item.sku);
      index.requirements.set(sku, { bundleId: id, quantity: quantities.get(sku) ?? 0, otherSkus });
    });
  }
  return index;
}

/** The tiers of a progressive bundle, smallest first. */
export function tiersOf({ discounts }: Bundle): { units: number; percent: number }[] {
  return Object.entries(discounts ?? {})
    .map(([units, percent]) => ({ units: Number.parseInt(units, 10), percent }))
    .filter(({ units }) => units > 0)
    .toSorted((a, b) => a.units - b.units);
}

/** The most units that one order may hold now. */
export const unitLimit = ({ quantity, maxQuantity }: PricedProduct) =>
  maxQuantity ? Math.min(quantity, maxQuantity) : quantity;

/** How many activations the stock allows, leaving out the units that are in the cart for other reasons. */
function activationsInStock(bundle: Bundle, units: CartUnit[], productOf: ProductLookup): number {
  const needed = new Map<string, number>();
  for (const { sku, quantity } of [...bundle.items, ...bundle.rewardItems]) {
    addTo(needed, sku, quantity ?? 1);
  }
  const limits = [...needed].map(([sku, quantity]) => {
    const product = productOf(sku);
    const taken = units.filter((unit) => unit.sku === sku && unit.bundleId !== bundle.id).length;
    return product ? Math.floor(Math.max(0, unitLimit(product) - taken) / quantity) : 0;
  });
  return Math.min(bundle.maxActivationCount ?? 1, ...limits);
}

/** Each tier reached is one activation; after the last tier the count starts over. */
function progressiveActivations(bundle: Bundle, units: number, productOf: ProductLookup): number {
  const thresholds = tiersOf(bundle).map((tier) => tier.units);
  const product = productOf(bundle.items[0]?.sku ?? '');
  const last = thresholds.at(-1);
  if (!product || !last) return 0;
  const reached = (count: number) =>
    Math.floor(count / last) * thresholds.length +
    thresholds.filter((threshold) => threshold <= count % last).length;
  const rounds = (bundle.maxActivationCount ?? 1) * thresholds.length;
  return Math.min(reached(units), reached(unitLimit(product)), rounds);
}

/** How often each bundle is activated by the units that count towards it. */
export function activateBundles(
  units: CartUnit[],
  bundles: Bundle[],
  productOf: ProductLookup,
): Map<string, number> {
  const { byId, requirements, mixedItems } = indexBundles(bundles);
  const activations = new Map<string, number>();
  const counted = new Set<string>();
  for (const { sku, bundleId } of units) {
    const bundle = byId.get(bundleId ?? '');
    if (!bundle || counted.has(`${sku} ${bundle.id}`)) continue;
    counted.add(`${sku} ${bundle.id}`);
    const unitsOf = (wanted: string) =>
      units.filter((unit) => unit.sku === wanted && unit.bundleId === bundle.id).length;
    if (isProgressive(bundle)) {
      activations.set(bundle.id, progressiveActivations(bundle, unitsOf(sku), productOf));
      continue;
    }
    const own = requirements.get(sku);
    const needed: [string, number][] = mixedItems.has(bundle.id)
      ? [...(mixedItems.get(bundle.id) ?? [])]
      : [sku, ...(own?.otherSkus ?? [])].map((item) => [
          item,
          requirements.get(item)?.quantity ?? 0,
        ]);
    const complete = needed.map(([item, quantity]) =>
      quantity > 0 ? Math.floor(unitsOf(item) / quantity) : 0,
    );
    activations.set(bundle.id, Math.min(activationsInStock(bundle, units, productOf), ...complete));
  }
  return activations;
}
