import { StyleSheet, Text, View } from 'react-native';
import type { CardProduct } from '@/api/parsers/products/productRecords';
import { useLocalizedCurrency } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { NimboImage, ProductCardFreeTag, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { freeMessage } from '../../card/useLocalizedProductCardContainerMessages';

interface GiftPreviewContainerProps {
  product: CardProduct;
  /** The units that the customer has earned. */
  giftQuantity: number;
  onPressProduct: (product: CardProduct) => void;
}

/** One free gift of a bundle. */
export function GiftPreviewContainer({
  product,
  giftQuantity,
  onPressProduct,
}: GiftPreviewContainerProps) {
  const t = useText();
  const price = useLocalizedCurrency(product.amount);
  return (
    <Touchable role="link" onPress={() => onPressProduct(product)} style={styles.card}>
      <View style={styles.picture}>
        <NimboImage
          source={{ uri: product.imageUrl }}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.info}>
        <Text numberOfLines={2} style={styles.name}>
          {product.name}
        </Text>
        {giftQuantity !== 0 && <Text style={styles.worth}>{`${giftQuantity}x ${price}`}</Text>}
      </View>
      <ProductCardFreeTag tagLabel={t(freeMessage)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    ...Styles.row,
    minHeight: vp(60),
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: vp(20),
    borderColor: Colors.accentSecondary100,
    backgroundColor: Colors.backgroundPrimary50,
  },
  picture: { width: '25%', backgroundColor: Colors.backgroundPrimary1004 },
  info: { flex: 1, justifyContent: 'space-between', padding: vp(8), paddingHorizontal: vp(10) },
  name: {
    ...Typography.system112,
    fontWeight: '600',
    color: Colors.supportPrimary400,
    marginEnd: vp(56),
  },
  worth: { ...Typography.label2, alignSelf: 'flex-end' },
});
