import { useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { vp } from '@/ui/theme';
import LocalizedProductCardContainer, {
  type CardLayout,
  type ProductPressHandler,
} from '../card/LocalizedProductCardContainer';

export const CARD_GAP = vp(12);

interface ProductsSwimLaneItemProps {
  product: InventoryProduct;
  layout?: CardLayout;
  adProductLabel?: string;
  containerType?: string;
  campaignId?: string;
  campaignType?: string;
  productCardTestIDSuffix?: string;
  onPress: ProductPressHandler;
}

export function ProductsSwimLaneItem({
  product: { locationAttributes, ...product },
  adProductLabel,
  containerType,
  ...card
}: ProductsSwimLaneItemProps) {
  const { name: sourceScreen } = useRoute();
  return (
    <LocalizedProductCardContainer
      {...card}
      productData={product}
      // A recipe's product has a count, which a lane does not show.
      count={0}
      locationAttributes={{ ...locationAttributes, sourceScreen }}
      containerType={containerType || WidgetTypes.SINGLE_PRODUCT_SWIMLANE}
      tag={locationAttributes?.topSortRank ? adProductLabel : undefined}
      isRemoveButtonHidden
      style={styles.card}
    />
  );
}

const styles = StyleSheet.create({ card: { marginRight: CARD_GAP } });
