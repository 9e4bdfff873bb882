import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { CardProduct } from '@/api/parsers/products/productRecords';
import { LAYOUTS } from '@/ui';
import { vp } from '@/ui/theme';
import { AD_LABEL } from '../card/adLabel';
import LocalizedProductCardContainer, {
  type CardLayout,
  type ProductPressHandler,
} from '../card/LocalizedProductCardContainer';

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

const styles = StyleSheet.create({
  listCell: { marginTop: vp(8) },
  gridCell: { marginTop: vp(12), marginHorizontal: vp(3) },
});
