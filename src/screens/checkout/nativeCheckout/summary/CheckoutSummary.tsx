import { StyleSheet, Text, View } from 'react-native';
import { selectCheckoutOrderDetails } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Toast, ToastIcon, generateTestID } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { useMoneyText } from '../../useMoneyText';
import { useIsWalletUsed } from '../../walletHooks';
import { sectionStyles } from '../CheckoutSection';
import { CheckoutSummaryLineItem } from './CheckoutSummaryLineItem';
import { SummaryCharges } from './SummaryCharges';
import { SummaryDiscounts } from './SummaryDiscounts';

/** The order's price, line by line, as the server computed it. */
export function CheckoutSummary() {
  const t = useText();
  const money = useMoneyText();
  const order = useAppSelector(selectCheckoutOrderDetails);
  const isWalletUsed = useIsWalletUsed();
  const loyaltyNotice = order?.messages?.findLast((message) => message?.type === 'Loyalty')?.title;

  return (
    <View {...generateTestID('checkout-summary-section')} style={styles.section}>
      <Text
        {...generateTestID('checkout-summary-title')}
        role="heading"
        style={sectionStyles.title}
      >
        {t('Order details')}
      </Text>
      <View style={styles.inset}>
        <SummaryDiscounts />
      </View>
      <CheckoutSummaryLineItem
        testID="subtotal"
        leftText={t('Cart Subtotal')}
        rightText={money(order?.grossDiscountedSubtotal)}
        style={[styles.inset, styles.band]}
      />
      <View style={styles.inset}>
        <SummaryCharges />
      </View>
      <CheckoutSummaryLineItem
        testID="subtotal"
        leftText={t('Order Subtotal')}
        rightText={money(order?.totalPrice)}
        style={[styles.inset, styles.band]}
      />
      <Text
        {...generateTestID('checkout-summary-payment-section-title')}
        role="heading"
        style={[sectionStyles.title, Styles.marginTop16]}
      >
        {t('Payment')}
      </Text>
      <View style={styles.inset}>
        <CheckoutSummaryLineItem
          testID="total"
          leftText={t('Total Payment')}
          rightText={money(order?.totalPrice)}
        />
        {isWalletUsed && (
          <CheckoutSummaryLineItem
            testID="wallet"
            leftText={t('Wallet')}
            rightText={`-${money(order?.refundWalletPayment)}`}
            separator
          />
        )}
      </View>
      <Toast
        kind="info"
        visible={Boolean(loyaltyNotice)}
        text={loyaltyNotice ?? ''}
        iconName={ToastIcon.clubTovuRect}
        iconSize={vp(70)}
        iconContainerStyle={styles.clubIcon}
        containerStyle={styles.loyalty}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { padding: vp(16) },
  inset: { paddingHorizontal: vp(12) },
  band: {
    marginVertical: vp(6),
    paddingVertical: vp(12),
    borderRadius: vp(8),
    backgroundColor: Colors.supportPrimary50,
  },
  loyalty: { marginTop: vp(12), backgroundColor: Colors.highlightPrimary50 },
  clubIcon: { width: vp(70) },
});
