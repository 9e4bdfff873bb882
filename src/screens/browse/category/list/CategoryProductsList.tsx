import { type Ref, use, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { IS_ANDROID } from '@/platform/constants';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import {
  RecyclingList,
  type RecyclingListHandle,
  type RecyclingListProps,
  TabBarContext,
  generateTestID,
} from '@/ui';
import { vp } from '@/ui/theme';
import type { CategoryListItem, SubCategoryPosition } from '../model/listItems';
import { useScrollAnchor } from './useScrollAnchor';
import { useSubCategoryIndexChange } from './useSubCategoryIndexChange';

const SCROLL_EVENT_INTERVAL_MS = 32;

export interface CategoryProductsListHandle extends Pick<
  RecyclingListHandle,
  'scrollToIndex' | 'recordInteraction'
> {
  setCurrentSubCategoryIndex: (index: number) => void;
}

interface CategoryProductsListProps extends Pick<
  RecyclingListProps<CategoryListItem>,
  'data' | 'numColumns' | 'renderItem' | 'viewabilityConfigCallbackPairs' | 'onLoad'
> {
  ref?: Ref<CategoryProductsListHandle>;
  initialSubCategoryIndex: number;
  subCategoryPositions: SubCategoryPosition[];
}

function keyExtractor(item: CategoryListItem, index: number): string {
  const id = 'sku' in item ? item.sku : 'id' in item ? item.id : '';
  return `${id}_${item.layout.type}_${index}`;
}

/** The product list, which moves the tab of the `TabController` around it as it scrolls. */
export function CategoryProductsList({
  ref,
  initialSubCategoryIndex,
  subCategoryPositions,
  ...listProps
}: CategoryProductsListProps) {
  const tabBar = use(TabBarContext);
  const list = useRef<RecyclingListHandle>(null);
  useScrollAnchor(list, subCategoryPositions);

  const setCurrentSubCategoryIndex = (index: number) => {
    runAfterInteractions(() => {
      if (tabBar?.currentPage.get() !== index) tabBar?.setCurrentIndex(index);
    });
  };
  const { onScroll, onTouchStart, onProgrammaticScroll } = useSubCategoryIndexChange(
    initialSubCategoryIndex,
    subCategoryPositions,
    setCurrentSubCategoryIndex,
  );

  useImperativeHandle(ref, () => ({
    setCurrentSubCategoryIndex,
    recordInteraction: () => list.current?.recordInteraction(),
    scrollToIndex: (params) => {
      const { index } = params;
      onProgrammaticScroll(subCategoryPositions.findIndex(({ listIndex }) => listIndex === index));
      runAfterInteractions(() => list.current?.scrollToIndex(params));
    },
  }));

  return (
    <RecyclingList
      {...listProps}
      {...generateTestID('category-products-list')}
      ref={list}
      keyExtractor={keyExtractor}
      initialScrollIndex={subCategoryPositions[initialSubCategoryIndex]?.listIndex}
      onScroll={onScroll}
      onTouchStart={onTouchStart}
      // A mouse and its wheel send no touch start.
      onScrollBeginDrag={onTouchStart}
      scrollEventThrottle={SCROLL_EVENT_INTERVAL_MS}
      decelerationRate={IS_ANDROID ? 0.99 : 'normal'}
      scrollsToTop={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { ...ScreenStyles.tabBarBottomScreenPadding, paddingHorizontal: vp(10) },
});
