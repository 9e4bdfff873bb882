import { ProductAttributeNames } from '@/state/productAttributeNames';

/** A product about to expire disappears with its last unit; any other is shown as sold out. */
export function shouldHideProduct(
  { tags }: { tags?: readonly (string | null)[] | null },
  { quantity }: { quantity?: number | null },
): boolean {
  return quantity === 0 && Boolean(tags?.includes(ProductAttributeNames.soonToExpire));
}
