import { StyleSheet, Text, View } from 'react-native';
import emptyOrderProductPlaceholder from '@/assets/images/emptyOrderProductPlaceholder.png';
import { useText } from '@/i18n/useText';
import { saidAs } from '@/platform/device/saidAs';
import { NimboImage, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const RADIUS = vp(12);

interface OrderProductCardProps {
  productName: string;
  productSize: string;
  productImageUrl?: string;
  purchasedCount: number;
  /** The formatted price of one unit. */
  price: string;
  showFreeTag: boolean;
  freeProductMessage: string;
  showOriginalItemPrice?: boolean;
  /** What the product costs today. */
  originalItemPrice?: string;
  size?: 'large' | 'small';
}

/** One line of an order, in the checkout and on the order screen. */
export function OrderProductCard({
  productName,
  productSize,
  productImageUrl,
  purchasedCount,
  price,
  showFreeTag,
  freeProductMessage,
  showOriginalItemPrice = false,
  originalItemPrice,
  size = 'large',
}: OrderProductCardProps) {
  const variant = variants[size];
  const t = useText();
  return (
    <View {...generateTestID('order-product-card')} style={[styles.card, variant.card]}>
      <View style={styles.frame}>
        <NimboImage
          testID="order-product-image"
          source={productImageUrl ? { uri: productImageUrl } : emptyOrderProductPlaceholder}
          contentFit={productImageUrl ? 'cover' : 'contain'}
          style={styles.picture}
        />
      </View>
      <View style={Styles.flex1}>
        <Text {...generateTestID('order-product-name')} numberOfLines={2} style={variant.text}>
          {productName}
        </Text>
        <Text
          {...generateTestID('order-product-size')}
          numberOfLines={2}
          style={[variant.size, styles.muted]}
        >
          {productSize}
        </Text>
      </View>
      <View
        {...(showOriginalItemPrice &&
          saidAs(
            `${purchasedCount}x ${t('{price}, now {currentPrice}', { price, currentPrice: originalItemPrice })}`,
          ))}
        style={styles.prices}
      >
        {showOriginalItemPrice && (
          <Text
            {...generateTestID('order-product-price')}
            style={[variant.originalPrice, styles.muted, styles.struck]}
          >
            {originalItemPrice}
          </Text>
        )}
        <Text {...generateTestID('order-product-quantity')} style={variant.text}>
          {`${purchasedCount}x ${price}`}
        </Text>
      </View>
      {showFreeTag && (
        <View {...generateTestID('order-product-free-tag')} style={styles.tag}>
          <Text style={Typography.label1}>{freeProductMessage}</Text>
        </View>
      )}
    </View>
  );
}

const variants = {
  large: StyleSheet.create({
    card: { marginVertical: vp(8) },
    text: Typography.body2,
    size: { ...Typography.label1, marginTop: vp(4) },
    originalPrice: Typography.label2,
  }),
  small: StyleSheet.create({
    card: { marginVertical: vp(4), borderWidth: 1, borderColor: Colors.accentSecondary100 },
    text: Typography.label1,
    size: Typography.label1,
    originalPrice: Typography.label1,
  }),
};

const styles = StyleSheet.create({
  card: { ...Styles.rowCenterItems, gap: vp(12), borderRadius: RADIUS, overflow: 'hidden' },
  frame: {
    ...Styles.centerContent,
    width: vp(74),
    height: vp(74),
    borderRadius: RADIUS,
    overflow: 'hidden',
    backgroundColor: Colors.backgroundPrimary100,
  },
  picture: { height: '100%', aspectRatio: 0.75 },
  prices: { alignSelf: 'flex-end', alignItems: 'flex-end', padding: vp(10), paddingLeft: 0 },
  muted: { color: Colors.supportSecondary500 },
  struck: { textDecorationLine: 'line-through' },
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: vp(10),
    paddingVertical: vp(4),
    borderBottomLeftRadius: RADIUS,
    backgroundColor: Colors.highlightPrimary300,
  },
});
