import { type AutoUpdatedCartProduct, NON_BUNDLED } from '@/cart/cartRecords';

type ByBundleAndSku<Value> = Record<string, Record<string, Value>>;

/** The names of the products before an adjustment, by bundle and sku. */
export function groupPrevCartItemsByBundleIdMap(
  products: readonly AutoUpdatedCartProduct[],
): ByBundleAndSku<string> {
  const groups: ByBundleAndSku<string> = {};
  for (const { sku, name, locations } of products) {
    for (const { bundleId } of locations) (groups[bundleId || NON_BUNDLED] ??= {})[sku] = name;
  }
  return groups;
}

/** The products that an adjustment to the stock took out of bundles, each name once. */
export function getDeactivatedProductNames(
  productsBefore: readonly AutoUpdatedCartProduct[],
  unitsNow: ByBundleAndSku<number>,
): string[] {
  const groups = Object.entries(groupPrevCartItemsByBundleIdMap(productsBefore));
  const names = groups.flatMap(([bundleId, namesBySku]) => {
    const before = Object.entries(namesBySku);
    const now = unitsNow[bundleId] ?? {};
    if (bundleId === NON_BUNDLED || Object.keys(now).length === before.length) return [];
    return before.flatMap(([sku, name]) => (sku in now ? [] : name));
  });
  return [...new Set(names)];
}
