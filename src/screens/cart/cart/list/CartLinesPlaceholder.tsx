import { LoadingView, ProductCardPlaceholder } from '@/ui';
import { Styles } from '@/ui/theme';

/** Stands for the lines of a stored cart until the catalogue has their names and prices. */
export function CartLinesPlaceholder() {
  return (
    <LoadingView style={[Styles.alignCenter, Styles.marginTop8]}>
      <ProductCardPlaceholder horizontal />
      <ProductCardPlaceholder horizontal />
    </LoadingView>
  );
}
