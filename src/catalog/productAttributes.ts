import { getState } from '@/state/access';
import { selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import { getProducts } from './inventory';

/** Analytics attributes with one entry per sku; unknown and hidden skus are left out. */
export function getProductAttributes(skus: readonly string[] = []) {
  const products = getProducts(skus);
  return {
    'SKU Name': products.map(({ name }) => name),
    'SKU ID': products.map(({ sku }) => sku),
    'SKU Price': products.map(({ amount }) => amount),
    'SKU Quantity': products.map(({ quantity }) => quantity),
    'In Stock': products.map(({ quantity }) => (quantity ?? 0) > 0),
    Currency: selectHubCurrencyCode(getState()),
    Brand: products.map(({ brand }) => brand ?? ''),
    'Brand Owner': products.map(({ brandOwner }) => brandOwner ?? ''),
  };
}
