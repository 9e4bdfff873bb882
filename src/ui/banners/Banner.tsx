import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../theme/colors';
import { vp } from '../theme/vp';

interface BannerProps {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A plain coloured card. */
export function Banner({ children, containerStyle }: BannerProps) {
  return (
    <View style={[styles.card, { backgroundColor: Colors.accentSecondary300 }, containerStyle]}>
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
