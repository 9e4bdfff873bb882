import { StyleSheet, Text, View } from 'react-native';
import { Colors, Typography, vp } from '../theme';

/** The pill in the top right corner of a gift's card. */
export function ProductCardFreeTag({ tagLabel }: { tagLabel?: string }) {
  if (!tagLabel) return null;
  return (
    <View style={[cornerPill, styles.free]}>
      <Text style={Typography.label1}>{tagLabel}</Text>
    </View>
  );
}

export const cornerPill = {
  position: 'absolute',
  top: vp(6),
  right: vp(8),
  borderRadius: 100,
  paddingHorizontal: vp(5),
  paddingVertical: vp(2),
  pointerEvents: 'none',
} as const;

const styles = StyleSheet.create({ free: { backgroundColor: Colors.highlightPrimary50 } });
