import { processColor, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import type { CarouselEventEmitter } from '@/ui';
import { Touchable } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import type { CampaignPressHandler } from '../campaigns/campaignEvents';
import { eggShell } from './eggBannerSizes';
import { useEmitterValue } from './snapEvents';

const BLEND = { duration: 800, easing: Easing.bezier(0.42, 0, 1, 1) };
const NO_COLOR = 'rgba(255, 255, 255, 0)';

interface EggBannerBackgroundProps {
  data?: readonly CampaignWidgetData[];
  eventEmmiter: CarouselEventEmitter;
  /** For campaigns without a colour of their own. */
  overlayColor?: string;
  onPress?: CampaignPressHandler;
  containerIndex?: number;
}

/** The egg behind the carousel, which blends to the colour of the snapped campaign. */
export function EggBannerBackground({
  data = [],
  eventEmmiter,
  overlayColor,
  onPress,
  containerIndex,
}: EggBannerBackgroundProps) {
  const activeIndex = useEmitterValue(eventEmmiter);
  const campaign = data[activeIndex];
  // Editors type these colours, and `withTiming` throws on one that it cannot parse.
  const color = [campaign?.widgetColor, overlayColor].find((text) => processColor(text));
  const paint = useAnimatedStyle(
    () => ({ backgroundColor: withTiming(color ?? NO_COLOR, BLEND) }),
    [color],
  );
  return (
    // Hidden from screen readers: the picture, the title and the button do the same.
    <View aria-hidden style={styles.layer}>
      <Touchable
        role="none"
        activeOpacity={1}
        focusable={false}
        disabled={!onPress}
        onPress={() => campaign && onPress?.(campaign.id, activeIndex, containerIndex)}
        style={Styles.flex1}
      >
        <Animated.View style={[eggShell.top, paint]} />
        <Animated.View style={[eggShell.bottom, paint]} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    paddingTop: vp(6),
    overflow: 'hidden',
  },
});
