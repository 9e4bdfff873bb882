import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useStableCallback } from '@/lib/useStableCallback';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import {
  getCurrentRouteName,
  isCurrentRouteNameAvailable,
} from '@/platform/navigation/navigationRef';

export const DEFAULT_VIEWABILITY = {
  waitForInteraction: true,
  itemVisiblePercentThreshold: 90,
  minimumViewTime: 500,
};

/** A list's notice that an item came into view or left it. */
export interface ViewChange<Item> {
  item: Item;
  key?: string;
  index?: number | null;
  isViewable: boolean;
}

interface ImpressionOptions<Item> {
  onItemViewed?: (item: Item, index: number) => void;
  /** Only read at the first render: a list does not accept another rule later. */
  viewabilityConfig?: Partial<typeof DEFAULT_VIEWABILITY>;
  preventTrackOnNavigationFocus?: boolean;
}

interface InteractiveList {
  recordInteraction: () => void;
}

/**
 * Reports the items that the customer has seen while the screen is in front, and those still in
 * view again when it regains focus. Give the list `viewabilityConfigCallbackPairs.current`, or the
 * rule with the handler. Without `listRef` on the list, nothing counts before the first scroll.
 */
export default function useImpressions<Item, List extends InteractiveList = InteractiveList>({
  onItemViewed,
  viewabilityConfig,
  preventTrackOnNavigationFocus,
}: ImpressionOptions<Item>) {
  const listRef = useRef<List>(null);
  const focusedRouteName = useRef('');
  const [visible] = useState(() => new Map<number, ViewChange<Item>>());

  const canReport = Boolean(onItemViewed);
  const report = useStableCallback((item: Item, index: number) => {
    if (getCurrentRouteName() === focusedRouteName.current) onItemViewed?.(item, index);
  });

  const onViewableItemsChanged = useStableCallback(
    ({ changed }: { changed: readonly ViewChange<Item>[] }) => {
      runAfterInteractions(() => {
        for (const change of changed) {
          const { item, index, key, isViewable } = change;
          if (index == null) continue;
          if (isViewable) {
            visible.set(index, change);
            report(item, index);
          } else if (visible.get(index)?.key === key) {
            // After a reordering, the index may already belong to the item that took its place.
            visible.delete(index);
          }
        }
      });
    },
  );

  const [fixed] = useState(() => {
    const pair = {
      viewabilityConfig: { ...DEFAULT_VIEWABILITY, ...viewabilityConfig },
      onViewableItemsChanged,
    };
    return { ...pair, viewabilityConfigCallbackPairs: { current: [pair] } };
  });

  useFocusEffect(
    useCallback(
      // Deferred: during its first effects, a screen of a new navigator is not the current route.
      () =>
        runAfterInteractions(() => {
          if (isCurrentRouteNameAvailable()) {
            focusedRouteName.current = getCurrentRouteName();
            listRef.current?.recordInteraction();
          }
          if (preventTrackOnNavigationFocus || !canReport) return;
          for (const [index, { item }] of visible) report(item, index);
        }),
      [canReport, preventTrackOnNavigationFocus, report, visible],
    ),
  );

  return { ...fixed, listRef };
}
