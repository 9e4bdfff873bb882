/*
 * Shows a card with the cap as a percentage in a small ring, a text that the maximum is reached,
 * an Info button, and a strip suggesting to add more products. The card does not check whether the
 * cap applies; whoever renders it decides that. It also reports to analytics when it comes into
 * view.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { Icon, InViewPort } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { capPercentage } from './capPercentage';
import { InfoButton } from './InfoButton';
import { MaxCapCircleBadge } from './MaxCapCircleBadge';

interface MaxCapWidgetProps {
  /** A fraction: 0.3 is 30 %. */
  maxDiscountCap: number;
  /**
   * Without it the Info button is still drawn, but disabled.
   */
  onPress?: () => void;
}

/** The card of a price summary whose discounts have reached the cap. */
export function MaxCapWidget({ maxDiscountCap, onPress }: MaxCapWidgetProps) {
  const t = useText();
  // onChange reports visibility both ways, and only the change to visible is tracked. In the ring,
  // 0.3 becomes "30%" and 0.125 becomes "12.5%". The badge's default bottom margin is set to 0, as
  // it would push the ring off the row's centre line.
  return (
    <InViewPort onChange={(isInView) => isInView && AnalyticsService.trackMaxCapWidgetViewed()}>
      <View style={styles.card}>
        <View style={styles.row}>
          <MaxCapCircleBadge
            title={`${capPercentage(maxDiscountCap)}%`}
            titleStyle={styles.percent}
            size={vp(48)}
            borderWidth={4}
            marginBottom={0}
          />
          <Text style={[Typography.label1, Styles.flex1]}>
            {t('You have unlocked the maximum amount of discounts on this order!')}
          </Text>
          <InfoButton onPress={onPress} />
        </View>
        <View style={[styles.row, styles.strip]}>
          <Icon name="discount" size={16} />
          <Text style={[Typography.label2, Styles.flex1]}>
            {t('Add more products to redeem the total coupon amount')}
          </Text>
        </View>
      </View>
    </InViewPort>
  );
}

/**
 * The strip has its own background, so the card needs overflow hidden to keep its rounded corners
 * at the bottom. The strip is combined with row and only narrows the vertical padding, to 8; the
 * horizontal 12 remains, which keeps both rows aligned.
 */
const styles = StyleSheet.create({
  card: {
    marginVertical: vp(8),
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: vp(16),
    borderColor: Colors.supportPrimary150,
  },
  row: { ...Styles.rowCenterItems, gap: vp(10), padding: vp(12) },
  strip: { paddingVertical: vp(8), backgroundColor: Colors.supportPrimary100 },
  percent: { ...Typography.destac, color: Colors.accentSecondary300, textAlign: 'center' },
});
