import { StyleSheet } from 'react-native';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { selectCheckoutOrderDetails } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { MaxCapWidget } from '@/screens/cart';
import { useAppSelector } from '@/state/access';
import { CollapseView, Icon, PriceInfoRow } from '@/ui';
import { Colors, Typography } from '@/ui/theme';
import { useMoneyText } from '../../useMoneyText';
import { CheckoutSummaryLineItem } from './CheckoutSummaryLineItem';
import { useExplainDiscountCap } from './useExplainDiscountCap';

/** The full price of the products, and what is taken off it. */
export function SummaryDiscounts() {
  const t = useText();
  const money = useMoneyText();
  const explainCap = useExplainDiscountCap();
  const order = useAppSelector(selectCheckoutOrderDetails);
  const hasTotal = isNonZeroValue(order?.totalGrossDiscountAmount);
  const hasVoucher = isNonZeroValue(order?.voucherDiscount);
  const hasProductDiscount = isNonZeroValue(order?.internalDiscountAmount);
  const hasBoth = hasVoucher && hasProductDiscount;
  const cap = order?.maxDiscountCap ?? 0;

  const renderHeader = (isExpanded: boolean, collapse: () => void, extend: () => void) =>
    hasTotal && (
      <CheckoutSummaryLineItem
        testID="discounts"
        leftText={t('Total discounts')}
        rightText={`- ${money(order?.totalGrossDiscountAmount)}`}
        {...(hasBoth && {
          isExpanded,
          onPress: isExpanded ? collapse : extend,
          rightIcon: (
            <Icon
              name={isExpanded ? 'chevron-up-small' : 'chevron-down-small'}
              size={12}
              color={Colors.supportPrimary400}
            />
          ),
        })}
      />
    );

  return (
    <>
      <SupportInfoRow
        testID="subtotal-without-discounts"
        title={t('Subtotal without discounts')}
        value={money(order?.originalCartPrice)}
      />
      {(hasTotal || hasVoucher || hasProductDiscount) && (
        <CollapseView defaultExpanded renderHeader={renderHeader}>
          {hasBoth && (
            <SupportInfoRow
              testID="discounts-in-products"
              title={t('Discounts in products')}
              value={`- ${money(order?.internalDiscountAmount)}`}
            />
          )}
          {hasVoucher && (
            <SupportInfoRow
              testID="promocode"
              title={t('Voucher')}
              value={`- ${money(order?.voucherDiscount)}`}
            />
          )}
        </CollapseView>
      )}
      {cap !== 0 && <MaxCapWidget maxDiscountCap={cap} onPress={() => explainCap(cap)} />}
    </>
  );
}

function SupportInfoRow(row: { title: string; value: string; testID: string }) {
  return (
    <PriceInfoRow {...row} wideContainer titleStyle={styles.title} valueStyle={styles.value} />
  );
}

const styles = StyleSheet.create({
  title: { ...Typography.body213, color: Colors.supportSecondary600 },
  value: { color: Colors.supportSecondary600 },
});
