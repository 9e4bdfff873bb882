import { StyleSheet, Text, View } from 'react-native';
import { MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface NewsDotProps {
  color: string;
  top?: number;
  right?: number;
}

export function NewsDot({ color, top = vp(7), right = vp(16) }: NewsDotProps) {
  return <View style={[styles.dot, { top, right, backgroundColor: color }]} />;
}

interface OrdersBadgeProps {
  count: number;
  /** Every active order's delivery was cancelled. */
  areAllCancelled: boolean;
  accent: string;
  right: number;
}

/** How many orders are on their way, or a dot when none of them will arrive. */
export function OrdersBadge({ count, areAllCancelled, accent, right }: OrdersBadgeProps) {
  return (
    <View style={[styles.orders, { right }, !areAllCancelled && { backgroundColor: accent }]}>
      {areAllCancelled ? (
        <NewsDot color={accent} top={vp(2)} right={0} />
      ) : (
        <Text style={[Typography.support, Styles.centerText, { color: Colors.accentSecondary300 }]}>
          {count}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    zIndex: 1,
    width: vp(6),
    height: vp(6),
    borderRadius: MEDIUM_BORDER_RADIUS,
  },
  orders: {
    position: 'absolute',
    zIndex: 1,
    top: 5,
    minWidth: 14,
    paddingVertical: 1,
    paddingHorizontal: 2,
    borderRadius: 4,
  },
});
