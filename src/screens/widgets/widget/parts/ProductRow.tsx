import { StyleSheet, View } from 'react-native';
import type { CampaignProduct } from '@/api/parsers/products/productRecords';
import { ProductCardItem, type ProductPressHandler } from '@/screens/product';
import { LAYOUTS, ProductCardPlaceholder } from '@/ui';
import { vp } from '@/ui/theme';

interface ProductRowProps {
  product: CampaignProduct;
  isLoading?: boolean;
  onPress: ProductPressHandler;
}

/** One product of a recipe or basket. */
export function ProductRow({ product, isLoading, onPress }: ProductRowProps) {
  return (
    <View style={styles.row}>
      {isLoading ? (
        <ProductCardPlaceholder horizontal />
      ) : (
        <ProductCardItem
          data={product}
          layout={LAYOUTS.HORIZONTAL}
          isRemoveButtonHidden
          onPress={onPress}
          style={styles.card}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', margin: vp(3), marginTop: vp(6) },
  card: { marginTop: 0 },
});
