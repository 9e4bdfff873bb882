import { StyleSheet, Text, View } from 'react-native';
import { selectCartTotalQuantityWithGifts } from '@/cart/cartSelectors';
import { unitsAddedMessage } from '@/cart/unitsAddedMessage';
import { selectCheckoutOrderProducts } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { ExpandableView, generateTestID } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { sectionStyles } from '../CheckoutSection';
import { CheckoutProductCard } from './CheckoutProductCard';

const FOLDED = { collapsedHeight: 0, direction: 'DOWN' } as const;

export function CheckoutProducts() {
  const t = useText();
  const products = useAppSelector(selectCheckoutOrderProducts);
  const count = useAppSelector(selectCartTotalQuantityWithGifts);
  if (!products) return null;

  const header = (
    <>
      <Text style={Typography.hero2}>{t('Shopping Cart')}</Text>
      <Text style={styles.count}>{t(unitsAddedMessage, { count })}</Text>
    </>
  );
  return (
    <View {...generateTestID('products-section')} style={[sectionStyles.block, styles.block]}>
      <ExpandableView config={FOLDED} header={header}>
        {products.map((product) => (
          <CheckoutProductCard key={product.id} product={product} />
        ))}
      </ExpandableView>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: vp(8) },
  count: { ...Typography.subtitle2, marginTop: vp(4), color: Colors.supportSecondary600 },
});
