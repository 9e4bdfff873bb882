import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import {
  selectCheckoutConfiguration,
  selectCheckoutOrderDetails,
} from '@/checkout/state/checkoutSelectors';
import { useLocalizedBalance } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { MOVDeliveryFeeContainer } from '@/screens/cart';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { Styles } from '@/ui/theme';
import { useMoneyText } from '../../useMoneyText';
import { CheckoutSummaryLineItem } from './CheckoutSummaryLineItem';

/** What lies between the cart's subtotal and the order's: delivery fee, points, tip and tax. */
export function SummaryCharges() {
  const t = useText();
  const money = useMoneyText();
  const format = useLocalizedBalance();
  const order = useAppSelector(selectCheckoutOrderDetails);
  const { hubConfiguration, deliveryConfiguration } =
    useAppSelector(selectCheckoutConfiguration) ?? {};
  const showsTax = useFeatureFlag('displayTaxValue');
  const { deliveryFeeValue, deliveryFeeName, deliveryStrikethroughPrice, freeDeliveryTokenUsed } =
    order?.deliveryProperties ?? {};
  const feeName = isNonZeroValue(deliveryFeeValue) ? deliveryFeeName : undefined;
  const usedPoints = order?.pointsDiscountUnits ?? 0;

  return (
    <>
      <CheckoutSummaryLineItem
        testID="delivery-fee"
        leftText={t('Delivery & Service Fee')}
        leftSubText={freeDeliveryTokenUsed ? deliveryConfiguration?.freeDeliveryTokenName : feeName}
        formerRightText={
          isNonZeroValue(deliveryStrikethroughPrice) ? money(deliveryStrikethroughPrice) : undefined
        }
        rightText={money(deliveryFeeValue)}
      />
      {isNonZeroValue(usedPoints) && (
        <CheckoutSummaryLineItem
          testID="points"
          leftText={t('Points')}
          rightTagText={t(checkoutMessages.pointsUsed, {
            count: Number(usedPoints),
            points: format(usedPoints),
          })}
          rightText={`- ${money(order?.pointsDiscount)}`}
          separator
        />
      )}
      {hubConfiguration?.tipsEnabled && isNonZeroValue(order?.tip) && (
        <CheckoutSummaryLineItem
          testID="tip"
          leftText={t('Rider Tip')}
          rightText={money(order?.tip)}
          separator
        />
      )}
      {showsTax && (
        <CheckoutSummaryLineItem
          testID="tax"
          leftText={hubConfiguration?.isGrossPrice ? t('Taxes included') : t('Taxes')}
          rightText={money(order?.totalTax)}
        />
      )}
      {!freeDeliveryTokenUsed && (
        <MOVDeliveryFeeContainer containerStyle={[Styles.fullWidth, Styles.marginVertical8]} />
      )}
    </>
  );
}
