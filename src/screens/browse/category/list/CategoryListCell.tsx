import { StyleSheet } from 'react-native';
import {
  LocalizedProductCardContainer,
  type ProductPressHandler,
  SponsoredProducts,
} from '@/screens/product';
import type { WidgetPressHandler } from '@/screens/widgets';
import { SectionHeader } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { SUBCATEGORY_HEADER_HEIGHT } from '../model/listItemLayouts';
import { type CategoryListItem, isItem } from '../model/listItems';
import { CategoryBanner } from './CategoryBanner';
import { SmallBannerWidgetWrapper } from './SmallBannerWidgetWrapper';

export interface CellHandlers {
  onProductCardPress: ProductPressHandler;
  onWidgetPress: WidgetPressHandler;
}

interface CategoryListCellProps extends CellHandlers {
  item: CategoryListItem;
}

/** What stands at the top of its cell; the list's model includes the gap below. */
export function CategoryListCell({
  item,
  onProductCardPress,
  onWidgetPress,
}: CategoryListCellProps) {
  if (isItem(item, 'productCard')) {
    return (
      <LocalizedProductCardContainer
        productData={item}
        locationAttributes={item.locationAttributes}
        onPress={onProductCardPress}
        style={Styles.alignSelfCenter}
      />
    );
  }
  if (isItem(item, 'subCategoryHeader')) {
    return <SectionHeader id={item.id} title={item.title} style={styles.header} />;
  }
  if (isItem(item, 'categoryBanner')) return <CategoryBanner title={item.title} />;
  if (isItem(item, 'sponsoredProductCards')) {
    return (
      <SponsoredProducts
        // A recycled row must not keep another category's ads.
        key={item.categoryId}
        categoryId={item.categoryId}
        skus={item.categorySkus}
        onProductCardPress={onProductCardPress}
      />
    );
  }
  if (isItem(item, 'smallBannerWidget')) {
    const { categoryId, ref, containers } = item;
    return (
      containers[0] && (
        <SmallBannerWidgetWrapper
          // A recycled lane must not keep the scroll position of another category's.
          key={categoryId}
          ref={ref}
          container={containers[0]}
          onWidgetPress={onWidgetPress}
          preventTrackOnNavigationFocus
        />
      )
    );
  }
  return null;
}

const styles = StyleSheet.create({
  header: { height: SUBCATEGORY_HEADER_HEIGHT, paddingTop: vp(14), paddingBottom: 0 },
});
