import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Skeleton } from '../placeholders/Skeleton';

const BONES = [{ x: 0, y: 0, width: '100%', height: '100%' }] as const;

/** Covers a banner until its image has loaded. */
export function BannerPlaceholder({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[style, StyleSheet.absoluteFill]}>
      <Skeleton bones={BONES} />
    </View>
  );
}
