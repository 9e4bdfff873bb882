import { clamp } from 'es-toolkit/math/clamp';
import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  memo,
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useStableCallback } from '@/lib/useStableCallback';
import { WINDOW_HEIGHT } from '@/platform/constants';
import { type Slot, assignSlots } from './assignSlots';
import { type Identify, findShift } from './findShift';
import { type Cell, type ItemLayout, contains, findRange, layOutGrid } from './gridLayout';
import { isAtEnd } from './isAtEnd';
import { type ViewabilityPair, ViewabilityTracker } from './ViewabilityTracker';

/**
 * How far items are rendered in the direction of the scroll, and when more are added. Several rows
 * at once take much less time than one after another, since each update lays out and paints again.
 */
const AHEAD = 3 * WINDOW_HEIGHT;
const LEAST_AHEAD = 2 * WINDOW_HEIGHT;
const BEHIND = WINDOW_HEIGHT / 2;
/**
 * The most that a scroll is expected to move before the next update is seen. With less, a slow phone
 * that has once fallen behind a fast scroll would render only what has passed already.
 */
const LONGEST_STEP = 3 * WINDOW_HEIGHT;
/** A finger that trembles or rests has not turned round. */
const LEAST_TURN = WINDOW_HEIGHT / 8;
/** A list that has sent no scroll event for this long has stopped. */
const REST_MS = 200;
/** Leaves the first moments to the screen that opens. */
const OPENING_MS = 500;

export interface RecyclingListHandle {
  /** An animated scroll is led to the item's new place if the data changes on the way. */
  scrollToIndex: (params: { index: number; animated?: boolean }) => void;
  /** Starts the viewability reports that wait for an interaction; any scroll does so too. */
  recordInteraction: () => void;
}

export interface RecyclingListProps<Item> extends Omit<ScrollViewProps, 'children' | 'onLayout'> {
  ref?: Ref<RecyclingListHandle>;
  data: readonly Item[];
  numColumns: number;
  /** A cell is reused for other items of its type, so give whatever has state a `key`. */
  renderItem: (item: Item) => ReactNode;
  /** Identifies an item in the viewability reports. */
  keyExtractor: (item: Item, index: number) => string;
  /** Finds the items in view again after a refresh, to keep them in their places. */
  identify: Identify<Item>;
  initialScrollIndex?: number;
  /** Only read at the first render. */
  viewabilityConfigCallbackPairs?: readonly ViewabilityPair<Item>[];
  /** Called once, when the first items are laid out. */
  onLoad?: () => void;
}

/** The offsets that the viewport is expected to pass through. */
interface Stretch {
  from: number;
  to: number;
}

const stretch = (start: number, distance: number): Stretch => ({
  from: Math.min(start, start + distance),
  to: Math.max(start, start + distance),
});

/**
 * A vertical grid of items with known heights. Nothing is measured or estimated, so the offset of
 * every item is exact, however far away, and a caller can compute positions from the same heights.
 */
