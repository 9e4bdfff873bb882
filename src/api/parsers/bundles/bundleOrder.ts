import type { BundleRequirement } from './bundleRecords';

interface Row {
  sku: string;
  name: string;
  bundleId?: string;
}

/**
 * Puts the rows of a cart in the order in which they are shown: first the rows outside any bundle
 * by name, then bundle by bundle the single rows and the group of its activated units. The list
 * must not be frozen.
 */
export function sortByBundlesIdAndNameInPlace<CartRow extends Row>(
  entries: (CartRow | CartRow[])[],
  requirements: Record<string, BundleRequirement>,
): (CartRow | CartRow[])[] {
  const bundleIdOf = (entry: CartRow | CartRow[]) =>
    Array.isArray(entry) ? entry[0]?.bundleId : requirements[entry.sku]?.bundleId;

  return entries.sort((a, b) => {
    const [idOfA, idOfB] = [bundleIdOf(a) ?? '', bundleIdOf(b) ?? ''];
    if (idOfA !== idOfB) return idOfA && idOfB ? idOfA.localeCompare(idOfB) : idOfA ? 1 : -1;
    if (!idOfA && !Array.isArray(a) && !Array.isArray(b)) return a.name.localeCompare(b.name);
    return Number(Array.isArray(a)) - Number(Array.isArray(b));
  });
}
