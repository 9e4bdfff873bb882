import type { SkuQuantity } from '@/api/parsers/bundles/bundleRecords';
import type { InventoryProduct, ProductLookup } from '@/api/parsers/products/productRecords';
import { isMaxQuantityFn } from '@/api/parsers/products/productRules';
import type { Cart } from '@/cart/cartRecords';

/** 0 when the cart already holds all that may be bought. */
function getQuantityByHubLimit(wanted: number, inCart: number, product: InventoryProduct): number {
  const stock = product.quantity ?? 0;
  if (inCart >= stock || isMaxQuantityFn(product.maxQuantitySold, inCart)) return 0;
  return Math.min(wanted, stock, product.maxQuantitySold || Infinity);
}

/** The units to add to the cart, and whether any item was left out or cut. */
export function mergeShoppingListProductsAndCartItems(
  items: readonly SkuQuantity[],
  cart: Cart,
  getProduct: ProductLookup,
): { bulkItems: Cart; isIncomplete: boolean } {
  const bulkItems: Cart = {};
  let isIncomplete = false;
  for (const { sku, quantity } of items) {
    const product = getProduct(sku);
    if (!product) {
      isIncomplete = true;
      continue;
    }
    const wanted = Number.isInteger(quantity) ? Math.max(quantity, 0) : 0;
    const inCart = cart[sku]?.length ?? 0;
    const merged = getQuantityByHubLimit(wanted, inCart, product);
    if (merged < wanted) isIncomplete = true;

    const { categories, subCategories } = product.locationAttributes ?? {};
    const unit = { sourceScreen: 'CartImportOtpValidationScreen', categories, subCategories };
    // Of several items with one sku, the last decides.
    if (merged > inCart) bulkItems[sku] = Array.from({ length: merged - inCart }, () => unit);
    else delete bulkItems[sku];
  }
  return { bulkItems, isIncomplete };
}
