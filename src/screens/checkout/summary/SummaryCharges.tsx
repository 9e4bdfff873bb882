import { useIntl } from 'react-intl';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import {
  selectCheckoutConfiguration,
  selectCheckoutOrderDetails,
} from '@/checkout/state/checkoutSelectors';
import { MOVDeliveryFeeContainer } from '@/screens/cart';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { Styles } from '@/ui/theme';
import { useMoneyText } from '../useMoneyText';
import { CheckoutSummaryLineItem } from './CheckoutSummaryLineItem';

/** What lies between the cart's subtotal and the order's: delivery fee, points, tip and tax. */
export function SummaryCharges() {
  const { formatMessage } = useIntl();
  const money = useMoneyText();
  const order = useAppSelector(selectCheckoutOrderDetails);
  const { hubConfiguration, deliveryConfiguration } =
    useAppSelector(selectCheckoutConfiguration) ?? {};
  const showsTax = useFeatureFlag('displayTaxValue');
  const { deliveryFeeValue, deliveryFeeName, deliveryStrikethroughPrice, freeDeliveryTokenUsed } =
    order?.deliveryProperties ?? {};
  const feeName = isNonZeroValue(deliveryFeeValue) ? deliveryFeeName : undefined;
  const pointsUsed = formatMessage({ id: 'MG7Fg5', defaultMessage: 'points used' });

  return (
    <>
      <CheckoutSummaryLineItem
        testID="delivery-fee"
        leftText={formatMessage({ id: 'yeI+4T', defaultMessage: 'Delivery & Service Fee' })}
        leftSubText={freeDeliveryTokenUsed ? deliveryConfiguration?.freeDeliveryTokenName : feeName}
        rightSubText={
          isNonZeroValue(deliveryStrikethroughPrice) ? money(deliveryStrikethroughPrice) : undefined
        }
        shouldStrikeThroughRightSubText
        rightText={money(deliveryFeeValue)}
      />
      {isNonZeroValue(order?.pointsDiscountUnits) && (
        <CheckoutSummaryLineItem
          testID="points"
          leftText={formatMessage({ id: 'wbpIHn', defaultMessage: 'Points' })}
          rightTagText={`${order?.pointsDiscountUnits} ${pointsUsed}`}
          rightText={`- ${money(order?.pointsDiscount)}`}
          separator
        />
      )}
      {hubConfiguration?.tipsEnabled && isNonZeroValue(order?.tip) && (
        <CheckoutSummaryLineItem
          testID="tip"
          leftText={formatMessage({ id: 'vBQkG1', defaultMessage: 'Rider Tip' })}
          rightText={money(order?.tip)}
          separator
        />
      )}
      {showsTax && (
        <CheckoutSummaryLineItem
          testID="tax"
          leftText={
            hubConfiguration?.isGrossPrice
              ? formatMessage({ id: 'J4dHWC', defaultMessage: 'Taxes included' })
              : formatMessage({ id: '8wN9x1', defaultMessage: 'Taxes' })
          }
          rightText={money(order?.totalTax)}
        />
      )}
      {!freeDeliveryTokenUsed && (
        <MOVDeliveryFeeContainer containerStyle={[Styles.fullWidth, Styles.marginVertical8]} />
      )}
    </>
  );
}
