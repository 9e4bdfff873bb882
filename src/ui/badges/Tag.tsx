import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

/** The corner of its parent that a tag takes; the numbers map back to the names. */
export const TagPosition = {
  topLeft: 0,
  topRight: 1,
  bottomRight: 2,
  bottomLeft: 3,
  0: 'topLeft',
  1: 'topRight',
  2: 'bottomRight',
  3: 'bottomLeft',
} as const;

interface TagProps {
  children?: string;
  position?: 0 | 1 | 2 | 3;
  small?: boolean;
  /** Keeps the tag in the flow of its parent. */
  relative?: boolean;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

function offsetsAt(position: TagProps['position'], small: boolean): ViewStyle | undefined {
  const left = (percent: number): DimensionValue => `${percent}%`;
  switch (position) {
    case TagPosition.topLeft:
      return { top: vp(10) };
    case TagPosition.topRight:
      return { top: vp(15), left: left(80) };
    case TagPosition.bottomRight:
      return { left: left(small ? 89 : 87), alignItems: 'flex-end' };
    case TagPosition.bottomLeft:
      return { alignItems: 'flex-end' };
    default:
      return undefined;
  }
}

/** A small pill label in a corner of a card, or inline in a row. */
export function Tag({
  children,
  position,
  small = false,
  relative = false,
  backgroundColor,
  style,
  testID = '',
}: TagProps) {
  if (!children) return null;
  return (
    <View
      testID={`tag-view-${testID}`}
      style={[
        relative ? styles.inFlow : [styles.floating, { minWidth: vp(small ? 24 : 37) }],
        offsetsAt(position, small),
        style,
      ]}
    >
      <View
        style={[
          Styles.centerContent,
          small ? styles.smallPill : styles.pill,
          { backgroundColor: backgroundColor ?? Colors.supportSecondary300 },
        ]}
      >
        <Text
          testID={`tag-view-label-${testID}`}
          style={small ? styles.smallText : Typography.label1}
        >
          {children}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  inFlow: { top: 0, right: 0, bottom: 0, left: 0 },
  floating: { position: 'absolute', bottom: vp(4), marginHorizontal: vp(3) },
  pill: { borderRadius: 100, paddingHorizontal: vp(10), paddingVertical: vp(4) },
  smallText: {
    ...Typography.label1,
    fontSize: vp(9),
    lineHeight: vp(10.89),
    letterSpacing: -0.05,
  },
  smallPill: { borderRadius: 75, paddingHorizontal: vp(4), paddingVertical: vp(3) },
});
