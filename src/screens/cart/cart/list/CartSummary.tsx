import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { selectIsCartServiceValidationNeeded } from '@/cart/vouchers/cartVoucherSelectors';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Divider, Icon, PriceInfoRow, Touchable, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { MaxCapWidget } from '../../discountCap/MaxCapWidget';
import { useOpenDiscountDetails } from '../../discountCap/useOpenDiscountDetails';
import { cartMessages, discountMessages } from '../../messages';
import { selectDiscountDetails } from '../selectDiscountDetails';

/** The subtotal, with a breakdown of the discounts while the server prices the cart. */
export function CartSummary() {
  const t = useText();
  const formatMoney = useCurrencyLocalizer();
  const openDiscountDetails = useOpenDiscountDetails();
  const details = useAppSelector(selectDiscountDetails, shallowEqual);
  const isPricedByServer = useAppSelector(selectIsCartServiceValidationNeeded);
  const { maxDiscountCap, originalCartPrice, totalGrossDiscountAmount } = details;
  const hasBreakdown = isPricedByServer && isNonZeroValue(totalGrossDiscountAmount);

  const renderDiscount = (leftText: string, amount: number) =>
    isNonZeroValue(amount) && (
      <CartSummaryItem leftText={leftText} rightText={`- ${formatMoney(amount)}`} />
    );

  return (
    <View {...generateTestID('cart-summary')} style={Styles.paddingHorizontal16}>
      <Text role="heading" style={[Typography.hero3, Styles.marginBottom8]}>
        {t('Summary of cart')}
      </Text>
      {hasBreakdown && (
        <CartSummaryItem
          leftText={t(discountMessages.withoutDiscounts)}
          rightText={originalCartPrice ? formatMoney(originalCartPrice) : ''}
        />
      )}
      <Divider style={styles.divider} />
      {hasBreakdown && (
        <ExpandableSubSummarySection
          leftText={t(discountMessages.total)}
          rightText={`- ${formatMoney(totalGrossDiscountAmount)}`}
          defaultExpanded={maxDiscountCap !== 0}
        >
          {renderDiscount(t('Discounts in products'), details.internalDiscountAmount)}
          {renderDiscount(t(discountMessages.voucher), details.voucherDiscountAmount)}
          {maxDiscountCap !== 0 && (
            <MaxCapWidget
              maxDiscountCap={maxDiscountCap}
              onPress={() => openDiscountDetails(details)}
            />
          )}
        </ExpandableSubSummarySection>
      )}
      <CartTotalRow
        totalLabel={t(cartMessages.subtotal)}
        total={formatMoney(details.cartSubtotal)}
      />
    </View>
  );
}

interface RowTexts {
  leftText: string;
  rightText: string;
}

function CartSummaryItem({ leftText, rightText }: RowTexts) {
  return (
    <PriceInfoRow
      wideContainer
      title={leftText}
      value={rightText}
      titleStyle={styles.secondary}
      valueStyle={styles.secondary}
    />
  );
}

function ExpandableSubSummarySection({
  leftText,
  rightText,
  defaultExpanded,
  children,
}: RowTexts & { defaultExpanded: boolean; children: ReactNode }) {
  const [isExpanded, setIsExpanded] = useState(defaultExpanded);
  return (
    <View>
      <View style={styles.sectionRow}>
        <Text style={Typography.subtitle3}>{leftText}</Text>
        <Touchable
          accessibilityLabel={`${leftText} ${rightText}`}
          aria-expanded={isExpanded}
          touchArea={12}
          onPress={() => setIsExpanded(!isExpanded)}
          style={styles.toggle}
        >
          <Text style={styles.discount}>{rightText}</Text>
          <Icon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={vp(17)} />
        </Touchable>
      </View>
      {isExpanded && children}
    </View>
  );
}

function CartTotalRow({ totalLabel, total }: { totalLabel: string; total: string }) {
  return (
    <View style={styles.totalRow}>
      <Text style={Typography.body1}>{totalLabel}</Text>
      <Text {...generateTestID('cart-footer-subtotal-label')} style={Typography.body1}>
        {total}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  secondary: { color: Colors.supportSecondary700 },
  divider: { marginTop: vp(6), marginBottom: vp(6) },
  sectionRow: { ...Styles.rowBetweenCenterItems, paddingVertical: vp(8) },
  toggle: { ...Styles.rowCenterItems, gap: vp(4) },
  discount: { ...Typography.body4, color: Colors.accentPrimary600 },
  totalRow: {
    ...Styles.rowBetweenCenterItems,
    marginTop: vp(6),
    padding: vp(14),
    borderRadius: vp(12),
    backgroundColor: Colors.backgroundPrimary100,
  },
});
