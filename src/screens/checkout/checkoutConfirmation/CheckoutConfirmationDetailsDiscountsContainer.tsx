import { useIntl } from 'react-intl';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { selectCheckoutOrderDetails } from '@/checkout/state/checkoutSelectors';
import {
  selectCheckoutShouldShowPoints,
  selectCheckoutTotalPoints,
} from '@/checkout/state/derivedSelectors';
import { useLocalizedBalance } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Colors } from '@/ui/theme';
import { formatShare } from '../formatShare';
import { useMoneyText } from '../useMoneyText';
import { useIsWalletUsable } from '../walletHooks';
import { CheckoutConfirmationDetailsDiscountRow as DiscountRow } from './CheckoutConfirmationDetailsDiscountRow';
import { RowDivider } from './RowDivider';

/** The benefits that the order uses, and those that it could. */
export function CheckoutConfirmationDetailsDiscountsContainer({
  containerStyle,
}: {
  containerStyle?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const intl = useIntl();
  const money = useMoneyText();
  const format = useLocalizedBalance();
  const order = useAppSelector(selectCheckoutOrderDetails);
  const showsPoints = useAppSelector(selectCheckoutShouldShowPoints);
  const ownedPoints = useAppSelector(selectCheckoutTotalPoints);
  const showsWallet = useIsWalletUsable();
  const showsFreeDelivery = Boolean(order?.deliveryProperties?.freeDeliveryCanChange);
  const look = { containerStyle, rightTextBackgroundColor: Colors.supportPrimary100 };

  return (
    <View>
      <DiscountRow
        {...look}
        visible
        leftIcon="promocode"
        middleText={order?.voucher ? t('Promo Code Used') : t('No Promo Code in Use')}
        rightText={order?.voucher}
      />
      {showsPoints && <RowDivider />}
      <DiscountRow
        {...look}
        visible={showsPoints}
        leftIcon="points"
        middleText={t('Points Used')}
        rightText={formatShare(
          intl,
          format(order?.pointsDiscountUnits || 0),
          format(ownedPoints || 0),
        )}
      />
      {showsWallet && <RowDivider />}
      <DiscountRow
        {...look}
        visible={showsWallet}
        leftIcon="payment-method"
        middleText={t('Used Wallet Balance')}
        rightText={formatShare(
          intl,
          money(order?.refundWalletPayment ?? 0),
          money(order?.refundWalletBalance ?? 0),
        )}
      />
      {showsFreeDelivery && <RowDivider />}
      <DiscountRow
        {...look}
        visible={showsFreeDelivery}
        leftIcon="delivery-small"
        middleText={
          order?.deliveryProperties?.freeDeliveryTokenUsed
            ? t('Free Delivery Used')
            : t('No Free Delivery In Use')
        }
      />
    </View>
  );
}
