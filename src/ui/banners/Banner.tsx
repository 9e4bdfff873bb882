import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/theme';
import { vp } from '../theme/vp';

interface BannerProps {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A plain coloured card. */
export function Banner({ children, containerStyle }: BannerProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.accentSecondary300 }, containerStyle]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 16,
    overflow: 'hidden',
    paddingVertical: vp(20),
    paddingHorizontal: vp(24),
  },
});
