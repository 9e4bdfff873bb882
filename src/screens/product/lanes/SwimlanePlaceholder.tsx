import { StyleSheet, View } from 'react-native';
import { generateTestID, PLACEHOLDERS, ProductCardPlaceholder } from '@/ui';
import { vp } from '@/ui/theme';
import type { CardLayout } from '../card/LocalizedProductCardContainer';
import { CARD_GAP } from './ProductsSwimLaneItem';

/** The skeleton of a lane without its title. */
export function SwimlanePlaceholder({ cardSize }: { cardSize?: CardLayout }) {
  return (
    <View {...generateTestID('swimlane-placeholder')} style={styles.row}>
      {PLACEHOLDERS.map((_, index) => (
        <ProductCardPlaceholder key={index} size={cardSize} marginRight={CARD_GAP} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden', paddingStart: vp(16), paddingTop: vp(16) },
});
