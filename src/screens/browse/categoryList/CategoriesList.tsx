import { StyleSheet } from 'react-native';
import Animated, { FadeInLeft } from 'react-native-reanimated';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CategorySummary } from '@/api/parsers/products/productRecords';
import { selectCategories } from '@/catalog/productsSelectors';
import { useText } from '@/i18n/useText';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { IS_IOS } from '@/platform/constants';
import { useImpressions } from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { FlatListModalWrapper } from '@/ui';
import { Colors, FontFamilies, vp } from '@/ui/theme';
import { categoryAttributes } from '../categoryAttributes';
import CategoryRow from '../CategoryRow';

const ROW_HEIGHT = vp(46);
const ENTRANCE_MS = 200;
const STAGGER_MS = 30;

interface CategoriesListProps {
  currentCategoryId?: string;
  onPress: (categoryId: string) => void;
  onClose: () => void;
}

const trackViewed = ({ id, title }: CategorySummary) =>
  AnalyticsService.trackCategoryViewed(categoryAttributes(id, title));

export default function CategoriesList({
  currentCategoryId,
  onPress,
  onClose,
}: CategoriesListProps) {
  const t = useText();
  const categories = useAppSelector(selectCategories);
  const { viewabilityConfig, onViewableItemsChanged } = useImpressions({
    onItemViewed: trackViewed,
    viewabilityConfig: { waitForInteraction: false },
  });
  return (
    <FlatListModalWrapper
      fullScreen
      headerTitle={t('Categories')}
      headerAnimThreshold={0}
      onClose={onClose}
      data={categories}
      contentHeight={ROW_HEIGHT}
      bottomPadding={ScreenStyles.tabBarBottomScreenPadding.paddingBottom}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
      renderItem={({ item, index }) => (
        <CategoryListRow
          category={item}
          index={index}
          selected={item.id === currentCategoryId}
          onPress={onPress}
        />
      )}
    />
  );
}

interface CategoryListRowProps extends Pick<CategoriesListProps, 'onPress'> {
  category: CategorySummary;
  index: number;
  selected: boolean;
}

function CategoryListRow({ category, index, selected, onPress }: CategoryListRowProps) {
  const entering = IS_IOS
    ? FadeInLeft.duration(ENTRANCE_MS).delay(ENTRANCE_MS + STAGGER_MS * index)
    : undefined;
  return (
    <Animated.View entering={entering}>
      <CategoryRow
        categoryId={category.id}
        title={category.title ?? ''}
        imageUrl={category.imageUrl}
        isChosen={selected}
        onPress={onPress}
        style={[styles.row, selected && styles.selectedRow]}
        textStyle={selected && styles.selectedTitle}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { gap: vp(12), height: ROW_HEIGHT, paddingHorizontal: vp(8), borderRadius: vp(12) },
  selectedRow: { backgroundColor: Colors.supportPrimary100 },
  selectedTitle: IS_IOS ? { fontFamily: FontFamilies.INTER_BOLD } : { opacity: 0.8 },
});
