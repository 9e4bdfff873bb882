import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { WINDOW_WIDTH } from '@/platform/constants';
import { Touchable } from '../../buttons/Touchable';
import { Colors } from '../../theme/colors';
import { Styles } from '../../theme/styles';
import { Typography } from '../../theme/typography';
import { vp } from '../../theme/vp';

export const TAB_BAR_HEIGHT = 50;
const BORDER_WIDTH = 4;

interface UnderlinedTabBarProps {
  names: string[];
  current: number;
  /** The index of the current page; fractional during a swipe. */
  position: SharedValue<number>;
  onSelect: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

export function UnderlinedTabBar({
  names,
  current,
  position,
  onSelect,
  style,
}: UnderlinedTabBarProps) {
  const width = WINDOW_WIDTH / names.length;
  const slide = useAnimatedStyle(
    () => ({ transform: [{ translateX: position.get() * width }] }),
    [position, width],
  );
  return (
    <View role="tablist" style={[styles.bar, style]}>
      {names.map((name, index) => (
        <Touchable
          activeOpacity={1}
          // oxlint-disable-next-line react/no-array-index-key -- two tabs may share a name
          key={`${index}_${name}`}
          role="tab"
          aria-selected={index === current}
          onPress={() => onSelect(index)}
          style={Styles.flexCenterContent}
        >
          <Text style={[styles.label, index !== current && styles.inactiveLabel]}>{name}</Text>
        </Touchable>
      ))}
      <Animated.View style={[styles.indicator, { width }, slide]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...Styles.row,
    height: TAB_BAR_HEIGHT,
    borderBottomWidth: BORDER_WIDTH,
    borderBottomColor: Colors.accentSecondary100,
    backgroundColor: Colors.backgroundPrimary50,
  },
  label: { ...Typography.button, textTransform: 'capitalize' },
  inactiveLabel: { color: Colors.supportSecondary600 },
  indicator: {
    position: 'absolute',
    bottom: -BORDER_WIDTH,
    height: vp(4),
    backgroundColor: Colors.supportPrimary300,
  },
});
