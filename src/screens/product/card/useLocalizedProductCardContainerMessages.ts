import { defineMessage, useIntl } from 'react-intl';
import type { BundleRequirement } from '@/api/parsers/bundles/bundleRecords';
import {
  BUNDLE_TITLE_TEMPLATE_1,
  BUNDLE_TITLE_TEMPLATE_2,
} from '@/api/parsers/bundles/bundleTitleTemplates';
import { selectBundleRewardGiftsBySku } from '@/cart/bundles/bundleSelectors';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { useAppSelector } from '@/state/access';
import { limitMessages } from './LimitTooltip';
import { stockMessages } from './productStock';

export const freeMessage = defineMessage({ id: 'Gy4lC2', defaultMessage: 'FREE' });

/** The texts of a card, with the wording of the bundle tag chosen by the kind of bundle. */
export function useLocalizedProductCardContainerMessages(
  sku: string,
  bundleType: string | undefined,
  bundleRequirement: BundleRequirement | undefined,
  discountedPrice: number,
) {
  const { formatMessage } = useIntl();
  const formatMoney = useCurrencyLocalizer();
  const gifts = useAppSelector((state) => selectBundleRewardGiftsBySku(state, sku)?.[0]?.quantity);
  const quantity = bundleRequirement?.requiredQuantity;

  const getBundleLabel = () => {
    if (quantity && bundleType === BUNDLE_TITLE_TEMPLATE_1) {
      return formatMessage(
        { id: 'mgfgc7', defaultMessage: '{quantity} for {discountedPrice} each' },
        { quantity, discountedPrice: formatMoney(discountedPrice) },
      );
    }
    if (quantity && gifts && bundleType === BUNDLE_TITLE_TEMPLATE_2) {
      return formatMessage(
        { id: 'YbR2mN', defaultMessage: '{giftCount} for {quantity}' },
        { quantity, giftCount: gifts + quantity },
      );
    }
    return formatMessage({ id: 'nG5/bH', defaultMessage: 'See Deal' });
  };

  return {
    unavailableLabel: formatMessage({ id: 'mbtv5m', defaultMessage: 'Not available' }),
    outOfStockLabel: formatMessage(stockMessages.outOfStock),
    soonToExpireLabel: formatMessage(stockMessages.soonToExpire),
    maxQuantityLabel: formatMessage(limitMessages.product),
    bundleMaxQuantityLabel: formatMessage(limitMessages.bundle),
    freeTagLabel: formatMessage(freeMessage),
    bundleIndicationLabel: getBundleLabel(),
  };
}
