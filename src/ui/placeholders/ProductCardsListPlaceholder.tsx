import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { LAYOUT_SIZES } from '../productCard/productCardSizes';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';
import { ProductCardPlaceholder } from './ProductCardPlaceholder';
import { Skeleton } from './Skeleton';

interface ProductCardsListPlaceholderProps {
  horizontal?: boolean;
  hideHeader?: boolean;
  flexWrap?: ViewStyle['flexWrap'];
  size?: keyof typeof LAYOUT_SIZES;
}

const CARDS = ['1', '2', '3', '4', '5', '6'];
const HEADER = [{ x: 16, y: 0, width: vp(140), height: vp(33), radius: 10 }];

/** The skeleton of a lane or grid of products. */
export function ProductCardsListPlaceholder({
  horizontal,
  hideHeader = false,
  flexWrap = 'wrap',
  size,
}: ProductCardsListPlaceholderProps) {
  const cards = (
    <View
      style={[styles.cards, { flexWrap }, hideHeader ? Styles.marginTop10 : styles.belowHeader]}
    >
      {CARDS.map((card) => (
        <ProductCardPlaceholder
          key={card}
          horizontal={horizontal}
          size={size}
          marginRight={flexWrap === 'nowrap' ? vp(12) : undefined}
        />
      ))}
    </View>
  );
  if (hideHeader) return cards;
  return (
    <View style={[Styles.marginTop10, styles.list]}>
      <Skeleton bones={HEADER} />
      {cards}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { height: vp(300) },
  cards: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: vp(16) },
  belowHeader: { marginTop: vp(44) },
});
