import { useIntl } from 'react-intl';
import { View } from 'react-native';
import type { OrderProduct } from '@/api/parsers/orders/orderProducts';
import { useLocalizedCurrency } from '@/i18n/currency';
import { OrderProductCard } from '@/screens/checkout/products/OrderProductCard';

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
  const { formatMessage } = useIntl();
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
      freeProductMessage={formatMessage({ id: 'Gy4lC2', defaultMessage: 'FREE' })}
      showOriginalItemPrice={!isFree && Boolean(cataloguePrice) && product.amount !== pricePaid}
      originalItemPrice={cataloguePrice}
    />
  );
}
