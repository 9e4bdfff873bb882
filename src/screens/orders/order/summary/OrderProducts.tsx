import { View } from 'react-native';
import type { OrderProduct } from '@/api/parsers/orders/orderProducts';
import { useLocalizedCurrency } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { OrderProductCard } from '@/screens/checkout/OrderProductCard';

export function OrderProducts({ products }: { products?: OrderProduct[] }) {
  return (
    <View>
      {products?.map((product) => (
        <LocalizedOrderProductCardContainer
          key={`${product.sku}_${product.price}`}
          product={product}
        />
      ))}
    </View>
  );
}

function LocalizedOrderProductCardContainer({ product }: { product: OrderProduct }) {
  const t = useText();
  const pricePaid = Number(product.price);
  const price = useLocalizedCurrency(pricePaid);
  const cataloguePrice = useLocalizedCurrency(product.amount);
  const isFree = pricePaid === 0;
  return (
    <OrderProductCard
      productName={product.name}
      productSize={product.size}
      productImageUrl={product.imageUrl}
      purchasedCount={product.purchasedCount}
      price={price || '0.00'}
      showFreeTag={isFree}
      freeProductMessage={t('FREE')}
      showOriginalItemPrice={!isFree && Boolean(cataloguePrice) && product.amount !== pricePaid}
      originalItemPrice={cataloguePrice}
    />
  );
}
