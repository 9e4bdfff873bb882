/*
 * Moves a row of pages with the finger, snaps to one of them and loops without an end. One shared
 * value, `position`, holds the state: the gesture changes it on the UI thread, and each page
 * derives its own offset, scale and layer from it. React hears of it just twice, when the nearest
 * page changes, to choose the pages to mount, and when a snap has finished, to tell the caller.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  type DerivedValue,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/useStableCallback';
import { Styles, WINDOW_WIDTH } from '@/ui/theme';
import {
  CAROUSEL_CONFIG,
  EGG_BANNER_SLIDER_HEIGHT,
  EGG_BANNER_SLIDER_WIDTH,
} from './eggBannerSizes';
import { loopOffset, snapTarget, wrapIndex } from './loop';

const { activeOffsetX, activeItemScale, adjacentItemScale, itemOffset } = CAROUSEL_CONFIG;
/**
 * The distance between the middles of two neighbouring pages. Movement and speed are divided by it
 * to turn points into pages.
 */
const PAGE_STEP = EGG_BANNER_SLIDER_WIDTH - itemOffset;
const SNAP = { duration: 300, easing: Easing.bezier(0.25, 1, 0.5, 1) };
/**
 * Pages farther away are unmounted, so one that comes back starts with fresh state.
 */
const PAGES_RENDERED_EACH_SIDE = 2;

export interface CarouselHandle {
  getCurrentIndex: () => number;
}

export type CarouselItemRenderer<Item> = (info: {
  item: Item;
  index: number;
  /** 0 while the item is snapped, -1 or 1 when it is one place to the left or right. */
  animationValue: DerivedValue<number>;
}) => ReactNode;

interface LoopingCarouselProps<Item> {
  ref?: Ref<CarouselHandle>;
  data: readonly Item[];
  renderItem: CarouselItemRenderer<Item>;
  onSnapToItem: (index: number) => void;
}

/** Pages that follow a swipe, snap, and start over after the last; the neighbours are smaller. */
export function LoopingCarousel<Item>({
  ref,
  data,
  renderItem,
  onSnapToItem,
}: LoopingCarouselProps<Item>) {
  const count = data.length;
  /** In pages, and unbounded: each turn of the loop adds `count`. */
  const position = useSharedValue(0);
  const [nearestPage, setNearestPage] = useState(0);
  const reportSnap = useStableCallback(onSnapToItem);
  // Follows the page nearest to the middle, so during a swipe it can differ from the index last
  // reported by `onSnapToItem`.
  useImperativeHandle(ref, () => ({ getCurrentIndex: () => wrapIndex(nearestPage, count) }));

  useAnimatedReaction(
    () => Math.round(position.get()),
    (page, previous) => {
      // Runs as the position passes the halfway point, for example from 0.4 to 0.6, and not on
      // every frame, which spares React a render per frame.
      if (page !== previous) scheduleOnRN(setNearestPage, page);
    },
    [position],
  );

  const swipe = usePanGesture({
    enabled: count > 1,
    activeOffsetX: [-activeOffsetX, activeOffsetX],
    failOffsetY: [-2 * activeOffsetX, 2 * activeOffsetX],
    onActivate: () => {
      'worklet';
      // A new swipe takes over from wherever a running snap stands. The two would otherwise both
      // write to `position`.
      cancelAnimation(position);
    },
    onUpdate: ({ changeX }) => {
      'worklet';
      // Moving the finger left makes `changeX` negative and so raises the position: -50 with a
      // step of 200 adds 0.25.
      position.set(position.get() - changeX / PAGE_STEP);
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      // The speed is negated for the same reason as the movement, and is in pages per second.
      const target = snapTarget(position.get(), -velocityX / PAGE_STEP);
      position.set(
        withTiming(target, SNAP, (isFinished) => {
          // A snap cut short by a new swipe is not reported. The target may lie beyond the list:
          // with 5 items, 6 is the second one after a full turn.
          if (isFinished) scheduleOnRN(reportSnap, wrapIndex(target, count));
        }),
      );
    },
  });

  // `pan-y` leaves vertical scrolling to the browser, while horizontal movement goes to the
  // gesture.
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View collapsable={false} style={styles.carousel}>
        {data.map(
          (item, index) =>
            Math.abs(loopOffset(index, nearestPage, count)) <= PAGES_RENDERED_EACH_SIDE && (
              // oxlint-disable-next-line react/no-array-index-key -- a page is a place in the loop
              <Page key={index} {...{ item, index, count, position, renderItem }} />
            ),
        )}
      </View>
    </GestureDetector>
  );
}

interface PageProps<Item> {
  item: Item;
  index: number;
  count: number;
  position: SharedValue<number>;
  renderItem: CarouselItemRenderer<Item>;
}

function Page<Item>({ item, index, count, position, renderItem }: PageProps<Item>) {
  // Goes beyond -1 and 1 for pages farther out, so whoever uses it has to clamp it.
  const animationValue = useDerivedValue(
    () => loopOffset(index, position.get(), count),
    [index, position, count],
  );
  const place = useAnimatedStyle(() => {
    const offset = animationValue.get();
    const distance = Math.abs(offset);
    const scale = interpolate(distance, [0, 1], [activeItemScale, adjacentItemScale], 'clamp');
    // The page within half a step of the middle lies on top, so the layers swap when two pages are
    // equally far away. At an offset of 0.5 a page is moved by half a step and its scale is midway
    // between the two.
    return {
      zIndex: distance < 0.5 ? 1 : 0,
      transform: [{ translateX: offset * PAGE_STEP }, { scale }],
    };
  }, [animationValue]);
  return (
    <Animated.View style={[styles.page, place]}>
      {renderItem({ item, index, animationValue })}
    </Animated.View>
  );
}

/**
 * The pages are stacked in the same centred place, and `translateX` alone spreads them out.
 */
const styles = StyleSheet.create({
  carousel: { width: WINDOW_WIDTH, height: EGG_BANNER_SLIDER_HEIGHT, alignSelf: 'center' },
  page: {
    ...Styles.alignCenter,
    position: 'absolute',
    left: (WINDOW_WIDTH - EGG_BANNER_SLIDER_WIDTH) / 2,
    width: EGG_BANNER_SLIDER_WIDTH,
    height: EGG_BANNER_SLIDER_HEIGHT,
  },
});
