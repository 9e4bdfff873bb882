import type { ComponentType, ReactElement, ReactNode } from 'react';
import { type FlatListProps, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { WINDOW_WIDTH } from '@/platform/constants';
import { SheetScrollable } from '../../sheets/listSheet/SheetScrollable';
import { Styles } from '../../theme/styles';

export const TabTypes = { FLATLIST: 'FLATLIST', SCROLLVIEW: 'SCROLLVIEW' } as const;

export interface TabDescriptor<Item> extends Partial<
  Pick<FlatListProps<Item>, 'renderItem' | 'keyExtractor' | 'viewabilityConfig'>
> {
  type: keyof typeof TabTypes;
  name: string;
  data?: readonly Item[];
  handleOnViewableItemsChanged?: FlatListProps<Item>['onViewableItemsChanged'];
  /** The content of a page that is not a list. */
  component?: ReactNode;
}

interface CollapsingPageProps<Item> {
  tab: TabDescriptor<Item>;
  Footer?: ComponentType | ReactElement;
  isCurrent: boolean;
  /** The current page's scroll offset, negated; the header follows it. */
  contentOffset: SharedValue<number>;
  maxCollapse: number;
  height: number;
  paddingTop: number;
}

export function CollapsingPage<Item>({
  tab,
  Footer,
  isCurrent,
  contentOffset,
  maxCollapse,
  height,
  paddingTop,
}: CollapsingPageProps<Item>) {
  const list = useAnimatedRef<Animated.FlatList<Item>>();
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(
    (event) => scrollY.set(event.contentOffset.y),
    [scrollY],
  );

  // The current page moves the header; the others keep up, so that it does not jump on a switch.
  useAnimatedReaction(
    () => (isCurrent ? scrollY.get() : Math.min(-contentOffset.get(), maxCollapse)),
    (y) => {
      if (isCurrent) contentOffset.set(-y);
      else if (y < maxCollapse || scrollY.get() < y) scrollTo(list, 0, y, false);
    },
    [isCurrent, scrollY, contentOffset, maxCollapse],
  );

  const isList = tab.type === TabTypes.FLATLIST;
  return (
    <View role="tabpanel" aria-hidden={!isCurrent} style={[styles.page, { height }]}>
      <SheetScrollable>
        <Animated.FlatList
          ref={list}
          data={(isList && tab.data) || []}
          renderItem={tab.renderItem}
          keyExtractor={tab.keyExtractor}
          viewabilityConfig={tab.viewabilityConfig}
          onViewableItemsChanged={tab.handleOnViewableItemsChanged}
          ListHeaderComponent={isList ? undefined : <View>{tab.component}</View>}
          ListFooterComponent={Footer}
          ListFooterComponentStyle={Styles.fullWidth}
          onScroll={onScroll}
          scrollEventThrottle={16}
          bounces={false}
          showsVerticalScrollIndicator={false}
          // Even a short page scrolls far enough to collapse the header.
          contentContainerStyle={[
            isList && Styles.alignCenter,
            { paddingTop, minHeight: height + maxCollapse },
          ]}
        />
      </SheetScrollable>
    </View>
  );
}

const styles = StyleSheet.create({ page: { width: WINDOW_WIDTH } });
