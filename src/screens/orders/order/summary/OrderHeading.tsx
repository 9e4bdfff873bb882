import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { generateTestID } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

interface OrderHeadingProps {
  /** The short order number. */
  orderId?: string;
  /** Already formatted. */
  createdAt?: string;
}

export function OrderHeading({ orderId = '', createdAt }: OrderHeadingProps) {
  const t = useText();
  return (
    <View {...generateTestID('order-container')} style={styles.block}>
      <Text selectable role="heading" style={Typography.hero3}>
        {`${t('Order')} #${orderId}`}
      </Text>
      {!!createdAt && <Text style={styles.date}>{createdAt}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: vp(4), marginBottom: vp(8) },
  date: { ...Typography.subtitle2, color: Colors.supportSecondary700 },
});
