import { StyleSheet, Text, View } from 'react-native';
import { useHubDataByCoordinatesFromHubConfigQuery } from '@/api/operations.generated';
import type { OrderTotal } from '@/api/parsers/orders/orderDetails';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectDeliveryAddressLatLng } from '@/state/hub/hubSelectors';
import { generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

/** The money summary of an active or past order. It has no side margins. */
export function OrderTotalContainer({ orderTotal }: { orderTotal?: OrderTotal }) {
  const { data } = useHubDataByCoordinatesFromHubConfigQuery({
    variables: useAppSelector(selectDeliveryAddressLatLng),
  });
  const hubConfiguration = data?.hubByCoordinates?.hubConfiguration;
  const labels = useFormattedOrderTotalLabels(Boolean(hubConfiguration?.isGrossPrice));
  const showsTaxes = useFeatureFlag('displayTaxValue');
  const showsWallet = useFeatureFlag('RefundWallet_EnablePaymentsFromWallet');
  if (!orderTotal) return null;

  const { voucherDiscount, pointsDiscount, pointsDiscountUnits, refundWalletUsedAmount } =
    orderTotal;
  return (
    <View>
      <Text role="heading" style={styles.heading}>
        {labels.summaryHeading}
      </Text>
      <Row testID="order-subtotal-id" label={labels.subtotal} amount={orderTotal.subtotalPrice} />
      {!!voucherDiscount && <Row label={labels.voucherDiscount} amount={voucherDiscount} />}
      {!!pointsDiscount && (
        <Row
          label={labels.pointsDiscount}
          pill={pointsDiscountUnits && labels.pointsUsed(pointsDiscountUnits)}
          amount={pointsDiscount}
        />
      )}
      <Row testID="order-serviceFee-id" label={labels.serviceFee} amount={orderTotal.deliveryFee} />
      {showsTaxes && (
        <Row testID="order-taxes-id" label={labels.taxes} amount={orderTotal.totalTax} />
      )}
      {hubConfiguration?.tipsEnabled && (
        <Row testID="order-riderTip-id" label={labels.riderTip} amount={orderTotal.riderTip} />
      )}
      {showsWallet && !!refundWalletUsedAmount && (
        <>
          <Text role="heading" style={[styles.heading, Styles.marginTop16]}>
            {labels.paymentDetailsHeading}
          </Text>
          <Row
            testID="order-total-payable-id"
            label={labels.totalPayable}
            amount={orderTotal.cashPaymentAmount}
          />
          <Row
            testID="order-refund-wallet-id"
            label={labels.wallet}
            amount={`-${refundWalletUsedAmount}`}
          />
        </>
      )}
      <View {...generateTestID('order-total-id')} style={styles.total}>
        <Text style={Typography.title1}>{`${labels.total}:`}</Text>
        <Text style={Typography.title1}>{orderTotal.totalPrice}</Text>
      </View>
    </View>
  );
}

interface RowProps {
  label: string;
  pill?: string;
  amount?: string;
  testID?: string;
}

function Row({ label, pill, amount, testID }: RowProps) {
  return (
    <View {...(testID && generateTestID(testID))} style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      {!!pill && (
        <View style={styles.pill}>
          <Text style={styles.pillText}>{pill}</Text>
        </View>
      )}
      <Text style={styles.amount}>{amount}</Text>
    </View>
  );
}

function useFormattedOrderTotalLabels(isGrossPrice: boolean) {
  const t = useText();
  return {
    summaryHeading: t('Summary Details'),
    subtotal: t('Subtotal'),
    voucherDiscount: t('Promocode'),
    pointsDiscount: t('Points'),
    // Already formatted, so that "1.250" would count as 1.25.
    pointsUsed: (points: string) =>
      t(checkoutMessages.pointsUsed, { points, count: points === '1' ? 1 : 0 }),
    serviceFee: t('Delivery & Service Fee'),
    taxes: isGrossPrice ? t('Taxes included') : t('Taxes'),
    riderTip: t('Rider Tip'),
    paymentDetailsHeading: t('Payment Details'),
    totalPayable: t('Total payable'),
    wallet: t('Wallet'),
    total: t('Total'),
  };
}

const styles = StyleSheet.create({
  heading: { ...Typography.hero3, marginBottom: vp(8) },
  row: { ...Styles.rowCenterItems, gap: vp(8), paddingVertical: vp(6) },
  label: { ...Typography.subtitle2, flexShrink: 1 },
  amount: { ...Typography.subtitle3, marginLeft: 'auto' },
  pill: {
    paddingHorizontal: vp(8),
    paddingVertical: vp(2),
    borderRadius: vp(10),
    backgroundColor: Colors.supportPrimary400,
  },
  pillText: { ...Typography.label2, color: Colors.white },
  total: {
    ...Styles.rowBetweenCenterItems,
    marginTop: vp(12),
    padding: vp(16),
    borderRadius: vp(16),
    backgroundColor: Colors.supportPrimary100,
  },
});
