import { StyleSheet, View } from 'react-native';
import { LoadingView, Skeleton, generateTestID } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { OrderHeader } from './OrderHeader';

const bone = (x: number, y: number, width: number, height: number, radius = 6) => ({
  x: vp(x),
  y: vp(y),
  width: vp(width),
  height: vp(height),
  radius: vp(radius),
});

const BONES = [
  bone(20, 0, 140, 40),
  ...[20, 110, 200, 290].map((x) => bone(x, 70, 50, 50, 10)),
  bone(20, 150, 315, 50, 10),
  bone(20, 240, 77, 77, 10),
  bone(112, 250, 120, 20),
  bone(112, 285, 40, 20),
  bone(255, 285, 80, 20),
];

/** Has a back button: the route has no swipe-back, and the first load may be slow. */
export function OrderStatusPlaceholder({ onBackPress }: { onBackPress: () => void }) {
  return (
    <View {...generateTestID('order-status-placeholder')} style={Styles.flexSpaceBetween}>
      <OrderHeader onBackPress={onBackPress} />
      <LoadingView style={styles.block}>
        <Skeleton bones={BONES} />
      </LoadingView>
    </View>
  );
}

const styles = StyleSheet.create({ block: { height: vp(450) } });
