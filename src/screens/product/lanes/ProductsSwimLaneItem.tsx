import { useRoute } from '@react-navigation/native';
import { pick } from 'es-toolkit/object';
import { StyleSheet } from 'react-native';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { WidgetTypes } from '@/state/enums/enumerations';
import { vp } from '@/ui/theme';
import LocalizedProductCardContainer, {
  type CardLayout,
  type ProductPressHandler,
} from '../card/LocalizedProductCardContainer';

export const CARD_GAP = vp(12);

/** Without `count`, which a recipe's product has and a lane does not show. */
const CARD_FIELDS = [
  'id',
  'sku',
  'name',
  'amount',
  'imageUrl',
  'compareAtPrice',
  'quantity',
  'maxQuantitySold',
  'size',
  'tags',
  'loyaltyMultiplier',
] as const;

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
  product,
  adProductLabel,
  containerType,
  ...card
}: ProductsSwimLaneItemProps) {
  const { name: sourceScreen } = useRoute();
  return (
    <LocalizedProductCardContainer
      {...card}
      productData={pick(product, CARD_FIELDS)}
      locationAttributes={{ ...product.locationAttributes, sourceScreen }}
      containerType={containerType || WidgetTypes.SINGLE_PRODUCT_SWIMLANE}
      tag={product.locationAttributes?.topSortRank ? adProductLabel : undefined}
      isRemoveButtonHidden
      style={styles.card}
    />
  );
}

const styles = StyleSheet.create({ card: { marginRight: CARD_GAP } });
