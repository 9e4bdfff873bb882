/*
 * Draws the egg-shaped skeleton that stands in for a banner picture. It is still unless `animate`
 * is set, and takes the picture's size by default.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Skeleton } from '@/ui';
import { vp } from '@/ui/theme';
import { EGG_BANNER_IMAGE_HEIGHT, EGG_BANNER_IMAGE_WIDTH, eggFrame } from './eggBannerSizes';

const BONES = [{ x: 0, y: 0, width: '100%', height: '100%' }] as const;

interface EggPlaceholderProps {
  width?: number;
  height?: number;
  animate?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function EggPlaceholder({
  width = EGG_BANNER_IMAGE_WIDTH,
  height = EGG_BANNER_IMAGE_HEIGHT,
  animate = false,
  style,
}: EggPlaceholderProps) {
  // The given size overrides the one in `eggFrame`, and `style` comes last so that the caller can
  // override both.
  return (
    <View style={[styles.egg, { width, height }, style]}>
      <Skeleton bones={BONES} isAnimated={animate} />
    </View>
  );
}

const styles = StyleSheet.create({ egg: { ...eggFrame, marginHorizontal: vp(10) } });
