import { type StyleProp, View, type ViewStyle } from 'react-native';
import {
  selectCheckoutCashPayment,
  selectCheckoutOrderTotalPrice,
} from '@/checkout/state/checkoutSelectors';
import {
  selectCheckoutConfirmButtonLabel,
  selectIsCheckoutLoading,
  selectIsStockChangeUnread,
} from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { GeneralButton } from '@/ui';
import { Styles } from '@/ui/theme';
import { useMoneyText } from '../useMoneyText';
import { useIsWalletUsed } from '../walletHooks';
import { CheckoutTotalAmountView } from './CheckoutTotalAmountView';

interface CheckoutConfirmationFooterViewProps {
  /** Replaces the label that the checkout state chooses. */
  buttonLabel?: string;
  onPress?: () => void;
  buttonBackgroundColor?: string;
  showFloatingTotal?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
}

/** The checkout's main button, which is busy while the order changes or a change is unread. */
export function CheckoutConfirmationFooterView({
  buttonLabel,
  onPress,
  buttonBackgroundColor,
  showFloatingTotal = false,
  buttonStyle,
  buttonContainerStyle,
}: CheckoutConfirmationFooterViewProps) {
  const t = useText();
  const money = useMoneyText();
  const amount = useAppSelector(
    useIsWalletUsed() ? selectCheckoutCashPayment : selectCheckoutOrderTotalPrice,
  );
  const defaultLabel = useAppSelector(selectCheckoutConfirmButtonLabel);
  const isLoading = useAppSelector(
    (state) => selectIsCheckoutLoading(state) || selectIsStockChangeUnread(state),
  );
  return (
    <View style={Styles.fullWidth}>
      {showFloatingTotal && (
        <CheckoutTotalAmountView leftText={t('Total to pay')} rightText={money(amount)} />
      )}
      <GeneralButton
        testID="pre-continue-to-payment-button"
        label={buttonLabel || t(defaultLabel)}
        onPress={onPress}
        shouldShowLoading={isLoading}
        backgroundColor={buttonBackgroundColor}
        buttonStyle={[Styles.marginVertical8, buttonStyle]}
        containerStyle={buttonContainerStyle}
      />
    </View>
  );
}
