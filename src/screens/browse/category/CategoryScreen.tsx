import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { selectCategories } from '@/catalog/productsSelectors';
import { useRouteParams } from '@/navigation/useRouteParams';
import { IS_ANDROID } from '@/platform/constants';
import { useNavigateToWidget } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { AfterInteractions, Screen } from '@/ui';
import { CategoryScreenHeader } from './CategoryScreenHeader';
import { SubCategoryTabsList } from './list/SubCategoryTabsList';
import { runDeferred } from './runDeferred';
import { ScreenPlaceholder } from './ScreenPlaceholder';
import { useAtRest } from './useAtRest';
import { useCategoryListModel } from './useCategoryListModel';
import { useCategoryScreenNavigation } from './useCategoryScreenNavigation';
import { useCategorySelection } from './useCategorySelection';

/** How long the placeholder stays after the list has loaded. */
const SETTLE_MS = 100;

interface CategoryScreenProps {
  /** Lists only the route's category, instead of the whole assortment. */
  disableInfinityScrollOnCategoryScreen: boolean;
}

export function CategoryScreenWrapper() {
  const { categoryId } = useRouteParams<'CategoryScreen'>();
  const isSingleCategory = useFeatureFlag('disableInfinityScrollOnCategoryScreen') && IS_ANDROID;
  return (
    <CategoryScreen
      key={isSingleCategory ? categoryId : undefined}
      disableInfinityScrollOnCategoryScreen={isSingleCategory}
    />
  );
}

function CategoryScreen(props: CategoryScreenProps) {
  const { top } = useSafeAreaInsets();
  const [isLoaded, setIsLoaded] = useState(false);
  const waysOut = useCategoryScreenNavigation();
  // To lay out the whole assortment takes time, and the screen can begin to open without it.
  const isContentDue = useDeferredValue(true, false);
  return (
    <Screen testID="category-screen" style={{ paddingTop: top }}>
      {!isLoaded && <ScreenPlaceholder />}
      {isContentDue && (
        <CategoryContent
          {...props}
          {...waysOut}
          onLoad={() => setTimeout(() => setIsLoaded(true), SETTLE_MS)}
        />
      )}
    </Screen>
  );
}

interface CategoryContentProps
  extends CategoryScreenProps, ReturnType<typeof useCategoryScreenNavigation> {
  onLoad: () => void;
}

function CategoryContent({
  disableInfinityScrollOnCategoryScreen: isSingleCategory,
  onBackPress,
  onProductCardPress,
  onLoad,
}: CategoryContentProps) {
  const navigation = useNavigation();
  const params = useRouteParams<'CategoryScreen'>();
  const lastScrollAt = useRef(0);
  // The list's products wait too.
  const categories = useAtRest(useAppSelector(selectCategories), lastScrollAt);
  const model = useCategoryListModel(
    lastScrollAt,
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
      {model.listData.length > 0 && (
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
            onLoad();
          }}
          onScroll={() => {
            lastScrollAt.current = Date.now();
          }}
          onCategoryChange={onCategoryChange}
        />
      )}
    </AfterInteractions>
  );
}
