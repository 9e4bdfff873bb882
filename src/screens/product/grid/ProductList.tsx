import { FlatList, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { CardProduct, InventoryProduct } from '@/api/parsers/products/productRecords';
import { HEIGHT_SMALL, LAYOUTS } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { AD_LABEL } from '../card/adLabel';
import LocalizedProductCardContainer, {
  type CardLayout,
  type ProductPressHandler,
} from '../card/LocalizedProductCardContainer';

const COLUMNS = 3;
const ROW_GAP = vp(12);
const ROW_HEIGHT = HEIGHT_SMALL + ROW_GAP;

interface ProductCardItemProps {
  data: CardProduct;
  layout?: CardLayout;
  isRemoveButtonHidden?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: ProductPressHandler;
  containerType?: string;
  campaignId?: string;
  campaignType?: string;
}

/** One cell of a product grid or list. */
export function ProductCardItem({ data, layout, style, ...card }: ProductCardItemProps) {
  const isSponsored = Number.isInteger(data.locationAttributes?.topSortRank);
  return (
    <LocalizedProductCardContainer
      {...card}
      layout={layout}
      productData={data}
      locationAttributes={data.locationAttributes}
      tag={isSponsored ? AD_LABEL : undefined}
      style={[layout === LAYOUTS.HORIZONTAL ? styles.listCell : styles.gridCell, style]}
    />
  );
}

interface ProductListProps {
  data?: readonly InventoryProduct[];
  onPress?: ProductPressHandler;
}

/** A grid at its full height, for use inside a list that scrolls. */
export function ProductList({ data = [], onPress }: ProductListProps) {
  return (
    <FlatList
      data={data}
      numColumns={COLUMNS}
      scrollEnabled={false}
      style={[Styles.grow0, { height: Math.ceil(data.length / COLUMNS) * ROW_HEIGHT }]}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <ProductCardItem data={item} onPress={onPress} />}
      getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
      windowSize={11}
      maxToRenderPerBatch={20}
      updateCellsBatchingPeriod={25}
    />
  );
}

const styles = StyleSheet.create({
  listCell: { marginTop: vp(8) },
  gridCell: { marginTop: ROW_GAP, marginHorizontal: vp(3) },
});
