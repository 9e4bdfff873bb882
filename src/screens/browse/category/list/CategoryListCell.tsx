import { StyleSheet, View } from 'react-native';
import {
  LocalizedProductCardContainer,
  type ProductPressHandler,
  SponsoredProducts,
} from '@/screens/product';
import type { WidgetPressHandler } from '@/screens/widgets';
import { LAYOUTS, SectionHeader } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import {
  DIVIDER_HEIGHT,
  PRODUCT_CARD_HEIGHT,
  SUBCATEGORY_HEADER_HEIGHT,
} from '../model/listItemLayouts';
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

export function CategoryListCell(props: CategoryListCellProps) {
  return (
    <View style={Styles.alignCenter}>
      <CellContent {...props} />
      <ProductDivider />
    </View>
  );
}

const ProductDivider = () => <View style={styles.divider} />;

function CellContent({ item, onProductCardPress, onWidgetPress }: CategoryListCellProps) {
  if (isItem(item, 'productCard')) {
    return (
      <View style={styles.card}>
        <LocalizedProductCardContainer
          layout={LAYOUTS.SMALL}
          productData={item}
          locationAttributes={item.locationAttributes}
          onPress={onProductCardPress}
        />
      </View>
    );
  }
  if (isItem(item, 'subCategoryHeader')) {
    return <SectionHeader id={item.id} title={item.title} style={styles.header} />;
  }
  if (isItem(item, 'categoryBanner')) return <CategoryBanner title={item.title} />;
  if (isItem(item, 'sponsoredProductCards')) {
    return (
      <SponsoredProducts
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
  return <View style={styles.card} />;
}

const styles = StyleSheet.create({
  divider: { height: DIVIDER_HEIGHT },
  card: { width: vp(109), height: PRODUCT_CARD_HEIGHT },
  header: { height: SUBCATEGORY_HEADER_HEIGHT, paddingTop: vp(14), paddingBottom: 0 },
});
