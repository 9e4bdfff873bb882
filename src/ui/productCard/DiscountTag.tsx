import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { wrapWithParagraphIfNeeded } from '../richText/htmlFragments';
import { RichText } from '../richText/RichText';
import { Colors } from '../theme/colors';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

interface DiscountTagProps {
  /** An HTML fragment. */
  children?: string;
  style?: StyleProp<ViewStyle>;
  /** For a style that sets a dark background. */
  textColor?: string;
  isLarge?: boolean;
  canceled?: boolean;
}

/** The discount in the top right corner of a product or banner. */
export function DiscountTag({
  children,
  style,
  textColor,
  isLarge = false,
  canceled = false,
}: DiscountTagProps) {
  if (!children) return null;
  const text: TextStyle = {
    ...Typography.destac,
    fontSize: vp(isLarge ? 14 : 9),
    textAlign: 'center',
    ...(textColor && { color: textColor }),
    ...(canceled && { textDecorationLine: 'line-through' }),
  };
  return (
    <RichText
      testID="discount-tag"
      text={wrapWithParagraphIfNeeded(children)}
      stylesheet={{ p: text }}
      style={[
        styles.pill,
        isLarge && styles.largePill,
        { backgroundColor: Colors.highlightPrimary200 },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: vp(4),
    right: vp(4),
    borderRadius: vp(24),
    paddingHorizontal: vp(4),
  },
  largePill: { paddingHorizontal: vp(8), paddingVertical: vp(4) },
});
