import { ProductAttributeNames } from '@/state/enums/productAttributeNames';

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

/** Whether a product is for adults only: every mark but "No" says so. */
export const hasAgeVerification = (answer?: ProductsToVerify | null): boolean =>
  answer?.products?.some((product) => {
    const mark = product?.age_verification_required;
    return Boolean(mark) && mark !== 'No';
  }) ?? false;

/** Whether a cart holds all it may of a product; a maximum of 0 is none. */
export const isMaxQuantityFn = (maximum?: number | null, count = 0): boolean =>
  Boolean(maximum) && count >= Number(maximum);
