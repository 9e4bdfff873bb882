import { useRoute } from '@react-navigation/native';
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CategorySummary } from '@/api/parsers/products/productRecords';
import { selectGroupedCategories } from '@/catalog/inventorySelectors';
import { useText } from '@/i18n/useText';
import { useNavigateToCategory } from '@/navigation/useNavigateToCategory';
import { useOpenCategoryGrid } from '@/navigation/useOpenCategoryGrid';
import { useImpressions } from '@/screens/product';
import { useAppSelector } from '@/state/access';
import {
  CATEGORY_MARGIN_RIGHT_SWIMLANE,
  CATEGORY_SWIMLANE_CONTAINER_HEIGHT,
  CATEGORY_WIDTH_SWIMLANE,
  CategoryRoundCard,
  CategorySwimlanePlaceholder,
  Swimlane,
  type SwimlaneHandle,
  Touchable,
  generateTestID,
} from '@/ui';
import { Styles } from '@/ui/theme';

type CategoryLaneHandle = SwimlaneHandle<CategorySummary[]>;

interface CategorySwimlaneContainerProps {
  ref?: Ref<CategoryLaneHandle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  preventTrackOnNavigationFocus?: boolean;
}

const attributesOf = (id: string, title: string) => ({
  'Category ID': [id],
  'Category Name': [title],
});

export function trackCategoryGroupView(group: readonly CategorySummary[]): void {
  for (const { id, title = '' } of group) {
    AnalyticsService.trackCategoryViewed(attributesOf(id, title));
  }
}

/** The current assortment's categories, two to a column. */
export function CategorySwimlaneContainer({
  ref,
  contentContainerStyle,
  preventTrackOnNavigationFocus,
}: CategorySwimlaneContainerProps) {
  const t = useText();
  const { name: redirectedFrom } = useRoute();
  const navigateToCategory = useNavigateToCategory();
  const openCategoryGrid = useOpenCategoryGrid();
  const groups = useAppSelector(selectGroupedCategories);
  const { listRef, viewabilityConfig, onViewableItemsChanged } = useImpressions<
    CategorySummary[],
    CategoryLaneHandle
  >({ onItemViewed: trackCategoryGroupView, preventTrackOnNavigationFocus });

  if (groups.length === 0) return <CategorySwimlanePlaceholder />;
  return (
    <Swimlane
      {...generateTestID('categories-swimlane')}
      ref={ref ?? listRef}
      title={t('Categories')}
      expandText={t('See All')}
      onExpandPress={openCategoryGrid}
      contentContainerStyle={[Styles.paddingStart16, contentContainerStyle]}
      data={groups}
      keyExtractor={(group) => group.map(({ id }) => `-${id}`).join('')}
      renderItem={({ item: group, index }) => (
        <View>
          {group.map(({ id, title = '', imageUrl }) => (
            <Touchable
              key={id}
              testID="categories-swimlane-item"
              onPress={() => {
                AnalyticsService.trackCategoryClicked(attributesOf(id, title));
                navigateToCategory({ categoryId: id, redirectedFrom });
              }}
              style={styles.cell}
            >
              <CategoryRoundCard
                isSwimlaneItem
                title={title}
                imageUri={imageUrl}
                isLastItem={index === groups.length - 1}
              />
            </Touchable>
          ))}
        </View>
      )}
      itemWidth={CATEGORY_WIDTH_SWIMLANE + CATEGORY_MARGIN_RIGHT_SWIMLANE}
      bounces={false}
      initialNumToRender={1}
      maxToRenderPerBatch={3}
      windowSize={3}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
    />
  );
}

const styles = StyleSheet.create({ cell: { height: CATEGORY_SWIMLANE_CONTAINER_HEIGHT } });
