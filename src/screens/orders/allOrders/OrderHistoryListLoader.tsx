import { StyleSheet, View } from 'react-native';
import { LoadingView, Skeleton, generateTestID } from '@/ui';
import { Colors, WINDOW_WIDTH, vp } from '@/ui/theme';

const ROW_HEIGHT = 75;
const SIDE_MARGIN = vp(18);
const CARD_WIDTH = WINDOW_WIDTH - 2 * SIDE_MARGIN;

const bones = [
  { x: vp(14), y: vp(15), width: vp(120), height: vp(12), radius: 6 },
  { x: vp(14), y: vp(35), width: vp(72), height: vp(12), radius: 6 },
  ...[1, 2, 3].map((fromRight) => ({
    x: CARD_WIDTH - vp(6) - fromRight * vp(48),
    y: vp(10),
    width: vp(42),
    height: vp(42),
    radius: 8,
  })),
];

export function OrderHistoryListLoader({ numberOfCards = 10 }: { numberOfCards?: number }) {
  return (
    <LoadingView
      {...generateTestID('order-history-loader')}
      style={[styles.list, { height: ROW_HEIGHT * numberOfCards }]}
    >
      {Array.from({ length: numberOfCards }, (_, index) => (
        <OrderPreviewCardLoader key={index} />
      ))}
    </LoadingView>
  );
}

function OrderPreviewCardLoader() {
  return (
    <View style={styles.card}>
      <Skeleton bones={bones} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { justifyContent: 'space-around', marginHorizontal: SIDE_MARGIN },
  card: {
    height: vp(64),
    borderWidth: 1,
    borderRadius: vp(16),
    borderColor: Colors.accentSecondary100,
  },
});
