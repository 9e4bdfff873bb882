import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { RootStackParamList } from '@/navigation/routes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useNavigateToCategory } from '@/navigation/useNavigateToCategory';
import CategoriesList from './picker/CategoriesList';

type CategoryListScreenProps = NativeStackScreenProps<RootStackParamList, 'CategoryListScreen'>;

/** The category picker. Opening a category brings the tabs to the front, which closes it. */
export default function CategoryListScreen({ route }: CategoryListScreenProps) {
  const navigateToCategory = useNavigateToCategory();
  const closeSheet = useCloseSheet();
  return (
    <CategoriesList
      currentCategoryId={route.params?.currentCategoryId}
      onPress={(categoryId) => navigateToCategory({ categoryId, redirectedFrom: route.name })}
      onClose={closeSheet}
    />
  );
}
