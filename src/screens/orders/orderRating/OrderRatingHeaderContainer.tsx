import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { useText } from '@/i18n/useText';
import { LOG } from '@/state/log/logger';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { OrderPreviewCardContainer } from '../history/OrderPreviewCardContainer';
import { STAR_INDICES, Stars } from '../ratingFlow/Stars';

interface OrderRatingHeaderContainerProps {
  order?: HistoricalOrder;
  rating?: number;
  onChangeRating: (rating: number) => void;
}

export function OrderRatingHeaderContainer({
  order,
  rating,
  onChangeRating,
}: OrderRatingHeaderContainerProps) {
  const t = useText();
  useEffect(() => {
    if (!order) LOG.warn('OrderRatingContainer missing order for header');
  }, [order]);
  if (!order) return null;

  const choose = (stars: number) => {
    if (stars !== rating) onChangeRating(stars);
  };
  return (
    <View style={styles.header}>
      {rating === undefined && <OrderPreviewCardContainer order={order} />}
      <View style={Styles.alignSelfCenter}>
        <View role="radiogroup" style={Styles.row}>
          {STAR_INDICES.map((index) => (
            <Stars key={index} rating={rating} starIndex={index} onPress={choose} />
          ))}
        </View>
        <View style={styles.ends}>
          <Text style={styles.end}>{t('Terrible')}</Text>
          <Text style={styles.end}>{t('Excellent')}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: vp(20), paddingHorizontal: vp(16), paddingTop: vp(8), paddingBottom: vp(24) },
  ends: { ...Styles.rowBetweenCenterItems, paddingHorizontal: vp(6) },
  end: { ...Typography.label2, color: Colors.supportSecondary600 },
});
