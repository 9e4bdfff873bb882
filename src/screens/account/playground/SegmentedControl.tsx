import { StyleSheet, View } from 'react-native';
import { TabController } from '@/ui';
import { Colors, vp } from '@/ui/theme';

interface SegmentedControlProps<Segment extends string> {
  segments: readonly Segment[];
  onChange: (segment: Segment) => void;
}

const WIDTH = vp(343);
const SPACING = vp(3);

export function SegmentedControl<Segment extends string>({
  segments,
  onChange,
}: SegmentedControlProps<Segment>) {
  const width = WIDTH / segments.length - 2 * SPACING;
  const items = segments.map((segment) => ({
    label: segment,
    testID: `playground-${segment.toLowerCase()}`,
    style: [styles.segment, { width }],
    onPress: () => onChange(segment),
  }));
  return (
    <View style={styles.box}>
      <TabController items={items}>
        <TabController.TabBar
          containerWidth={WIDTH}
          height={vp(40)}
          innerSpacing={SPACING}
          indicatorStyle={styles.indicator}
          backgroundColor={Colors.accentSecondary100}
        />
      </TabController>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: vp(12), overflow: 'hidden' },
  segment: { height: vp(34), borderRadius: vp(9) },
  indicator: {
    height: vp(34),
    borderRadius: vp(9),
    backgroundColor: Colors.backgroundPrimary50,
  },
});
