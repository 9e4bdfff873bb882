import { StyleSheet, Text, View } from 'react-native';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { selectQuantityFromBundleRewardsFromSku } from '@/cart/bundles/bundleSelectors';
import { selectCartSkuQuantity } from '@/cart/cartSelectors';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { ProductAttributes, generateTestID, useOfferWords } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import AddToCartButtonContainer from '../card/AddToCartButtonContainer';
import { limitMessages } from '../card/limitTooltip';
import { getPurchaseLimit } from '../card/productStock';
import { ProductLoyaltyPoints } from './ProductLoyaltyPoints';

interface PurchaseInfoProps {
  product: CardProduct;
  location?: LocationAttributes;
  loyaltyPoints?: number;
  isOutOfStock: boolean;
}

/** Name, size, attributes, price, points and the stepper. */
export function PurchaseInfo({
  product,
  location,
  loyaltyPoints,
  isOutOfStock,
}: PurchaseInfoProps) {
  const { sku, name, size, tags, amount, compareAtPrice } = product;
  const t = useText();
  const formatMoney = useCurrencyLocalizer();
  const offerWords = useOfferWords();
  const price = formatMoney(amount);
  const formerPrice = compareAtPrice ? formatMoney(compareAtPrice) : undefined;
  const heldUnits = useAppSelector(
    (state) =>
      selectCartSkuQuantity(state, sku) + selectQuantityFromBundleRewardsFromSku(state, sku),
  );
  const { isMax, remaining } = getPurchaseLimit(product, heldUnits);
  return (
    <View style={styles.block}>
      <Text {...generateTestID('pdp-product-name')} role="heading" style={Typography.h1}>
        {name}
      </Text>
      {size ? (
        <Text {...generateTestID('pdp-product-weight')} style={styles.size}>
          {size}
        </Text>
      ) : null}
      <ProductAttributes attributes={tags} isFeaturedTag />
      <View style={styles.priceRow}>
        <View style={styles.priceColumn}>
          <Text
            {...generateTestID('pdp-product-price')}
            {...offerWords(price, formerPrice)}
            style={Typography.hero2}
          >
            {price} {formerPrice && <Text style={styles.formerPrice}>{formerPrice}</Text>}
          </Text>
          <ProductLoyaltyPoints points={loyaltyPoints} />
        </View>
        <AddToCartButtonContainer
          productSku={sku}
          productName={name}
          locationAttributes={location}
          disabled={isOutOfStock || remaining === 0}
          maxQuantity={remaining}
          isMax={isMax}
          tooltipText={t(limitMessages.product)}
          style={styles.stepper}
        />
      </View>
      <ProductAttributes attributes={tags} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: vp(4), padding: vp(16) },
  size: { ...Typography.titleSmall1, color: Colors.supportSecondary500 },
  priceRow: { ...Styles.row, alignItems: 'flex-start', gap: vp(8), marginBottom: vp(4) },
  priceColumn: { flex: 1, paddingTop: vp(10) },
  formerPrice: { ...Typography.discount2, color: Colors.supportSecondary500 },
  stepper: { width: vp(151), marginTop: vp(27), marginHorizontal: 0, marginBottom: 0 },
});
