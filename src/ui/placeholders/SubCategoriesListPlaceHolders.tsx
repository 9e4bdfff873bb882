import { StyleSheet, View } from 'react-native';
import { vp } from '../theme';
import { ProductCardPlaceholder } from './ProductCardPlaceholder';

/** One empty slot for each card of a grid row. */
export const PLACEHOLDERS = [undefined, undefined, undefined] as const;

/** The skeleton of a product grid: three rows of three cards. */
export function SubCategoriesListPlaceHolders() {
  return PLACEHOLDERS.map((_, row) => (
    <View key={row} style={styles.row}>
      {PLACEHOLDERS.map((_, column) => (
        <ProductCardPlaceholder key={column} />
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', marginBottom: vp(10) },
});
