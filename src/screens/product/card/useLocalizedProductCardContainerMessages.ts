import { defineMessage } from 'react-intl';
import type { BundleRequirement } from '@/api/parsers/bundles/bundleRecords';
import {
  BUNDLE_TITLE_TEMPLATE_1,
  BUNDLE_TITLE_TEMPLATE_2,
} from '@/api/parsers/bundles/bundleTitleTemplates';
import { selectBundleRewardGiftsBySku } from '@/cart/bundles/bundleSelectors';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { limitMessages } from './limitTooltip';
import { stockMessages } from './productStock';

export const freeMessage = defineMessage({ defaultMessage: 'FREE' });

/** The texts of a card, with the wording of the bundle tag chosen by the kind of bundle. */
export function useLocalizedProductCardContainerMessages(
  sku: string,
  bundleType: string | undefined,
  bundleRequirement: BundleRequirement | undefined,
  discountedPrice: number,
) {
  const t = useText();
  const formatMoney = useCurrencyLocalizer();
  const gifts = useAppSelector((state) => selectBundleRewardGiftsBySku(state, sku)?.[0]?.quantity);
  const quantity = bundleRequirement?.requiredQuantity;

  const getBundleLabel = () => {
    if (quantity && bundleType === BUNDLE_TITLE_TEMPLATE_1) {
      return t('{quantity} for {discountedPrice} each', {
        quantity,
        discountedPrice: formatMoney(discountedPrice),
      });
    }
    if (quantity && gifts && bundleType === BUNDLE_TITLE_TEMPLATE_2) {
      return t('{giftCount} for {quantity}', { quantity, giftCount: gifts + quantity });
    }
    return t('See Deal');
  };

  return {
    unavailableLabel: t(stockMessages.unavailable),
    outOfStockLabel: t(stockMessages.outOfStock),
    soonToExpireLabel: t(stockMessages.soonToExpire),
    maxQuantityLabel: t(limitMessages.product),
    bundleMaxQuantityLabel: t(limitMessages.bundle),
    freeTagLabel: t(freeMessage),
    bundleIndicationLabel: getBundleLabel(),
  };
}
