/*
 * Draws one page of the egg carousel: a shadow, the egg frame, and in it a pressable picture with
 * parallax. The page's offset from the middle drives the picture and also decides whether a press
 * counts. Extras such as a badge are laid over the frame as children.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DerivedValue } from 'react-native-reanimated';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { Touchable, generateTestID } from '@/ui';
import { Colors } from '@/ui/theme';
import type { CampaignPressHandler } from '../campaigns/campaignEvents';
import { eggFrame, PARALLAX_FACTOR } from './eggBannerSizes';
import { EggParalaxImage } from './EggParalaxImage';

interface EggCarouselItemProps {
  item: CampaignWidgetData;
  index: number;
  containerIndex?: number;
  /**
   * The page's distance from the middle, in pages; read on press and passed on to the picture.
   */
  animationValue: DerivedValue<number>;
  onPress?: CampaignPressHandler;
  onImageLoadEnd?: () => void;
  /** Rendered over the picture, outside its clip. */
  children?: ReactNode;
}

export const EggCarouselItem = memo(function EggCarouselItem({
  item,
  index,
  containerIndex,
  animationValue,
  onPress,
  onImageLoadEnd,
  children,
}: EggCarouselItemProps) {
  // A whole offset means that the carousel stands still. At 0 the page is in the middle, and at 1
  // or -1 it is a resting neighbour, whose press counts as well. At 0.3 a swipe or a snap is under
  // way, and the press is dropped.
  const press = () => {
    // In the browser, the release of a swipe is a click too.
    const isAtRest = Number.isInteger(animationValue.get());
    if (isAtRest) onPress?.(item.id, index, containerIndex);
  };
  return (
    <View style={styles.shadow}>
      <View style={eggFrame}>
        <Touchable
          {...generateTestID(`egg-banner-carousel-item-${index}`)}
          accessibilityLabel={item.title}
          activeOpacity={0.6}
          disabled={!onPress}
          onPress={press}
        >
          <EggParalaxImage
            source={item.source}
            animationValue={animationValue}
            parallaxFactor={PARALLAX_FACTOR}
            style={eggFrame}
            onImageLoadEnd={onImageLoadEnd}
          />
        </Touchable>
      </View>
      {children}
    </View>
  );
});

/**
 * The shadow sits on an outer view because the frame's clipping would cut it off.
 */
const styles = StyleSheet.create({
  shadow: {
    width: eggFrame.width,
    borderRadius: eggFrame.borderRadius,
    backgroundColor: Colors.backgroundPrimary50,
    boxShadow: '0 5px 6px rgba(9, 7, 12, 0.22)',
  },
});
