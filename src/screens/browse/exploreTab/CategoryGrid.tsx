import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { FlatList, SectionList, StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CategorySummary } from '@/api/parsers/products/productRecords';
import { useText } from '@/i18n/useText';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { useImpressions } from '@/screens/product';
import { generateTestID } from '@/ui';
import { Typography, WINDOW_WIDTH, vp } from '@/ui/theme';
import { categoryAttributes } from '../categoryAttributes';
import { type GridEntry, addFillers, isFiller } from './addFillers';
import { CategoryRoundCardWrapper } from './CategoryRoundCardWrapper';
import { ExploreScreenHeader } from './ExploreScreenHeader';

interface CategoryGridProps {
  spotlights: readonly CategorySummary[];
  catalog: readonly CategorySummary[];
  numColumns: number;
  onPress: (categoryId: string, title: string) => void;
}

export function CategoryGrid({ spotlights, catalog, numColumns, onPress }: CategoryGridProps) {
  const t = useText();
  const list = useRef<SectionList<GridEntry[]>>(null);
  useScrollToTop(list);

  const title = t('All Categories');
  // A section's only item is its whole grid.
  const sections = [
    {
      key: 'spotlights',
      title: t('Spotlight'),
      data: [addFillers(spotlights, numColumns)],
    },
    { key: 'catalog', title, data: [addFillers(catalog, numColumns)] },
  ];

  return (
    <>
      <ExploreScreenHeader title={title} />
      <SectionList
        {...generateTestID('categories-container')}
        ref={list}
        sections={sections}
        renderSectionHeader={({ section }) => (
          <View style={styles.heading}>
            <Text role="heading" style={Typography.h1}>
              {section.title}
            </Text>
          </View>
        )}
        renderItem={({ item }) => (
          <SectionCards entries={item} numColumns={numColumns} onPress={onPress} />
        )}
        stickySectionHeadersEnabled={false}
        removeClippedSubviews
        showsVerticalScrollIndicator={false}
        contentContainerStyle={ScreenStyles.tabBarBottomScreenPadding}
      />
    </>
  );
}

interface SectionCardsProps extends Pick<CategoryGridProps, 'numColumns' | 'onPress'> {
  entries: GridEntry[];
}

function trackViewed(entry: GridEntry): void {
  if (isFiller(entry)) return;
  AnalyticsService.trackCategoryViewed(categoryAttributes(entry.id, entry.title));
}

function SectionCards({ entries, numColumns, onPress }: SectionCardsProps) {
  const { listRef, viewabilityConfig, onViewableItemsChanged } = useImpressions<
    GridEntry,
    FlatList<GridEntry>
  >({ onItemViewed: trackViewed });
  return (
    <FlatList
      ref={listRef}
      data={entries}
      numColumns={numColumns}
      scrollEnabled={false}
      columnWrapperStyle={styles.row}
      keyExtractor={({ id }, index) => `${id}_${index}`}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
      renderItem={({ item, index }) => (
        <CategoryRoundCardWrapper
          testID={`category-round-card-wrapper-${index}`}
          categoryData={item}
          onPress={onPress}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  heading: {
    width: WINDOW_WIDTH,
    height: vp(50),
    justifyContent: 'center',
    paddingHorizontal: vp(22),
  },
  row: { justifyContent: 'space-between', paddingHorizontal: vp(22) },
});
