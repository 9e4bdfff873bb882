import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useNavigateToCategory } from '@/navigation/useNavigateToCategory';
import { useRouteParams } from '@/navigation/useRouteParams';
import CategoriesList from './CategoriesList';

/** The category picker. Opening a category brings the tabs to the front, which closes it. */
export default function CategoryListScreen() {
  const { currentCategoryId } = useRouteParams<'CategoryListScreen'>();
  const navigateToCategory = useNavigateToCategory();
  const closeSheet = useCloseSheet();
  return (
    <CategoriesList
      currentCategoryId={currentCategoryId}
      onPress={(categoryId) =>
        navigateToCategory({ categoryId, redirectedFrom: 'CategoryListScreen' })
      }
      onClose={closeSheet}
    />
  );
}
