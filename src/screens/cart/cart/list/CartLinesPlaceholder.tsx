import { View } from 'react-native';
import { ProductCardPlaceholder, useLoadingLabel } from '@/ui';
import { Styles } from '@/ui/theme';

/** Stands for the lines of a stored cart until the catalogue has their names and prices. */
export function CartLinesPlaceholder() {
  return (
    <View
      role="progressbar"
      accessibilityLabel={useLoadingLabel()}
      style={[Styles.alignCenter, Styles.marginTop8]}
    >
      <ProductCardPlaceholder horizontal />
      <ProductCardPlaceholder horizontal />
    </View>
  );
}
