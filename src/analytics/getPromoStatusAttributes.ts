interface Promo {
  hasError?: boolean;
  maxDiscountCap?: number | string | null;
  hasVoucher: boolean;
}

function promoStatus({ hasError, maxDiscountCap, hasVoucher }: Promo): string {
  if (hasError) return 'Not valid due to max cap';
  if (maxDiscountCap) return 'Partially Applied';
  return hasVoucher ? 'Active' : 'No promo code';
}

/** The rule that the cart's and the checkout's promo status share. */
export const getPromoStatusAttributes = (promo: Promo) => ({ 'Promo Status': promoStatus(promo) });
