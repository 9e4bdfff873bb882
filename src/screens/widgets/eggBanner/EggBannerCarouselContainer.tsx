/*
 * Puts together the egg banner: a coloured background, the looping pictures, the dots, and the
 * title with its button. The outer component owns an emitter. When the carousel snaps, the index
 * is sent through it to the background, the dots and the title, and then the caller is told. The
 * index is not kept in state here, so a snap does not by itself render the pages again. The inner
 * component lays out the layers and gives the emitter's followers the same data.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { AD_LABEL } from '@/screens/product';
import {
  AnimatedBadgeContainer,
  AnimatedContainer,
  type CarouselEventEmitter,
  generateTestID,
  Tag,
} from '@/ui';
import { vp } from '@/ui/theme';
import type { CampaignPressHandler } from '../campaigns/campaignEvents';
import { EggBannerActiveContent } from './EggBannerActiveContent';
import { EggBannerBackground } from './EggBannerBackground';
import { EGG_BANNER_SLIDER_WIDTH } from './eggBannerSizes';
import { EggCarouselItem } from './EggCarouselItem';
import { type CarouselHandle, type CarouselItemRenderer, LoopingCarousel } from './LoopingCarousel';
import { PaginationContainer } from './Pagination';
import { createSnapEmitter } from './snapEvents';

interface CarouselRowProps {
  ref?: Ref<CarouselHandle>;
  data: readonly CampaignWidgetData[];
  /** The background for campaigns without a colour of their own. */
  overlayColor?: string;
  onItemPress?: CampaignPressHandler;
  /** The carousel's row in its feed. */
  index?: number;
}

interface EggBannerCarouselContainerProps extends CarouselRowProps {
  onImageLoadEnd?: () => void;
  /**
   * Called after a snap has finished, not while the finger is still moving.
   */
  onActiveIndexChanged?: (index: number, campaign: CampaignWidgetData) => void;
}

/** The feed's top row: a looping carousel of campaign pictures in egg frames. */
export function EggBannerCarouselContainer({
  onImageLoadEnd,
  onActiveIndexChanged,
  ...row
}: EggBannerCarouselContainerProps) {
  // The function itself is passed, so React calls it for the first render and the followers stay
  // subscribed to one emitter.
  const [emitter] = useState(createSnapEmitter);

  // The followers are told first. An index without a campaign is still emitted, but the caller
  // does not hear of it.
  const reportSnap = (index: number) => {
    emitter.emit('onSnapToItem', index);
    const campaign = row.data[index];
    if (campaign) onActiveIndexChanged?.(index, campaign);
  };
  // The tag and the badge are children, so they lie over the picture and are not cut by the egg's
  // outline. They get the page's own `animationValue`, which lets them move in step with the
  // swipe.
  const renderItem: CarouselItemRenderer<CampaignWidgetData> = (page) => (
    <EggCarouselItem
      {...page}
      containerIndex={row.index}
      onPress={row.onItemPress}
      onImageLoadEnd={onImageLoadEnd}
    >
      {page.item.adTag ? (
        <AnimatedContainer animationValue={page.animationValue} style={styles.adTag}>
          <Tag small relative>
            {AD_LABEL}
          </Tag>
        </AnimatedContainer>
      ) : null}
      <AnimatedBadgeContainer {...page.item.badge} bold animationValue={page.animationValue} />
    </EggCarouselItem>
  );

  // The new key remounts the inner component, which resets the carousel's position to 0. A change
  // of campaigns that keeps the count keeps the position as well.
  return (
    <EggBannerCarousel
      // Another number of campaigns starts again at the first.
      key={row.data.length}
      {...row}
      eventEmmiter={emitter}
      renderItem={renderItem}
      onSnapToItem={reportSnap}
    />
  );
}

interface EggBannerCarouselProps extends CarouselRowProps {
  eventEmmiter: CarouselEventEmitter;
  renderItem: CarouselItemRenderer<CampaignWidgetData>;
  onSnapToItem: (index: number) => void;
}

/**
 * `ref`, `renderItem` and `onSnapToItem` stay in the rest and go to the looping carousel, so the
 * caller's ref ends up with its handle.
 */
function EggBannerCarousel({
  data,
  overlayColor,
  onItemPress,
  index,
  eventEmmiter,
  ...carousel
}: EggBannerCarouselProps) {
  // The background and the title must look up the same list with the same emitter, or they would
  // show different campaigns.
  const follower = { data, eventEmmiter, onPress: onItemPress, containerIndex: index };
  // The background comes first and so lies behind. A single campaign has no dots, just as it
  // cannot be swiped.
  return (
    <View {...generateTestID('egg-banner-carousel')}>
      <EggBannerBackground {...follower} overlayColor={overlayColor} />
      <View style={styles.front}>
        <LoopingCarousel {...carousel} data={data} />
        {data.length > 1 && (
          <PaginationContainer
            eventEmmiter={eventEmmiter}
            maxLength={data.length}
            style={styles.dots}
          />
        )}
        <EggBannerActiveContent {...follower} />
      </View>
    </View>
  );
}

/**
 * `front` covers the whole background, and without `box-none` it would swallow the presses meant
 * for it. The tag takes no touches, so that a press on it reaches the picture.
 */
const styles = StyleSheet.create({
  front: { paddingVertical: vp(15), overflow: 'hidden', pointerEvents: 'box-none' },
  dots: { width: EGG_BANNER_SLIDER_WIDTH, paddingTop: 5 },
  adTag: { position: 'absolute', top: vp(35), left: '70%', pointerEvents: 'none' },
});
