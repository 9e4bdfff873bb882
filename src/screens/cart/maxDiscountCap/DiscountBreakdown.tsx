/*
 * Lays out the figures of a capped discount from top to bottom: the cap in a ring, the full price,
 * the discounts and the subtotal. The amounts arrive as screen parameters and are only formatted
 * here, not calculated, so they must already agree with each other. The two helper components
 * supply the frame and the coloured groups.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import type { MaxDiscountCapScreenParams } from '@/navigation/routes';
import { PriceInfoRow } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { capPercentage } from '../discountCap/capPercentage';
import { MaxCapCircleBadge } from '../discountCap/MaxCapCircleBadge';
import { discountMessages } from '../messages';

/** The cap, and how the discounts lead from the full price to the subtotal. */
export function DiscountBreakdown({
  maxDiscountCap,
  originalCartPrice = 0,
  internalDiscountAmount = 0,
  voucherDiscountAmount = 0,
  totalGrossDiscountAmount = 0,
  cartSubtotal = 0,
}: MaxDiscountCapScreenParams) {
  const t = useText();
  const formatMoney = useCurrencyLocalizer();
  // A cap of 0.3 gives the title "30% OFF", which the badge breaks into two lines at the space.
  // The minus signs are added by hand, so discounts have to arrive as positive amounts. The
  // voucher row is left out at 0, while the product discounts and the total are listed even then.
  // An amount left undefined counts as 0.
  return (
    <DiscountInfoHeader
      title={t('{percentage}% OFF', { percentage: String(capPercentage(maxDiscountCap)) })}
      subTitle={t('You unlocked the maximum value of discounts!')}
    >
      <PriceInfoRow
        title={t(discountMessages.withoutDiscounts)}
        value={formatMoney(originalCartPrice)}
        titleStyle={styles.muted}
        valueStyle={styles.muted}
        style={styles.fullPrice}
      />
      <RowWrapper backgroundColor={Colors.supportPrimary100}>
        <PriceInfoRow
          title={t('Discounts on products')}
          value={`- ${formatMoney(internalDiscountAmount)}`}
        />
        {voucherDiscountAmount !== 0 && (
          <PriceInfoRow
            title={t(discountMessages.voucher)}
            value={`- ${formatMoney(voucherDiscountAmount)}`}
          />
        )}
        <PriceInfoRow
          title={t(discountMessages.total)}
          value={`- ${formatMoney(totalGrossDiscountAmount)}`}
          titleStyle={Typography.body1}
          valueStyle={Typography.body1}
        />
      </RowWrapper>
      <RowWrapper backgroundColor={Colors.backgroundPrimary100}>
        <PriceInfoRow
          title={t('Total with discounts included')}
          value={formatMoney(cartSubtotal)}
          titleStyle={Typography.body4}
          valueStyle={Typography.body1}
        />
      </RowWrapper>
    </DiscountInfoHeader>
  );
}

/**
 * Uses the badge at its default size, whose bottom margin also makes the gap above the subtitle.
 */
function DiscountInfoHeader(props: { title: string; subTitle: string; children: ReactNode }) {
  return (
    <View style={styles.header}>
      <MaxCapCircleBadge title={props.title} />
      <Text style={styles.subTitle}>{props.subTitle}</Text>
      <View style={styles.rows}>{props.children}</View>
    </View>
  );
}

/**
 * Groups rows on one rounded background; the colour is the only thing that differs between groups.
 */
function RowWrapper(props: { backgroundColor: string; children: ReactNode }) {
  const { backgroundColor, children } = props;
  return <View style={[styles.group, { backgroundColor }]}>{children}</View>;
}

/**
 * The header centres its children, which would shrink the rows to their content, so they need the
 * explicit full width to keep titles and amounts at opposite edges.
 */
const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    minHeight: vp(128),
    paddingVertical: vp(24),
    paddingHorizontal: vp(8),
  },
  subTitle: { ...Typography.hero2, color: Colors.accentSecondary300, textAlign: 'center' },
  rows: { width: '100%', gap: vp(8), marginTop: vp(16) },
  group: { paddingVertical: vp(8), borderRadius: vp(16) },
  fullPrice: { paddingVertical: vp(4) },
  muted: { color: Colors.supportSecondary600 },
});
