import { View } from 'react-native';
import type { OrderProduct } from '@/api/parsers/orders/orderProducts';
import { localizer } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { OrderProductCard } from '@/screens/checkout/OrderProductCard';

interface OrderProductsProps {
  products?: OrderProduct[];
  currencyCode?: string;
}

export function OrderProducts({ products, currencyCode = '' }: OrderProductsProps) {
  return (
    <View>
      {products?.map((product) => (
        <LocalizedOrderProductCardContainer
          key={`${product.sku}_${product.price}`}
          product={product}
          currencyCode={currencyCode}
        />
      ))}
    </View>
  );
}

function LocalizedOrderProductCardContainer({
  product: { price, amount, ...product },
  currencyCode,
}: {
  product: OrderProduct;
  currencyCode: string;
}) {
  const t = useText();
  const isFree = price === 0;
  return (
    <OrderProductCard
      productName={product.name}
      productSize={product.size}
      productImageUrl={product.imageUrl}
      purchasedCount={product.purchasedCount}
      price={localizer(currencyCode, price) ?? ''}
      showFreeTag={isFree}
      freeProductMessage={t('FREE')}
      showOriginalItemPrice={!isFree && amount !== undefined && amount !== price}
      originalItemPrice={localizer(currencyCode, amount)}
    />
  );
}
