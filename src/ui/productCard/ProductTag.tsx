import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors, Styles, Typography, vp } from '../theme';

type TagType = 'maxQuantity' | 'ad' | 'soonToExpire' | 'outOfStock' | 'unavailable' | 'bundle';

const BACKGROUNDS: Partial<Record<TagType, string>> = {
  soonToExpire: Colors.highlightPrimary50,
  bundle: Colors.accentPrimary300,
};

export const smallTagText = {
  ...Typography.label1,
  fontSize: vp(9),
  lineHeight: vp(10),
  letterSpacing: -0.05,
  textAlign: 'center',
} satisfies TextStyle;

interface ProductTagProps {
  type?: TagType;
  tagLabel?: string;
  /** Rendered instead of `tagLabel`. */
  children?: ReactNode;
  isLarge?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** One pill over a product's image, coloured by its type. */
export function ProductTag({
  type,
  tagLabel,
  children,
  isLarge,
  style,
  textStyle,
}: ProductTagProps) {
  if (!tagLabel && !children) return null;
  const backgroundColor = (type && BACKGROUNDS[type]) ?? Colors.transparentWhite;
  const isError = type === 'outOfStock' || type === 'unavailable';
  const color = isError ? Colors.systemError300 : Colors.supportPrimary400;
  return (
    <View style={[isLarge ? styles.largePill : styles.pill, { backgroundColor }, style]}>
      {children || (
        <Text style={[isLarge ? styles.largeText : smallTagText, { color }, textStyle]}>
          {tagLabel}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { maxWidth: '100%', borderRadius: 100, paddingHorizontal: vp(5), paddingVertical: vp(3) },
  largePill: {
    maxWidth: '100%',
    borderRadius: vp(8),
    paddingHorizontal: vp(10),
    paddingVertical: vp(6),
  },
  largeText: { ...Typography.body2, ...Styles.centerText },
});
