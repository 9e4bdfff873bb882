import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors, Styles, Typography, vp } from '../theme';
import { useOfferWords } from './useOfferWords';

const LONG_PRICE_LENGTH = 5;

interface ProductCardPriceBlockLabelProps {
  id?: string;
  price?: string;
  compareAtPrices?: readonly string[];
  count?: number;
  comparePricesStyle?: StyleProp<ViewStyle>;
  /** Makes the block one stop of a phone's screen reader. Not set where the whole card is one. */
  accessible?: boolean;
  /** Rendered after the block. */
  children?: ReactNode;
}

/** The struck-through former prices, the count and the price of a card. */
export function ProductCardPriceBlockLabel({
  id,
  price,
  compareAtPrices = [],
  count,
  comparePricesStyle,
  accessible,
  children,
}: ProductCardPriceBlockLabelProps) {
  const offerWords = useOfferWords();
  const isShort = [price, ...compareAtPrices].every(
    (text) => typeof text === 'string' && text.length < LONG_PRICE_LENGTH,
  );
  return (
    <>
      <View
        id={id}
        testID="product-search-price"
        {...offerWords(price, compareAtPrices.join(', '), count)}
        accessible={accessible}
        style={[
          styles.block,
          isShort ? Styles.alignEnd : Styles.alignStart,
          Boolean(count) && styles.withCount,
          comparePricesStyle,
        ]}
      >
        {compareAtPrices.map((formerPrice, index) => (
          <Text key={index} testID="compare-at-price-label" style={styles.formerPrice}>
            {formerPrice}
          </Text>
        ))}
        {count ? <Text style={Typography.label2}>{`${count}x`}</Text> : null}
        <Text testID="price-label" style={count ? Typography.label2 : Typography.body4}>
          {price}
        </Text>
      </View>
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, alignSelf: 'flex-start', justifyContent: 'flex-end' },
  withCount: {
    ...Styles.rowCenterItems,
    flexWrap: 'wrap',
    justifyContent: 'flex-start',
    columnGap: vp(4),
  },
  formerPrice: { ...Typography.discountSmall, color: Colors.supportSecondary500 },
});
