import { StyleSheet, View } from 'react-native';
import { type Bone, Skeleton } from '../placeholders/Skeleton';
import { vp } from '../theme/vp';

const RADIUS = 40;

const circles: Bone[] = [100, 200].flatMap((y) =>
  [60, 160, 260, 360].map((x) => ({
    x: x - RADIUS,
    y: y - RADIUS,
    width: 2 * RADIUS,
    height: 2 * RADIUS,
    radius: RADIUS,
  })),
);

const bones: Bone[] = [
  { x: 16, y: 0, width: vp(140), height: vp(33), radius: 10 },
  { x: 320, y: 0, width: vp(50), height: vp(33), radius: 10 },
  ...circles,
];

/** The skeleton of the category lane: its title, its link and two rows of tiles. */
export function CategorySwimlanePlaceholder() {
  return (
    <View style={styles.lane}>
      <Skeleton bones={bones} isAnimated />
    </View>
  );
}

const styles = StyleSheet.create({
  lane: { marginTop: vp(20), marginBottom: 0, padding: 0, height: vp(240), overflow: 'hidden' },
});
