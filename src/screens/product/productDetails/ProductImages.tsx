import { StyleSheet, View } from 'react-native';
import type { CardProduct } from '@/api/parsers/products/productRecords';
import { useText } from '@/i18n/useText';
import { MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { ProductImageOverlay, generateTestID } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { stockMessages, useIsSoonToExpire } from '../card/productStock';
import { PAGE_HEIGHT, PdpCarousel } from './carousel/PdpCarousel';

interface ProductImagesProps {
  product: CardProduct;
  imageUrls?: readonly string[];
  isOutOfStock: boolean;
  /** The store does not sell the product, so it will not be back soon. */
  isUnavailable: boolean;
}

/** Where the product's name begins. */
export const IMAGES_HEIGHT = PAGE_HEIGHT + vp(40);

/** The top of the page: the carousel under the product's tags. */
export function ProductImages({
  product,
  imageUrls,
  isOutOfStock,
  isUnavailable,
}: ProductImagesProps) {
  const t = useText();
  const isSoonToExpire = useIsSoonToExpire(product, isOutOfStock);
  return (
    <View {...generateTestID('pdp-product-image')} style={styles.block}>
      <PdpCarousel
        data={imageUrls?.length ? imageUrls : undefined}
        defaultImageUri={product.imageUrl}
        isOutOfStock={isOutOfStock || isUnavailable}
      />
      <View style={styles.tags}>
        <ProductImageOverlay
          isLarge
          loyaltyMultiplier={product.loyaltyMultiplier}
          isSoonToExpire={isSoonToExpire}
          soonToExpireLabel={t(stockMessages.soonToExpire)}
          isOutOfStock={isOutOfStock}
          outOfStockLabel={t(stockMessages.outOfStock)}
          isUnavailable={isUnavailable}
          unavailableLabel={t(stockMessages.unavailable)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    height: IMAGES_HEIGHT,
    paddingTop: vp(33),
    overflow: 'hidden',
    borderTopLeftRadius: MEDIUM_BORDER_RADIUS,
    borderTopRightRadius: MEDIUM_BORDER_RADIUS,
    backgroundColor: Colors.backgroundPrimary1004,
  },
  tags: {
    position: 'absolute',
    top: vp(28),
    bottom: vp(10),
    left: vp(8),
    right: vp(8),
    pointerEvents: 'none',
  },
});
