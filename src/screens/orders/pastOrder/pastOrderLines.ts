import type { HistoricalOrderProduct } from '@/api/parsers/orders/orderHistory';
import type { CardProduct, ProductLookup } from '@/api/parsers/products/productRecords';
import { isMaxQuantityFn } from '@/api/parsers/products/productRules';
import type { Cart } from '@/cart/cartRecords';

export interface PastOrderProductLine extends CardProduct {
  /** The price paid; `amount` is today's. */
  unitPrice: number;
  displayAmount: string;
  purchasedCount: number;
}

export const lineKeyOf = ({ sku, unitPrice }: { sku: string; unitPrice: number }) =>
  `${sku}-${unitPrice}`;

interface LineSources {
  lookUp: ProductLookup;
  formatMoney: (amount: number) => string;
  /** For a product that neither the catalogue nor the order can name. */
  missingName: string;
}

/** One line for each pair of sku and price paid, in the order of first appearance. */
export function toPastOrderLines(
  rows: readonly HistoricalOrderProduct[],
  sources: LineSources,
): PastOrderProductLine[] {
  const lines = new Map<string, PastOrderProductLine>();
  for (const row of rows) {
    const line = lines.get(lineKeyOf(row));
    if (line) line.purchasedCount += row.deliveredQuantity;
    else lines.set(lineKeyOf(row), toLine(row, sources));
  }
  return [...lines.values()];
}

function toLine(
  { sku, unitPrice, deliveredQuantity, backupName, backupImg, tags }: HistoricalOrderProduct,
  { lookUp, formatMoney, missingName }: LineSources,
): PastOrderProductLine {
  const displayAmount = formatMoney(unitPrice);
  const paid = { id: sku, sku, unitPrice, displayAmount, purchasedCount: deliveredQuantity };
  const product = lookUp(sku);
  if (!product) {
    return {
      ...paid,
      name: backupName || missingName,
      imageUrl: backupImg,
      amount: unitPrice,
      quantity: 0,
    };
  }
  const { name, imageUrl, size, amount, quantity, maxQuantitySold, locationAttributes } = product;
  return {
    ...paid,
    name,
    imageUrl,
    size,
    amount,
    quantity,
    tags,
    maxQuantitySold,
    locationAttributes,
  };
}

/** One more unit of each of the order's products that the stock and the limit per order allow. */
export function planReorder(
  rows: readonly HistoricalOrderProduct[],
  lookUp: ProductLookup,
  unitsInCart: Record<string, number>,
) {
  const bulkItems: Cart = {};
  let hasPriceChanged = false;
  for (const { sku, unitPrice } of rows) {
    const product = lookUp(sku);
    const units = unitsInCart[sku] ?? 0;
    if (!product?.quantity || units >= product.quantity) continue;
    if (isMaxQuantityFn(product.maxQuantitySold, units)) continue;
    hasPriceChanged ||= product.amount !== unitPrice;
    const { categories, subCategories } = product.locationAttributes ?? {};
    bulkItems[sku] = [{ sourceScreen: 'PastOrderScreen', categories, subCategories }];
  }
  return { bulkItems, hasPriceChanged };
}
