import { uniqBy } from 'es-toolkit/array/uniqBy';
import type { HistoricalOrderProduct } from '@/api/parsers/orders/orderHistory';
import type { CardProduct, ProductLookup } from '@/api/parsers/products/productRecords';
import { isMaxQuantityFn } from '@/api/parsers/products/productRules';
import type { Cart } from '@/cart/cartRecords';
import { localizer } from '@/i18n/currency';
import { extendRecord } from '@/lib/extendRecord';

export interface PastOrderProductLine extends CardProduct {
  /** The price paid; `amount` is today's. */
  unitPrice?: number;
  displayAmount?: string;
  purchasedCount: number;
}

export const lineKeyOf = ({ sku, unitPrice }: { sku: string; unitPrice?: number }) =>
  `${sku}-${unitPrice}`;

interface LineSources {
  lookUp: ProductLookup;
  /** Of the order, which may be from another country; prices are not shown while it is not known. */
  currencyCode?: string;
  /** For a product that neither the catalogue nor the order can name. */
  missingName: string;
}

/** One line for each pair of sku and price paid, in the order of first appearance. */
export function toPastOrderLines(
  rows: readonly HistoricalOrderProduct[],
  sources: LineSources,
): PastOrderProductLine[] {
  const unitsByLine = new Map<string, number>();
  for (const row of rows) {
    const key = lineKeyOf(row);
    unitsByLine.set(key, (unitsByLine.get(key) ?? 0) + row.deliveredQuantity);
  }
  return uniqBy(rows, lineKeyOf).map((row) =>
    toLine(row, unitsByLine.get(lineKeyOf(row)) ?? 0, sources),
  );
}

function toLine(
  { sku, unitPrice, backupName, backupImg, tags }: HistoricalOrderProduct,
  purchasedCount: number,
  { lookUp, currencyCode, missingName }: LineSources,
): PastOrderProductLine {
  const displayAmount = currencyCode === undefined ? undefined : localizer(currencyCode, unitPrice);
  const paid = { unitPrice, displayAmount, purchasedCount };
  const product = lookUp(sku);
  if (!product) {
    return {
      ...paid,
      id: sku,
      sku,
      name: backupName || missingName,
      imageUrl: backupImg,
      amount: unitPrice ?? 0,
      quantity: 0,
    };
  }
  // Today's offers do not belong to what was paid.
  const today = { compareAtPrice: undefined, loyaltyMultiplier: undefined };
  return extendRecord(product, { ...paid, ...today, tags });
}

/** What adding from a past order leads to, besides the units in the cart. */
export type ReorderNotice = 'priceChanged' | 'unavailable' | 'limitReached';

/** One more unit of each of the order's products that the stock and the limit per order allow. */
export function planReorder(
  rows: readonly HistoricalOrderProduct[],
  lookUp: ProductLookup,
  unitsInCart: Record<string, number>,
): { bulkItems: Cart; notice?: ReorderNotice } {
  const bulkItems: Cart = {};
  let hasPriceChanged = false;
  let isAnyInStock = false;
  for (const { sku, unitPrice } of rows) {
    const product = lookUp(sku);
    const units = unitsInCart[sku] ?? 0;
    if (!product?.quantity) continue;
    isAnyInStock = true;
    if (units >= product.quantity) continue;
    if (isMaxQuantityFn(product.maxQuantitySold, units)) continue;
    hasPriceChanged ||= product.amount !== unitPrice;
    const { categories, subCategories } = product.locationAttributes ?? {};
    bulkItems[sku] = [{ sourceScreen: 'PastOrderScreen', categories, subCategories }];
  }
  if (!isAnyInStock) return { bulkItems, notice: 'unavailable' };
  if (Object.keys(bulkItems).length === 0) return { bulkItems, notice: 'limitReached' };
  return { bulkItems, notice: hasPriceChanged ? 'priceChanged' : undefined };
}
