import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CategorySummary } from '@/api/parsers/products/productRecords';
import { selectGroupedCategories } from '@/catalog/inventorySelectors';
import { useText } from '@/i18n/useText';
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
  onPressCategory?: (categoryId: string, title: string) => void;
  onPressCategoryHeader?: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  preventTrackOnNavigationFocus?: boolean;
}

export function trackCategoryGroupView(group: readonly CategorySummary[]): void {
  for (const { id, title = '' } of group) {
    AnalyticsService.trackCategoryViewed({ 'Category ID': [id], 'Category Name': [title] });
  }
}

/** The current assortment's categories, two to a column. */
export function CategorySwimlaneContainer({
  ref,
  onPressCategory,
  onPressCategoryHeader,
  contentContainerStyle,
  preventTrackOnNavigationFocus,
}: CategorySwimlaneContainerProps) {
  const t = useText();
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
      onExpandPress={onPressCategoryHeader}
      contentContainerStyle={[Styles.paddingStart16, contentContainerStyle]}
      data={groups}
      keyExtractor={(group) => group.map(({ id }) => `-${id}`).join('')}
      renderItem={({ item: group, index }) => (
        <View>
          {group.map(({ id, title = '', imageUrl }) => (
            <Touchable
              key={id}
              testID="categories-swimlane-item"
              disabled={!onPressCategory}
              onPress={() => onPressCategory?.(id, title)}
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
