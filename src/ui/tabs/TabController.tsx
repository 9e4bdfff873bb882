import {
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
} from 'react';
import { useAnimatedReaction, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { followIndex } from '@/lib/followIndex';
import { useStableCallback } from '@/lib/useStableCallback';
import { WINDOW_WIDTH } from '@/platform/constants';
import { PageCarousel } from './PageCarousel';
import { PageTabBar } from './PageTabBar';
import { type ChangeIndex, TabBarContext, type TabItem, tabKey } from './TabBarContext';
import { TabBarItem } from './TabBarItem';
import { TabPage } from './TabPage';

interface TabControllerProps {
  items: TabItem[];
  initialIndex?: number;
  /** The index set by the parent; at 0, `initialIndex` applies. */
  selectedIndex?: number;
  asCarousel?: boolean;
  carouselPageWidth?: number;
  /** Called before the tab animation starts. */
  onBeforeChangeIndex?: ChangeIndex;
  /** Called when the tab animation has ended. */
  onChangeIndex?: ChangeIndex;
  children?: ReactNode;
}

/** Keeps the selected tab on the UI thread, where the bar and the pages follow it without delay. */
function Controller({
  items,
  initialIndex = 0,
  selectedIndex,
  asCarousel = false,
  carouselPageWidth,
  onBeforeChangeIndex,
  onChangeIndex,
  children,
}: TabControllerProps) {
  // The UI thread keeps both functions.
  const reportChanging = useStableCallback<Parameters<ChangeIndex>, void>((...change) =>
    onBeforeChangeIndex?.(...change),
  );
  const reportChanged = useStableCallback<Parameters<ChangeIndex>, void>((...change) =>
    onChangeIndex?.(...change),
  );
  const startIndex = selectedIndex || initialIndex;
  const currentPage = useSharedValue(startIndex);
  const targetPage = useSharedValue(startIndex);

  const setCurrentIndex = useCallback(
    (index: number) => {
      'worklet';
      currentPage.set(index);
    },
    [currentPage],
  );
  useEffect(() => setCurrentIndex(startIndex), [setCurrentIndex, startIndex]);

  const shownItems = useRef(items);
  const keepSelection = useEffectEvent(() => {
    const [before = [], after = []] = [shownItems.current, items].map((list) => list.map(tabKey));
    shownItems.current = items;
    const index = currentPage.get();
    const indexNow = followIndex(index, before, after);
    if (indexNow !== index) {
      // Without animation: the same tab is still selected.
      targetPage.set(indexNow);
      setCurrentIndex(indexNow);
    }
    // The selected tab has gone, and the next one has taken its place.
    if (before[index] !== after[indexNow]) reportChanged(indexNow, index);
  });
  // Tabs may come or go before the selected one.
  useLayoutEffect(() => keepSelection(), [items]);

  useAnimatedReaction(
    () => currentPage.get(),
    (index, previousIndex) => {
      // Already there after `keepSelection`.
      if (index === previousIndex || index === targetPage.get()) return;
      if (previousIndex !== null) scheduleOnRN(reportChanging, index, previousIndex);
      targetPage.set(
        withTiming(index, undefined, () => {
          'worklet';
          if (previousIndex !== null) scheduleOnRN(reportChanged, index, previousIndex);
        }),
      );
    },
    [currentPage, targetPage, reportChanging, reportChanged],
  );

  const ignoredItems = items.filter((item) => item.ignore);
  return (
    <TabBarContext
      value={{
        initialIndex: startIndex,
        asCarousel,
        pageWidth: carouselPageWidth || WINDOW_WIDTH,
        items,
        ignoredItems,
        itemsCount: items.length - ignoredItems.length,
        currentPage,
        targetPage,
        containerWidth: WINDOW_WIDTH,
        setCurrentIndex,
      }}
    >
      {children}
    </TabBarContext>
  );
}

export const TabController = Object.assign(Controller, {
  TabBar: PageTabBar,
  TabBarItem,
  TabPage,
  PageCarousel,
});
