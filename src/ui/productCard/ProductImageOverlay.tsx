import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Styles, vp } from '../theme';
import type { ProductTags } from './attributeNames';
import { DiscountTag } from './DiscountTag';
import { overlayPlaces } from './overlayPlaces';
import { ProductAttributes } from './ProductAttributes';
import { ProductLoyaltyMultiplierTag, useLoyaltyBonus } from './ProductLoyaltyMultiplierTag';
import { ProductTag, smallTagText } from './ProductTag';

export interface ProductImageOverlayProps {
  bundleId?: string | null;
  bundleIndicationLabel?: string;
  /** Only part of a test identifier. */
  bundleType?: string | number;
  /** The label of a sponsored product. */
  tag?: string;
  discountTag?: string;
  /** Hides the discount tag. */
  discountTagCanceled?: boolean;
  isDiscountTagLarge?: boolean;
  /** The form for the product page. */
  isLarge?: boolean;
  isMaxQuantitySold?: boolean;
  maxQuantityLabel?: string;
  isSoonToExpire?: boolean;
  soonToExpireLabel?: string;
  isOutOfStock?: boolean;
  outOfStockLabel?: string;
  isUnavailable?: boolean;
  unavailableLabel?: string;
  /** See `isProductCold`. */
  willShowProductAttributes?: boolean;
  productAttributes?: ProductTags;
  loyaltyMultiplier?: number | null;
}

/** The tags over a product's image. Touches pass through to the image. */
export const ProductImageOverlay = memo(function ProductImageOverlay(
  props: ProductImageOverlayProps,
) {
  const { ad, ...others } = overlayPlaces(props);
  const bonus = useLoyaltyBonus(props.loyaltyMultiplier);
  const places = [props.tag && ad, ...Object.values(others)];
  const hasTopTags = places.includes('top') || props.bundleId || props.discountTag;
  const hasBottomTags =
    places.includes('bottom') || props.isOutOfStock || props.isUnavailable || bonus;
  // Most products have no tag, and the empty rows would be a third of a card's views.
  if (!hasTopTags && !hasBottomTags) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.overlay]}>
      {hasTopTags ? <TopTags {...props} /> : null}
      {hasBottomTags ? <BottomTags {...props} /> : null}
    </View>
  );
});

function TopTags(props: ProductImageOverlayProps) {
  const { bundleId, bundleIndicationLabel, bundleType = '', discountTag, isLarge } = props;
  const places = overlayPlaces(props);
  const bundleTestID = `bundle-indication-label-${bundleType}-${discountTag ? 'discounted' : 'undiscounted'}`;
  return (
    <View style={styles.topRow}>
      <View style={styles.topLeft}>
        {bundleId && bundleIndicationLabel ? (
          <ProductTag type="bundle">
            <Text testID={bundleTestID} numberOfLines={1} adjustsFontSizeToFit style={smallTagText}>
              {bundleIndicationLabel}
            </Text>
          </ProductTag>
        ) : null}
        {places.ad === 'top' && <ProductTag type="ad" tagLabel={props.tag} />}
        {places.maxQuantity === 'top' && (
          <ProductTag
            type="maxQuantity"
            tagLabel={props.maxQuantityLabel}
            isLarge={isLarge}
            style={[Styles.alignSelfCenter, Boolean(discountTag) && !isLarge && styles.narrowTag]}
          />
        )}
        {places.soonToExpire === 'top' && (
          <ProductTag
            type="soonToExpire"
            tagLabel={props.soonToExpireLabel}
            isLarge={isLarge}
            style={[Styles.alignSelfCenter, !isLarge && styles.narrowTag]}
          />
        )}
      </View>
      {!props.discountTagCanceled && (
        <DiscountTag isLarge={props.isDiscountTagLarge || isLarge} style={styles.discount}>
          {discountTag}
        </DiscountTag>
      )}
    </View>
  );
}

function BottomTags(props: ProductImageOverlayProps) {
  const { tag, isLarge, isUnavailable } = props;
  const places = overlayPlaces(props);
  const hasOwnCorner =
    !props.willShowProductAttributes && (isLarge || places.soonToExpire !== 'bottom');
  return (
    <View style={styles.bottomGroup}>
      {places.maxQuantity === 'bottom' && (
        <ProductTag
          type="maxQuantity"
          tagLabel={props.maxQuantityLabel}
          isLarge={isLarge}
          style={!isLarge && Styles.alignSelfCenter}
        />
      )}
      {props.isOutOfStock && !isUnavailable && (
        <ProductTag type="outOfStock" tagLabel={props.outOfStockLabel} isLarge={isLarge} />
      )}
      {isUnavailable && (
        <ProductTag type="unavailable" tagLabel={props.unavailableLabel} isLarge={isLarge} />
      )}
      <View style={styles.bottomRow}>
        {places.ad === 'bottom' && <ProductTag type="ad" tagLabel={tag} style={styles.bottomAd} />}
        <View style={styles.bottomRight}>
          {places.soonToExpire === 'bottom' && (
            <ProductTag
              type="soonToExpire"
              tagLabel={props.soonToExpireLabel}
              isLarge={isLarge}
              style={!tag && Styles.alignSelfCenter}
            />
          )}
          <ProductLoyaltyMultiplierTag
            multiplier={props.loyaltyMultiplier}
            isLarge={isLarge}
            style={hasOwnCorner ? styles.floatingMultiplier : styles.multiplier}
          />
          {places.attributes === 'bottom' && (
            <ProductTag style={styles.attributesPill}>
              <ProductAttributes attributes={props.productAttributes} isFeaturedTag isSmall />
            </ProductTag>
          )}
        </View>
      </View>
    </View>
  );
}

const GAP = vp(2);

const styles = StyleSheet.create({
  overlay: { padding: vp(5), pointerEvents: 'none' },
  topRow: { flexDirection: 'row', alignItems: 'flex-start', gap: GAP },
  topLeft: { flexShrink: 1, alignItems: 'flex-start', gap: GAP },
  narrowTag: { maxWidth: vp(70) },
  // In the row's flow, so that a long tag at the left wraps or shrinks instead of running under it.
  discount: { position: 'relative', top: 0, right: 0, marginLeft: 'auto' },
  bottomGroup: { marginTop: 'auto', alignItems: 'flex-start', gap: GAP },
  bottomRow: { flexDirection: 'row', alignSelf: 'stretch', alignItems: 'flex-end' },
  bottomAd: { marginRight: GAP },
  bottomRight: { flex: 1, alignItems: 'flex-end', justifyContent: 'flex-end' },
  multiplier: { marginVertical: GAP / 2 },
  floatingMultiplier: { position: 'absolute', right: 0, bottom: 0 },
  attributesPill: {
    height: vp(16),
    justifyContent: 'center',
    paddingHorizontal: vp(3),
    paddingVertical: 0,
  },
});
