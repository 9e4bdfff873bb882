import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';
import {
  selectIsLoadedSponsoredProductsByCategoryId,
  selectSponsoredProductsByCategoryId,
} from '@/catalog/sponsored/sponsoredProductsSelectors';
import { useAppSelector } from '@/state/access';
import { HEIGHT_SMALL, PLACEHOLDERS, ProductCardPlaceholder, SMALL_SIZE } from '@/ui';
import { vp } from '@/ui/theme';
import { AD_LABEL } from '../card/adLabel';
import LocalizedProductCardContainer, {
  type ProductPressHandler,
} from '../card/LocalizedProductCardContainer';
import { WHOLE_SCREEN, useKeptPlaces } from '../lanes/useKeptPlaces';

interface SponsoredProductsProps {
  categoryId: string;
  /** The category's products; an empty category has no sponsored row. */
  skus?: readonly string[];
  onProductCardPress?: ProductPressHandler;
  style?: StyleProp<ViewStyle>;
}

/** The row of a category's ads. Its owner requests them; until then it shows skeletons. */
export function SponsoredProducts({
  categoryId,
  skus,
  onProductCardPress,
  style,
}: SponsoredProductsProps) {
  const latest = useAppSelector(
    (state) => selectSponsoredProductsByCategoryId(state, categoryId),
    shallowEqual,
  );
  const products = useKeptPlaces(latest, WHOLE_SCREEN).slice(0, PLACEHOLDERS.length);
  const isLoaded = useAppSelector((state) =>
    selectIsLoadedSponsoredProductsByCategoryId(state, categoryId),
  );
  if (!skus?.length || (isLoaded && products.length === 0)) return null;

  return (
    <View style={styles.block}>
      <View style={[styles.row, style]}>
        {products.length === 0 && <ProductCardPlaceholders />}
        {products.map((product) => (
          <LocalizedProductCardContainer
            key={`${product.sku}_sponsored`}
            productData={product}
            locationAttributes={product.locationAttributes}
            tag={AD_LABEL}
            onPress={onProductCardPress}
          />
        ))}
        {/* Fills the third column, so that two ads leave no hole between them. */}
        {products.length === 2 && <View style={SMALL_SIZE} />}
      </View>
    </View>
  );
}

interface ProductCardPlaceholdersProps {
  style?: StyleProp<ViewStyle>;
  /** The style of each skeleton. */
  productCartContainerStyle?: StyleProp<ViewStyle>;
}

/** One grid row of card skeletons. */
export function ProductCardPlaceholders({
  style,
  productCartContainerStyle,
}: ProductCardPlaceholdersProps) {
  return (
    <View style={[styles.placeholders, style]}>
      {PLACEHOLDERS.map((_, index) => (
        <ProductCardPlaceholder key={index} style={productCartContainerStyle} />
      ))}
    </View>
  );
}

const spread = { flexDirection: 'row', justifyContent: 'space-between' } as const;

const styles = StyleSheet.create({
  block: { width: '100%', height: HEIGHT_SMALL },
  row: { ...spread, alignItems: 'center', height: HEIGHT_SMALL, paddingHorizontal: vp(5) },
  placeholders: { ...spread, width: '100%', marginTop: vp(10) },
});
