import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { selectCheckoutOrderDetails } from '@/checkout/state/checkoutSelectors';
import { MaxCapWidget } from '@/screens/cart';
import { useAppSelector } from '@/state/access';
import { CollapseView, Icon, PriceInfoRow } from '@/ui';
import { Colors, Typography } from '@/ui/theme';
import { useMoneyText } from '../useMoneyText';
import { CheckoutSummaryLineItem } from './CheckoutSummaryLineItem';

export interface SummaryDiscountsProps {
  onDiscountInfoPress?: (cap: number) => void;
}

/** The full price of the products, and what is taken off it. */
export function SummaryDiscounts({ onDiscountInfoPress }: SummaryDiscountsProps) {
  const { formatMessage } = useIntl();
  const money = useMoneyText();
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
        leftText={formatMessage({ id: 'zO+YCM', defaultMessage: 'Total discounts' })}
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
        title={formatMessage({ id: 'aLowRx', defaultMessage: 'Subtotal without discounts' })}
        value={money(order?.originalCartPrice)}
      />
      {(hasTotal || hasVoucher || hasProductDiscount) && (
        <CollapseView defaultExpanded renderHeader={renderHeader}>
          {hasBoth && (
            <SupportInfoRow
              testID="discounts-in-products"
              title={formatMessage({ id: 'cafpsr', defaultMessage: 'Discounts in products' })}
              value={`- ${money(order?.internalDiscountAmount)}`}
            />
          )}
          {hasVoucher && (
            <SupportInfoRow
              testID="promocode"
              title={formatMessage({ id: 'ubbA4k', defaultMessage: 'Voucher' })}
              value={`- ${money(order?.voucherDiscount)}`}
            />
          )}
        </CollapseView>
      )}
      {cap !== 0 && (
        <MaxCapWidget maxDiscountCap={cap} onPress={() => onDiscountInfoPress?.(cap)} />
      )}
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
