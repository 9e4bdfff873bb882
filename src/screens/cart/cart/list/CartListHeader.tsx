import { useState } from 'react';
import { useAgeVerificationProductsQuery } from '@/api/operations.generated';
import { hasAgeVerification } from '@/api/parsers/products/productRules';
import { selectCartInfoToastMessage, selectCartUniqueSKUs } from '@/cart/cartSelectors';
import { setCartInfoToast } from '@/cart/cartSlice';
import {
  selectCartInfoMessage,
  selectShowCouponSectionInCart,
} from '@/cart/vouchers/cartVoucherSelectors';
import { useText } from '@/i18n/useText';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { ToastIcon } from '@/ui';
import { CartCoupon } from '../CartCoupon';
import { CartNotice } from '../CartNotice';

export function CartListHeader() {
  const hasCouponSection = useAppSelector(selectShowCouponSectionInCart);
  return (
    <>
      <CartInfoToast />
      <CartCouponInfoToast />
      <CartToastContainer />
      {hasCouponSection && <CartCoupon />}
    </>
  );
}

/** What the app has to say about the cart, such as that an import left items out. */
function CartInfoToast() {
  const dispatch = useAppDispatch();
  const text = useAppSelector(selectCartInfoToastMessage);
  return <CartNotice text={text} kind="error" onClose={() => dispatch(setCartInfoToast({}))} />;
}

/** The server's messages. The key brings a closed notice back when its text changes. */
function CartCouponInfoToast() {
  const text = useAppSelector(selectCartInfoMessage);
  return <CartNotice key={text} text={text} iconName={ToastIcon.pushNotifications} />;
}

/** The age notice. */
function CartToastContainer() {
  const t = useText();
  const skus = useAppSelector(selectCartUniqueSKUs);
  const { data, loading } = useAgeVerificationProductsQuery({
    variables: { where: { sku_in: skus } },
    skip: skus.length === 0,
  });
  // Kept while a request runs, or each added product would make the notice blink, and reopen it.
  const [isDue, setIsDue] = useState(false);
  const isDueNow = skus.length > 0 && hasAgeVerification(data);
  if (!loading && isDue !== isDueNow) setIsDue(isDueNow);
  if (!isDue) return null;
  return (
    <CartNotice
      text={t('Remember: only people over 18 can purchase alcoholic beverages.')}
      kind="warning"
    />
  );
}
