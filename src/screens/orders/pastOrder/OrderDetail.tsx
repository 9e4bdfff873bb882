import { StyleSheet, Text, View } from 'react-native';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { useText } from '@/i18n/useText';
import { Button, Icon } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { historyMessages } from '../historyMessages';
import { OrderEarnedPoints } from '../summary/OrderEarnedPoints';
import { PastOrderRating } from './PastOrderRating';

export interface OrderDetailActions {
  onRatePress: () => void;
  onSupportPress: () => void;
}

interface OrderDetailProps
  extends OrderDetailActions, Pick<HistoricalOrder, 'rating' | 'earnedPoints'> {
  title: string;
  date: string;
  isDelivered: boolean;
  scheduledMessage?: string;
  refundMessage?: string;
  /** Nothing can be added before the catalogue has loaded. */
  canAddAll: boolean;
  onAddAllPress: () => void;
}

export function OrderDetail({
  title,
  date,
  isDelivered,
  scheduledMessage,
  refundMessage,
  rating,
  earnedPoints,
  canAddAll,
  onAddAllPress,
  onRatePress,
  onSupportPress,
}: OrderDetailProps) {
  const t = useText();
  const addAllColor = canAddAll ? Colors.white : Colors.supportSecondary400;
  return (
    <View style={styles.block}>
      <Text role="heading" style={Typography.hero2}>
        {title}
      </Text>
      <View style={Styles.rowBetweenCenterItems}>
        <Text style={Typography.subtitle2}>{date}</Text>
        <Status isDelivered={isDelivered} />
      </View>
      {!!scheduledMessage && <Text style={Typography.subtitle2}>{scheduledMessage}</Text>}
      {!!refundMessage && <Text style={Typography.body4}>{refundMessage}</Text>}
      <View style={styles.buttons}>
        <Button
          label={t('Support')}
          labelStyle={[styles.label, { color: Colors.accentPrimary500 }]}
          backgroundColor={Colors.supportPrimary50}
          avoidMinWidth
          avoidInnerPadding
          style={[styles.button, styles.support]}
          onPress={onSupportPress}
        >
          <Icon name="chat" size={vp(18)} color={Colors.accentPrimary500} />
        </Button>
        <Button
          label={t('Add All to Cart')}
          labelStyle={[styles.label, { color: addAllColor }]}
          labelProps={{ adjustsFontSizeToFit: true }}
          backgroundColor={Colors.accentPrimary500}
          avoidMinWidth
          avoidInnerPadding
          disabled={!canAddAll}
          style={[styles.button, styles.addAll]}
          onPress={onAddAllPress}
        >
          <Icon name="order-again" size={vp(18)} color={addAllColor} />
        </Button>
      </View>
      {isDelivered && <PastOrderRating rating={rating} onRatePress={onRatePress} />}
      {isDelivered && earnedPoints != null && <OrderEarnedPoints earnedPoints={earnedPoints} />}
    </View>
  );
}

function Status({ isDelivered }: { isDelivered: boolean }) {
  const t = useText();
  const color = isDelivered ? Colors.systemSuccess400 : Colors.systemError400;
  return (
    <View style={styles.status}>
      <Icon
        name={isDelivered ? 'check' : 'delivery-status-delivered-fail-small'}
        size={15}
        color={color}
      />
      <Text style={Typography.body4}>
        {t(isDelivered ? historyMessages.delivered : historyMessages.cancelled)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: vp(8), paddingTop: vp(12) },
  status: { ...Styles.rowCenterItems, gap: vp(6) },
  buttons: { ...Styles.row, gap: vp(8), marginVertical: vp(8) },
  button: { height: vp(46), gap: vp(6), paddingHorizontal: vp(10) },
  support: { flex: 3 },
  addAll: { flex: 4 },
  label: { ...Typography.body4, flexShrink: 1 },
});
