import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { selectCategories } from '@/catalog/productsSelectors';
import { useRouteParams } from '@/navigation/useRouteParams';
import { WaitForCatalogue } from '@/screens/product';
import { useNavigateToWidget } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { AfterInteractions } from '@/ui';
import { CategoryScreenHeader } from './CategoryScreenHeader';
import { SubCategoryTabsList } from './list/SubCategoryTabsList';
import { runDeferred } from './runDeferred';
import { useAtRest } from './useAtRest';
import { useCategoryListModel } from './useCategoryListModel';
import type { useCategoryScreenNavigation } from './useCategoryScreenNavigation';
import { useCategorySelection } from './useCategorySelection';

interface CategoryContentProps extends ReturnType<typeof useCategoryScreenNavigation> {
  /** Lists only the route's category, instead of the whole assortment. */
  isSingleCategory: boolean;
  onLoad: () => void;
}

/** The header, the tabs and the products, once the screen has opened. */
export function CategoryContent({
  isSingleCategory,
  onBackPress,
  onProductCardPress,
  onLoad,
}: CategoryContentProps) {
  const navigation = useNavigation();
  const params = useRouteParams<'CategoryScreen'>();
  const lastScrollAt = useRef(0);
  const scrollTop = useRef(0);
  const isOpen = useRef(false);
  // The list's products wait too.
  const categories = useAtRest(useAppSelector(selectCategories), lastScrollAt);
  const model = useCategoryListModel(
    lastScrollAt,
    scrollTop,
    () => !isOpen.current,
    isSingleCategory ? params.categoryId : undefined,
  );
  const { headerRef, listRef, initialSubCategoryIndex, getSelectedCategoryId, onCategoryChange } =
    useCategorySelection(params, model);
  const navigateToWidget = useNavigateToWidget();

  // A link may name a category that this assortment lacks. One that a refresh takes away matters
  // only while it is shown.
  useEffect(() => {
    const [first] = categories;
    const isListed = (categoryId: string) => categories.some(({ id }) => id === categoryId);
    if (!first || isListed(params.categoryId)) return;
    return runDeferred(() => {
      if (!isListed(getSelectedCategoryId())) navigation.setParams({ categoryId: first.id });
    });
  }, [categories, params.categoryId, navigation, getSelectedCategoryId]);

  const openPicker = () =>
    navigation.navigate('CategoryListScreen', { currentCategoryId: getSelectedCategoryId() });

  return (
    <AfterInteractions>
      <CategoryScreenHeader
        ref={headerRef}
        initialCategoryId={params.categoryId}
        fullCatalog={categories}
        onBackPress={onBackPress}
        onExpandCategoriesPress={openPicker}
      />
      {/* Banners can be there before any product; the list would then open at the first category. */}
      {model.subCategoryPositions.length === 0 ? (
        <WaitForCatalogue />
      ) : (
        <SubCategoryTabsList
          ref={listRef}
          listData={model.listData}
          subCategoriesTabBarItems={model.subCategoriesTabBarItems}
          subCategoryPositions={model.subCategoryPositions}
          initialSubCategoryIndex={initialSubCategoryIndex}
          onProductCardPress={onProductCardPress}
          onWidgetPress={navigateToWidget}
          onLoad={() => {
            listRef.current?.scrollToSubCategory(initialSubCategoryIndex, false);
            isOpen.current = true;
            onLoad();
          }}
          onScroll={(top) => {
            lastScrollAt.current = Date.now();
            scrollTop.current = top;
          }}
          onCategoryChange={onCategoryChange}
        />
      )}
    </AfterInteractions>
  );
}
