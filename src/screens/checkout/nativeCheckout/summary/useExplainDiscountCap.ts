import { selectCheckoutOrderDetails } from '@/checkout/state/checkoutSelectors';
import { useOpenDiscountDetails } from '@/screens/cart';
import { useAppSelector } from '@/state/access';

/** Explains how a cap has limited the order's discounts. */
export function useExplainDiscountCap() {
  const order = useAppSelector(selectCheckoutOrderDetails);
  const openDiscountDetails = useOpenDiscountDetails();
  return (maxDiscountCap: number) =>
    openDiscountDetails({
      maxDiscountCap,
      internalDiscountAmount: order?.internalDiscountAmount ?? 0,
      totalGrossDiscountAmount: order?.totalGrossDiscountAmount ?? 0,
      originalCartPrice: order?.originalCartPrice ?? 0,
      cartSubtotal: order?.grossDiscountedSubtotal ?? 0,
      voucherDiscountAmount: Number(order?.voucherDiscount ?? 0),
    });
}
