import { ProductAttributeNames } from '@/ui';

/** A product about to expire disappears with its last unit; any other is shown as sold out. */
export function shouldHideProduct(
  { tags }: { tags?: readonly (string | null)[] | null },
  { quantity }: { quantity?: number | null },
): boolean {
  return quantity === 0 && Boolean(tags?.includes(ProductAttributeNames.soonToExpire));
}

interface ProductsToVerify {
  products?: readonly ({ age_verification_required?: string | null } | null)[] | null;
}

/** Whether a product is for adults only: any value but "No" means it is. */
export const hasAgeVerification = (response?: ProductsToVerify | null): boolean =>
  response?.products?.some((product) => {
    const mark = product?.age_verification_required;
    return Boolean(mark) && mark !== 'No';
  }) ?? false;

/** Whether the cart has reached a product's limit; a maximum of 0 means no limit. */
export const isMaxQuantityFn = (maximum?: number | null, count = 0): boolean =>
  Boolean(maximum) && count >= Number(maximum);
