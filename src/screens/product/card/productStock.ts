import { defineMessages } from 'react-intl';
import type { CardProduct } from '@/api/parsers/products/productRecords';
import { isMaxQuantityFn } from '@/api/parsers/products/productRules';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { ProductAttributeNames } from '@/ui';

export const stockMessages = defineMessages({
  outOfStock: { defaultMessage: 'Back soon' },
  unavailable: { defaultMessage: 'Not available' },
  soonToExpire: { defaultMessage: 'Soon to Expire' },
});

/** What a customer who holds `heldUnits`, in the cart or as gifts, may still add. */
export function getPurchaseLimit({ quantity, maxQuantitySold }: CardProduct, heldUnits: number) {
  return {
    isMax: isMaxQuantityFn(maxQuantitySold, heldUnits),
    /** Negative when the stock fell below `heldUnits`; undefined when the stock is unknown. */
    remaining:
      quantity == null ? undefined : Math.min(quantity, maxQuantitySold || Infinity) - heldUnits,
  };
}

/** Whether nothing is left to sell once bundles have taken their gifts. */
export const isSoldOut = ({ quantity }: CardProduct, giftUnits: number): boolean =>
  quantity === 0 || quantity === giftUnits;

export function useIsSoonToExpire({ tags }: CardProduct, isOutOfStock: boolean): boolean {
  const isShown = useFeatureFlag('showSoonToExpire');
  return isShown && !isOutOfStock && Boolean(tags?.includes(ProductAttributeNames.soonToExpire));
}
