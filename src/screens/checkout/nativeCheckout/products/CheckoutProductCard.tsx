import { formatSize } from '@/api/parsers/products/productSize';
import type { OrderFields } from '@/checkout/state/checkoutRecords';
import { useText } from '@/i18n/useText';
import { OrderProductCard } from '../../OrderProductCard';
import { useMoneyText } from '../../useMoneyText';

type OrderLine = Partial<NonNullable<OrderFields['products']>[number]>;

const isFreeLine = ({ unitPrice }: OrderLine) =>
  unitPrice === null || (Boolean(unitPrice) && Number(unitPrice) === 0);

/** A free line shows what it is worth. */
function shownAmountOf(line: OrderLine) {
  if (!isFreeLine(line)) return line.unitPrice;
  return Number(line.totalDiscount) ? Number(line.price) / (line.quantity || 1) : line.price;
}

export function CheckoutProductCard({ product }: { product?: OrderLine | null }) {
  const t = useText();
  const money = useMoneyText();
  if (!product) return null;
  return (
    <OrderProductCard
      size="small"
      productName={product.name ?? ''}
      productSize={formatSize(product.cmsMetadata)}
      productImageUrl={product.images?.packshot1_front_grid?.url || undefined}
      purchasedCount={product.quantity ?? 0}
      price={money(shownAmountOf(product)) || '0.00'}
      showFreeTag={isFreeLine(product)}
      freeProductMessage={t('FREE')}
    />
  );
}
