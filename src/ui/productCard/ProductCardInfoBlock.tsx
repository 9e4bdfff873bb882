import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Colors, FontFamilies, Typography, WINDOW_WIDTH } from '../theme';
import type { ProductTags } from './attributeNames';

const HAS_ROOM_FOR_SIZE = WINDOW_WIDTH > 320;

interface ProductCardInfoBlockProps {
  /** Only used when `accessible`. */
  id?: string;
  name?: string | null;
  size?: string | null;
  compareAtPricesLen?: number;
  count?: number;
  productAttributes?: ProductTags;
  productCardTestIDSuffix?: string;
  nameStyle?: StyleProp<TextStyle>;
  sizeStyle?: StyleProp<TextStyle>;
  unbolded?: boolean;
  /** Makes the block one stop of a phone's screen reader. */
  accessible?: boolean;
}

/** The name and size of a product. */
export function ProductCardInfoBlock({
  id,
  name,
  size,
  compareAtPricesLen,
  count,
  productAttributes,
  productCardTestIDSuffix = '',
  nameStyle,
  sizeStyle,
  unbolded = false,
  accessible,
}: ProductCardInfoBlockProps) {
  const isNameShortened = compareAtPricesLen && (count || productAttributes?.length);
  const texts = (
    <>
      <Text
        testID={`product-card-title${productCardTestIDSuffix}`}
        numberOfLines={isNameShortened ? 1 : 2}
        style={[styles.name, unbolded && styles.unbolded, nameStyle]}
      >
        {name}
      </Text>
      {size && HAS_ROOM_FOR_SIZE ? (
        <Text testID="product-search-details" numberOfLines={1} style={[styles.size, sizeStyle]}>
          {size}
        </Text>
      ) : null}
    </>
  );
  return accessible ? (
    <View id={id} accessible>
      {texts}
    </View>
  ) : (
    texts
  );
}

const styles = StyleSheet.create({
  name: { ...Typography.system112, fontWeight: '600', color: Colors.supportPrimary400 },
  unbolded: { fontFamily: FontFamilies.INTER_REGULAR, fontWeight: '400' },
  size: { ...Typography.system112, fontWeight: '600', color: Colors.supportSecondary500 },
});
