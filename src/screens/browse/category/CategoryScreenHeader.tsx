import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CategorySummary } from '@/api/parsers/products/productRecords';
import { IS_ANDROID } from '@/platform/constants';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { BackButton, generateTestID } from '@/ui';
import { Styles, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';
import { AssortmentLabelContainer } from '../AssortmentLabelContainer';
import CategoryRow from '../CategoryRow';
import { SearchButton } from '../SearchButton';

const MAX_TITLE_WIDTH = WINDOW_WIDTH - vp(155);
/** Android cuts a longer title with an ellipsis only when its width is fixed. */
const LONG_TITLE_LENGTH = 22;

export interface CategoryScreenHeaderHandle {
  getSelectedCategoryId: () => string;
  setSelectedCategoryId: (categoryId: string) => void;
}

interface CategoryScreenHeaderProps {
  ref?: Ref<CategoryScreenHeaderHandle>;
  initialCategoryId: string;
  fullCatalog: readonly CategorySummary[];
  onBackPress: () => void;
  onExpandCategoriesPress: () => void;
}

/** Holds the selected category itself, so that a change does not render the list again. */
export function CategoryScreenHeader({
  ref,
  initialCategoryId,
  fullCatalog,
  onBackPress,
  onExpandCategoriesPress,
}: CategoryScreenHeaderProps) {
  const [shownId, setShownId] = useState(initialCategoryId);
  // Ahead of `shownId`, so that two reports of one change are not both tracked.
  const selectedId = useRef(initialCategoryId);
  useImperativeHandle(ref, () => ({
    getSelectedCategoryId: () => selectedId.current,
    setSelectedCategoryId: (categoryId) => {
      selectedId.current = categoryId;
      runAfterInteractions(() => setShownId(selectedId.current));
    },
  }));

  const listed = fullCatalog.find(({ id }) => id === shownId);
  // One that a refresh takes away stays until the screen has moved to another.
  const [category, setCategory] = useState(listed);
  if (listed && listed !== category) setCategory(listed);
  const hasFixedWidth = IS_ANDROID && Number(category?.title?.length) > LONG_TITLE_LENGTH;

  return (
    <>
      <View style={styles.row}>
        <BackButton onPress={onBackPress} />
        {category && (
          <View {...generateTestID('category-dropdown')}>
            <CategoryRow
              categoryId={category.id}
              title={category.title ?? ''}
              imageUrl={category.imageUrl}
              iconName="chevron-down-small"
              textStyle={[styles.title, hasFixedWidth && styles.longTitle]}
              onPress={onExpandCategoriesPress}
            />
          </View>
        )}
        <SearchButton />
      </View>
      <AssortmentLabelContainer />
    </>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowBetweenCenterItems, height: vp(41), paddingHorizontal: vp(16) },
  title: { ...Typography.h1, maxWidth: MAX_TITLE_WIDTH },
  longTitle: { width: MAX_TITLE_WIDTH },
});
