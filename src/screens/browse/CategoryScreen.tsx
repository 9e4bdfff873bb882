import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { selectCategories } from '@/catalog/productsSelectors';
import type { ExploreStackParamList } from '@/navigation/routes';
import { IS_ANDROID } from '@/platform/constants';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { useNavigateToWidget } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { AfterInteractions, Screen } from '@/ui';
import { CategoryScreenHeader } from './category/CategoryScreenHeader';
import { SubCategoryTabsList } from './category/list/SubCategoryTabsList';
import { runDeferred } from './category/runDeferred';
import { ScreenPlaceholder } from './category/ScreenPlaceholder';
import { useCategoryListModel } from './category/useCategoryListModel';
import { useCategoryScreenNavigation } from './category/useCategoryScreenNavigation';
import { useCategorySelection } from './category/useCategorySelection';
import { useOpenSearch } from './useOpenSearch';

/** How long the placeholder stays after the list has been positioned. */
const SETTLE_MS = 100;

type RouteProps = NativeStackScreenProps<ExploreStackParamList, 'CategoryScreen'>;

interface CategoryScreenProps extends RouteProps {
  /** Lists only the route's category, instead of the whole assortment. */
  disableInfinityScrollOnCategoryScreen: boolean;
}

export function CategoryScreenWrapper(props: RouteProps) {
  const isSingleCategory = useFeatureFlag('disableInfinityScrollOnCategoryScreen') && IS_ANDROID;
  return (
    <CategoryScreen
      key={isSingleCategory ? props.route.params.categoryId : undefined}
      {...props}
      disableInfinityScrollOnCategoryScreen={isSingleCategory}
    />
  );
}

function CategoryScreen({
  route: { params },
  navigation,
  disableInfinityScrollOnCategoryScreen: isSingleCategory,
}: CategoryScreenProps) {
  const { top } = useSafeAreaInsets();
  const rootNavigation = useNavigation();
  const [isLoaded, setIsLoaded] = useState(false);
  const categories = useAppSelector(selectCategories);
  const model = useCategoryListModel(isSingleCategory ? params.categoryId : undefined);
  const { headerRef, listRef, initialSubCategoryIndex, getSelectedCategoryId, onCategoryChange } =
    useCategorySelection(params, model);
  const { onBackPress, onProductCardPress } = useCategoryScreenNavigation();
  const navigateToWidget = useNavigateToWidget();
  const openSearch = useOpenSearch();

  // A link may name a category that this assortment lacks.
  useEffect(() => {
    const [first] = categories;
    if (!first || categories.some(({ id }) => id === params.categoryId)) return;
    return runDeferred(() => navigation.setParams({ categoryId: first.id }));
  }, [categories, params.categoryId, navigation]);

  const onLoad = () => {
    listRef.current?.scrollToSubCategory(initialSubCategoryIndex, false);
    runAfterInteractions(() => setTimeout(() => setIsLoaded(true), SETTLE_MS));
  };
  const openPicker = () =>
    rootNavigation.navigate('CategoryListScreen', { currentCategoryId: getSelectedCategoryId() });

  return (
    <Screen testID="category-screen" style={{ paddingTop: top }}>
      {!isLoaded && <ScreenPlaceholder />}
      <AfterInteractions>
        <CategoryScreenHeader
          ref={headerRef}
          initialCategoryId={params.categoryId}
          fullCatalog={categories}
          onBackPress={onBackPress}
          onExpandCategoriesPress={openPicker}
          onSearchPress={openSearch}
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
            onLoad={onLoad}
            onCategoryChange={onCategoryChange}
          />
        )}
      </AfterInteractions>
    </Screen>
  );
}
