import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { useText } from '@/i18n/useText';
import { OrderRatingStatus } from '@/state/schemaEnums.generated';
import { Button } from '@/ui';
import { Colors, Styles, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';
import { STAR_INDICES, StarIcon, describeStars } from '../ratingFlow/Stars';

interface PastOrderRatingProps {
  rating: HistoricalOrder['rating'];
  onRatePress: () => void;
}

/** The stars that the customer gave, or the button to give them. */
export function PastOrderRating({ rating, onRatePress }: PastOrderRatingProps) {
  const t = useText();
  const intl = useIntl();
  if (rating.status !== OrderRatingStatus.Rated) {
    return (
      <View style={[styles.block, Styles.alignCenter]}>
        <Button
          label={t('Rate your order')}
          labelStyle={styles.label}
          backgroundColor={Colors.supportPrimary50}
          style={styles.button}
          onPress={onRatePress}
        />
      </View>
    );
  }

  const stars = rating.rating ?? 0;
  return (
    <View style={[styles.block, Styles.rowBetweenCenterItems]}>
      <View style={styles.texts}>
        <Text style={Typography.body1}>{t('Order Rating')}</Text>
        <Text style={Typography.label2}>{t('How was your order?')}</Text>
      </View>
      <View accessible role="img" aria-label={describeStars(intl, stars)} style={Styles.row}>
        {STAR_INDICES.map((index) => (
          <StarIcon key={index} isLit={index <= stars} size={32} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    paddingVertical: vp(16),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.accentSecondary100,
  },
  button: { width: WINDOW_WIDTH / 2, height: vp(46) },
  label: { ...Typography.body4, color: Colors.accentPrimary500 },
  texts: { flexShrink: 1, gap: vp(4) },
});
