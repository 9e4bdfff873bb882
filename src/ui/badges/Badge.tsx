import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { RichText } from '../richText/RichText';
import { Colors } from '../theme/colors';
import { FontFamilies } from '../theme/fontFamilies';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

export const BADGE_BIG_SIZE = vp(85);
export const BADGE_MEDIUM_SIZE = vp(64);

export interface BadgeProps {
  /** HTML fragments. */
  text?: string;
  subtext?: string;
  light?: boolean;
  bold?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The round promotional badge over a corner of a banner or card. */
export function Badge({ text, subtext, light = true, bold = false, style }: BadgeProps) {
  if (!text && !subtext) return null;
  const fontFamily = bold ? FontFamilies.INTER_EXTRA_BOLD : FontFamilies.PRAKTIKA_REGULAR;
  // A badge that is not `light` has the accent as its background, so its text is white.
  const color = light ? Colors.accentPrimary600 : Colors.backgroundPrimary10;
  const line = (typography: TextStyle): TextStyle => ({
    ...typography,
    ...styles.line,
    color,
    fontFamily,
  });
  return (
    <View
      style={[
        styles.circle,
        { backgroundColor: light ? Colors.backgroundPrimary10 : Colors.accentPrimary500 },
        style,
      ]}
    >
      <View testID="main-shape-icon" style={Styles.centerContent}>
        <RichText text={text} stylesheet={{ p: line(Typography.h4) }} />
        <RichText text={subtext} stylesheet={{ p: line(Typography.support) }} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    zIndex: 1,
    width: BADGE_BIG_SIZE,
    height: BADGE_BIG_SIZE,
    borderRadius: BADGE_BIG_SIZE / 2,
    padding: 3,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  line: { textAlign: 'center', maxWidth: BADGE_BIG_SIZE, paddingHorizontal: 9 },
});
