import {
  type Ref,
  memo,
  startTransition,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/lib/useStableCallback';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { TabController } from '@/ui';
import { Colors, WINDOW_WIDTH, vp } from '@/ui/theme';
import type { CategoryListModel } from '../model/calculateListData';
import { NUM_COLUMNS } from '../model/listItemLayouts';
import { type CategoryListItem, subCategoryKey } from '../model/listItems';
import { runDeferred } from '../runDeferred';
import { CategoryListCell, type CellHandlers } from './CategoryListCell';
import { CategoryProductsList, type CategoryProductsListHandle } from './CategoryProductsList';
import { useLaterIndex } from './useLaterIndex';
import { useListImpressions } from './useListImpressions';

export interface SubCategoryTabsListHandle {
  scrollToSubCategory: (index: number, animated?: boolean) => void;
  setCurrentSubCategoryIndex: (index: number) => void;
}

interface SubCategoryTabsListProps extends Omit<CategoryListModel, 'categoriesMap'>, CellHandlers {
  ref?: Ref<SubCategoryTabsListHandle>;
  initialSubCategoryIndex: number;
  onLoad: () => void;
  onScroll: (top: number) => void;
  /** The current tab has changed; it may have passed into another category. */
  onCategoryChange: (categoryId: string) => void;
  onBeforeSubCategoryTabBarIndexChange?: (index: number, previousIndex: number) => void;
}

/** The sub-category tabs above the product list; each follows the other. */
export const SubCategoryTabsList = memo(function SubCategoryTabsList({
  ref,
  listData,
  subCategoriesTabBarItems,
  subCategoryPositions,
  initialSubCategoryIndex,
  onProductCardPress,
  onWidgetPress,
  onLoad,
  onScroll,
  onCategoryChange,
  onBeforeSubCategoryTabBarIndexChange,
}: SubCategoryTabsListProps) {
  const list = useRef<CategoryProductsListHandle>(null);
  // Fixed at mount: the controller would jump to a new initial index.
  const [initialIndex] = useState(initialSubCategoryIndex);
  const viewabilityPairs = useListImpressions(listData);

  const later = useLaterIndex(subCategoryPositions);

  const scrollToSubCategory = useStableCallback((index: number, animated: boolean = true) => {
    const position = subCategoryPositions[index];
    if (position) list.current?.scrollToIndex({ index: position.listIndex, animated });
  });
  const setCurrentSubCategoryIndex = (index: number) =>
    list.current?.setCurrentSubCategoryIndex(index);
  useImperativeHandle(ref, () => ({ scrollToSubCategory, setCurrentSubCategoryIndex }));

  const onTabPress = useStableCallback((index: number) =>
    later(index, runDeferred, (indexNow) => {
      scrollToSubCategory(indexNow);
      // A list that was still gliding may have moved the tab since the press.
      setCurrentSubCategoryIndex(indexNow);
    }),
  );
  const onChangeIndex = (index: number) => {
    const categoryId = subCategoryPositions[index]?.categoryId;
    if (categoryId) runAfterInteractions(() => onCategoryChange(categoryId));
  };
  const onListLoad = () => {
    // At the very top no scroll positions the list, and only a scroll starts the impressions.
    if (initialIndex === 0) list.current?.recordInteraction();
    onLoad();
  };

  const tabs = subCategoriesTabBarItems.map(({ id, categoryId, title }) => ({
    key: subCategoryKey({ id, categoryId }),
    label: title,
    testID: 'subcategory-tab',
    style: styles.tab,
    onPress: onTabPress,
  }));
  // There may be a hundred tabs. They follow the list while the placeholder still covers both.
  const [areTabsDue, setAreTabsDue] = useState(false);
  useEffect(() => startTransition(() => setAreTabsDue(true)), []);
  const renderItem = (item: CategoryListItem) => (
    <CategoryListCell
      item={item}
      onProductCardPress={onProductCardPress}
      onWidgetPress={onWidgetPress}
    />
  );

  return (
    <TabController
      items={tabs}
      initialIndex={initialIndex}
      onChangeIndex={onChangeIndex}
      onBeforeChangeIndex={onBeforeSubCategoryTabBarIndexChange}
    >
      {tabs.length > 1 && (
        <View style={styles.tabBar}>
          {areTabsDue && (
            <TabController.TabBar
              testID="categories-tab-bar"
              centerSelected
              containerWidth={WINDOW_WIDTH}
              height={TAB_BAR_HEIGHT}
              backgroundColor={Colors.transparent}
              containerStyle={styles.tabs}
              indicatorStyle={styles.indicator}
              innerSpacing={4}
            />
          )}
        </View>
      )}
      <CategoryProductsList
        ref={list}
        data={listData}
        numColumns={NUM_COLUMNS}
        renderItem={renderItem}
        initialSubCategoryIndex={initialIndex}
        subCategoryPositions={subCategoryPositions}
        viewabilityConfigCallbackPairs={viewabilityPairs}
        onLoad={onListLoad}
        onScroll={onScroll}
      />
    </TabController>
  );
});

const TAB_BAR_HEIGHT = vp(44);
const pill = { height: vp(28), borderRadius: 16 };

const styles = StyleSheet.create({
  tabBar: { height: TAB_BAR_HEIGHT },
  tabs: { paddingHorizontal: vp(10) },
  tab: { ...pill, borderWidth: 1, borderColor: Colors.accentSecondary100 },
  indicator: { ...pill, backgroundColor: Colors.accentSecondary100 },
});
