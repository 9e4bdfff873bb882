import { useDeferredValue, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { selectIsCatalogueLate } from '@/catalog/productsSelectors';
import { useRouteParams } from '@/navigation/useRouteParams';
import { IS_ANDROID } from '@/platform/constants';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { Screen } from '@/ui';
import { CategoryContent } from './CategoryContent';
import { ScreenPlaceholder } from './ScreenPlaceholder';
import { useCategoryScreenNavigation } from './useCategoryScreenNavigation';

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

function CategoryScreen({ disableInfinityScrollOnCategoryScreen }: CategoryScreenProps) {
  const { top } = useSafeAreaInsets();
  const [isLoaded, setIsLoaded] = useState(false);
  // Not in the content, so that Android's back button leads home before that is there.
  const navigation = useCategoryScreenNavigation();
  // To lay out the whole assortment takes time, and the screen can begin to open without it.
  const isContentDue = useDeferredValue(true, false);
  const isLate = useAppSelector(selectIsCatalogueLate);
  return (
    <Screen testID="category-screen" style={{ paddingTop: top }}>
      {!isLoaded && !isLate && <ScreenPlaceholder />}
      {isContentDue && (
        <CategoryContent
          {...navigation}
          isSingleCategory={disableInfinityScrollOnCategoryScreen}
          onLoad={() => setTimeout(() => setIsLoaded(true), SETTLE_MS)}
        />
      )}
    </Screen>
  );
}
