import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useStableCallback } from '@/lib/useStableCallback';
import type { CategoryScreenParams } from '@/navigation/routes';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { categoryAttributes } from '../categoryAttributes';
import type { CategoryScreenHeaderHandle } from './CategoryScreenHeader';
import type { SubCategoryTabsListHandle } from './list/SubCategoryTabsList';
import type { CategoryListModel } from './model/calculateListData';
import { runDeferred } from './runDeferred';

/** Moves header, tabs and list to the category in the route's params, and tracks what is shown. */
export function useCategorySelection(
  params: CategoryScreenParams,
  { categoriesMap, subCategoryPositions }: CategoryListModel,
) {
  const headerRef = useRef<CategoryScreenHeaderHandle>(null);
  const listRef = useRef<SubCategoryTabsListHandle>(null);
  const handledParams = useRef(params);

  const getSelectedCategoryId = useStableCallback(
    () => headerRef.current?.getSelectedCategoryId() ?? params.categoryId,
  );
  const findTab = (id: string) =>
    subCategoryPositions.findIndex(({ categoryId }) => categoryId === id);
  const findFirstTab = useStableCallback(findTab);

  const trackViewed = useStableCallback((id: string) => {
    AnalyticsService.trackCategoryScreenViewed({
      ...categoryAttributes(id, categoriesMap[id]?.name),
      'Number of products OOS': [categoriesMap[id]?.oosProductsCount ?? 0],
    });
  });

  const onCategoryChange = useStableCallback((id: string) => {
    if (getSelectedCategoryId() === id) return;
    headerRef.current?.setSelectedCategoryId(id);
    runAfterInteractions(() => trackViewed(id));
  });

  const selectCategory = useStableCallback((id: string) => {
    if (findFirstTab(id) >= 0) {
      AnalyticsService.trackCategoryClicked(categoryAttributes(id, categoriesMap[id]?.name));
    }
    onCategoryChange(id);
    runAfterInteractions(() =>
      requestAnimationFrame(() => {
        listRef.current?.setCurrentSubCategoryIndex(findFirstTab(id));
        runDeferred(() => listRef.current?.scrollToSubCategory(findFirstTab(id), false));
      }),
    );
  });

  // Not `useFocusEffect`, which would run for new params before it runs for the focus they come with.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const id = getSelectedCategoryId();
    runAfterInteractions(() => trackViewed(id));
  }, [isFocused, getSelectedCategoryId, trackViewed]);

  useEffect(() => {
    const handled = handledParams.current;
    if (!isFocused || handled === params) return;
    handledParams.current = params;
    // The same id in new params counts too if the customer has scrolled on to another category.
    const { categoryId } = params;
    if (categoryId !== handled.categoryId || categoryId !== getSelectedCategoryId()) {
      selectCategory(categoryId);
    }
  }, [isFocused, params, getSelectedCategoryId, selectCategory]);

  // Not `findFirstTab`, which in a render still knows the tabs of the last one.
  const initialSubCategoryIndex = Math.max(0, findTab(params.categoryId));
  return { headerRef, listRef, initialSubCategoryIndex, getSelectedCategoryId, onCategoryChange };
}