export function RecyclingList<Item extends { layout: ItemLayout }>({
  ref,
  data,
  numColumns,
  renderItem,
  keyExtractor,
  identify,
  initialScrollIndex = 0,
  viewabilityConfigCallbackPairs = [],
  onLoad,
  onScroll,
  onTouchStart,
  onScrollBeginDrag,
  ...scrollProps
}: RecyclingListProps<Item>) {
  // The compiler would not cache this by itself, and it walks the whole list.
  const { cells, height } = useMemo(() => layOutGrid(data, numColumns), [data, numColumns]);
  const [initialOffset] = useState({ x: 0, y: cells[initialScrollIndex]?.top ?? 0 });
  // The first render is of the visible items only. As many again follow for an early flick, and the
  // others once the list has moved or rested.
  const [rendered, setRendered] = useState<Stretch>({ from: initialOffset.y, to: initialOffset.y });
  const [viewportHeight, setViewportHeight] = useState<number>();
  const [lastSlots, setLastSlots] = useState<Slot[]>([]);
  const [trackers] = useState(() =>
    viewabilityConfigCallbackPairs.map((pair) => new ViewabilityTracker(pair)),
  );
  const isMotionReduced = useReducedMotion();
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(initialOffset.y);
  /** Scroll events that only tell where the list opens are no reason to render more. */
  const isOpening = useRef(true);
  // Ahead of `rendered` while a transition is pending.
  const requested = useRef(rendered);
  const hasInteracted = useRef(false);
  const isCovered = useRef(false);
  /** Most customers scroll down first, and after a jump. */
  const course = useRef({ direction: 1, furthest: initialOffset.y });
  const shown = useRef({ data, cells });
  /** Where an animated scroll is going, until it is there or the customer takes over. */
  const destination = useRef<{ item: Item; top: number }>(undefined);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const rangeOf = ({ from, to }: Stretch) =>
    findRange(cells, from, to + (viewportHeight ?? WINDOW_HEIGHT));
  const range = rangeOf(rendered);
  const slots = assignSlots(lastSlots, cells, range);
  if (slots !== lastSlots) setLastSlots(slots);

  const updateViewability = useStableCallback(() => {
    const top = offset.current;
    const viewport = { top, bottom: top + (viewportHeight ?? 0), data, cells, keyExtractor };
    for (const tracker of trackers) {
      tracker.update({ ...viewport, hasInteracted: hasInteracted.current });
    }
  });
  useEffect(updateViewability, [updateViewability, data, viewportHeight]);
  useEffect(() => () => trackers.forEach((tracker) => tracker.stop()), [trackers]);

  const recordInteraction = () => {
    hasInteracted.current = true;
    updateViewability();
  };
  const directionAt = (y: number) => {
    const { direction, furthest } = course.current;
    const back = (furthest - y) * direction;
    if (back > LEAST_TURN) course.current = { direction: -direction, furthest: y };
    else if (back < 0) course.current.furthest = y;
    return course.current.direction;
  };
  const renderAround = (y: number, distance: number) => {
    const render = (next: Stretch) => {
      requested.current = next;
      setRendered(next);
    };
    // While these render, and until the next event, the list goes about as far again each time.
    const soon = stretch(y, clamp(2 * distance, -LONGEST_STEP, LONGEST_STEP));
    const direction = directionAt(y);
    // What follows can be rendered over several frames, but what comes into view cannot wait.
    if (!contains(range, rangeOf(soon))) render(soon);
    else if (!contains(rangeOf(requested.current), rangeOf(stretch(y, direction * LEAST_AHEAD)))) {
      startTransition(() => render(stretch(y - direction * BEHIND, direction * (BEHIND + AHEAD))));
    }
  };
  const followOffset = (y: number) => {
    const distance = y - offset.current;
    offset.current = y;
    if (Math.abs(y - initialOffset.y) >= 1) isOpening.current = false;
    if (!isOpening.current) renderAround(y, distance);
    recordInteraction();
  };
  const scrollTo = (y: number, animated: boolean) => {
    scrollView.current?.scrollTo({ y, animated });
    if (animated) return;
    // A throttled scroll event may be dropped, and a jump sends only one. Nor will it go on.
    offset.current = y;
    course.current = { direction: 1, furthest: y };
    followOffset(y);
  };

  const scrollToIndex = (index: number, animated: boolean) => {
    const top = cells[index]?.top;
    destination.current = undefined;
    if (top === undefined) return;
    if (animated) destination.current = { item: data[index] as Item, top };
    scrollTo(top, animated);
  };
  const leaveToCustomer = () => {
    destination.current = undefined;
  };
  const rest = useStableCallback(() => {
    isOpening.current = false;
    renderAround(offset.current, 0);
    // Chrome sometimes drops an animated scroll that follows a jump, such as that of `keepPlace`.
    if (destination.current) scrollTo(destination.current.top, true);
  });
  const awaitRest = (delayMs: number) => {
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(rest, delayMs);
  };
  useEffect(() => () => clearTimeout(restTimer.current), []);

  useImperativeHandle(ref, () => ({
    scrollToIndex: ({ index, animated = true }) =>
      scrollToIndex(index, animated && !isMotionReduced),
    recordInteraction,
  }));

  const keepPlace = useEffectEvent(() => {
    const before = shown.current;
    shown.current = { data, cells };
    if (before.cells === cells) return;
    const top = offset.current;
    const bottom = top + (viewportHeight ?? WINDOW_HEIGHT);
    const shift = findShift(before, shown.current, identify, { top, bottom });
    if (shift) scrollTo(Math.max(0, top + shift), false);
    if (!destination.current) return;
    const key = identify(destination.current.item);
    const index = data.findIndex((item) => identify(item) === key);
    scrollToIndex(index, true);
  });
  useLayoutEffect(() => keepPlace(), [cells]);

  // The browser ignores `contentOffset`.
  useLayoutEffect(() => {
    scrollView.current?.scrollTo({ y: initialOffset.y, animated: false });
  }, [initialOffset]);

  return (
    <ScrollView
      {...scrollProps}
      ref={scrollView}
      contentOffset={initialOffset}
      onLayout={({ nativeEvent: { layout } }) => {
        // A covered screen has no size in the browser, and cannot scroll until it has one again.
        const wasCovered = isCovered.current;
        isCovered.current = layout.height === 0;
        if (isCovered.current) return;
        if (wasCovered) scrollTo(destination.current?.top ?? offset.current, false);
        setViewportHeight(layout.height);
        if (viewportHeight !== undefined) return;
        startTransition(() => setRendered(stretch(offset.current, WINDOW_HEIGHT)));
        awaitRest(OPENING_MS);
        onLoad?.();
      }}
      onScroll={(event) => {
        const { y } = event.nativeEvent.contentOffset;
        const { top = y } = destination.current ?? {};
        if (Math.abs(top - y) <= 1 || (top > y && isAtEnd(event.nativeEvent))) leaveToCustomer();
        awaitRest(REST_MS);
        followOffset(y);
        onScroll?.(event);
      }}
      onTouchStart={(event) => {
        leaveToCustomer();
        onTouchStart?.(event);
      }}
      // A mouse and its wheel send no touch start.
      onScrollBeginDrag={(event) => {
        leaveToCustomer();
        onScrollBeginDrag?.(event);
      }}
    >
      <View style={{ height }}>
        {slots.map(
          ({ index }, place) =>
            index >= 0 && (
              <PlacedItem
                key={place}
                {...(cells[index] as Cell)}
                item={data[index] as Item}
                numColumns={numColumns}
                renderItem={renderItem}
              />
            ),
        )}
      </View>
    </ScrollView>
  );
}

interface PlacedItemProps<Item> extends Cell {
  item: Item;
  numColumns: number;
  renderItem: (item: Item) => ReactNode;
}

const PlacedItem = memo(function PlacedItem<Item>({
  top,
  column,
  layout,
  item,
  numColumns,
  renderItem,
}: PlacedItemProps<Item>) {
  const left = `${(100 * column) / numColumns}%` as const;
  const width = `${(100 * layout.span) / numColumns}%` as const;
  return (
    <View style={{ position: 'absolute', top, left, width, height: layout.size }}>
      {renderItem(item)}
    </View>
  );
}) as <Item>(props: PlacedItemProps<Item>) => ReactNode;
