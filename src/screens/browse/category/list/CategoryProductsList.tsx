import { type Ref, use, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useStableCallback } from '@/lib/useStableCallback';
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
import { type CategoryListItem, type SubCategoryPosition, itemKey } from '../model/listItems';
import { useLaterIndex } from './useLaterIndex';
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
  onScroll: (top: number) => void;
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
  onScroll,
  ...listProps
}: CategoryProductsListProps) {
  const tabBar = use(TabBarContext);
  const list = useRef<RecyclingListHandle>(null);
  const later = useLaterIndex(subCategoryPositions);

  const setCurrentSubCategoryIndex = (index: number) =>
    later(index, runAfterInteractions, (indexNow) => {
      if (tabBar?.currentPage.get() !== indexNow) tabBar?.setCurrentIndex(indexNow);
    });
  const {
    onScroll: followScroll,
    onTouchStart,
    onProgrammaticScroll,
  } = useSubCategoryIndexChange(
    initialSubCategoryIndex,
    subCategoryPositions,
    setCurrentSubCategoryIndex,
  );

  const scrollTo = useStableCallback((subCategoryIndex: number, animated?: boolean) => {
    const { listIndex: index = 0 } = subCategoryPositions[subCategoryIndex] ?? {};
    list.current?.scrollToIndex({ index, animated });
  });

  useImperativeHandle(ref, () => ({
    setCurrentSubCategoryIndex,
    recordInteraction: () => list.current?.recordInteraction(),
    scrollToIndex: ({ index, animated }) => {
      const subCategory = subCategoryPositions.findIndex(({ listIndex }) => listIndex === index);
      onProgrammaticScroll(subCategory);
      later(subCategory, runAfterInteractions, (indexNow) => scrollTo(indexNow, animated));
    },
  }));

  return (
    <RecyclingList
      {...listProps}
      {...generateTestID('category-products-list')}
      ref={list}
      keyExtractor={keyExtractor}
      identify={itemKey}
      initialScrollIndex={subCategoryPositions[initialSubCategoryIndex]?.listIndex}
      onScroll={(event) => {
        onScroll(event.nativeEvent.contentOffset.y);
        followScroll(event);
      }}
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
