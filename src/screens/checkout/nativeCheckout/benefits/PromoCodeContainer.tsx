import { useState } from 'react';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import {
  type PromoCodeRejection,
  addPromoCode,
  removePromoCode,
} from '@/checkout/order/promoCodeActions';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutOrderDetails,
  selectCheckoutVoucher,
} from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { PromoCode } from '@/screens/cart';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { useIsAnyInFlight } from '../../checkoutHooks';
import { useExplainDiscountCap } from '../summary/useExplainDiscountCap';
import { blockingStatuses } from './blockingStatuses';

const status = CheckoutStatuses.UPDATING_PROMO_CODE;

export function PromoCodeContainer() {
  const t = useText();
  const dispatch = useAppDispatch();
  const voucher = useAppSelector(selectCheckoutVoucher);
  const explainCap = useExplainDiscountCap();
  // 0 while the order's discounts are below it.
  const maxDiscountCap = useAppSelector(
    (state) => selectCheckoutOrderDetails(state)?.maxDiscountCap ?? 0,
  );
  const isBlocked = useIsAnyInFlight(blockingStatuses.promoCode);
  const [voucherError, setVoucherError] = useState('');
  const [maxCapDiscountFromError, setMaxCapDiscountFromError] = useState<number>();

  const [add, isAdding] = useRequest(
    (promoCode: string) => dispatch(addPromoCode({ promoCode, status })).unwrap(),
    {
      onError: (error) => {
        // A request that failed outright is no rejection of the code.
        const { errorMessage, maxCapValueFromError } = error as Partial<PromoCodeRejection>;
        if (maxCapValueFromError) setMaxCapDiscountFromError(maxCapValueFromError);
        setVoucherError(errorMessage ?? t(checkoutMessages.somethingWrong));
      },
    },
  );
  const [remove, isRemoving] = useRequest((promoCode: string) =>
    dispatch(removePromoCode({ promoCode, status })),
  );

  return (
    <PromoCode
      promoCodes={voucher ? [voucher] : []}
      // The server may have applied the code all the same.
      voucherError={voucher ? undefined : voucherError}
      {...{ maxDiscountCap, maxCapDiscountFromError }}
      loading={isAdding || isRemoving}
      disable={isBlocked}
      disableDivider
      onAddPromoCode={(code) => {
        setVoucherError('');
        add(code);
      }}
      onRemovePromoCode={() => remove(voucher ?? '')}
      onHidePreviousError={() => setVoucherError('')}
      onInfoPressHandler={() => explainCap(maxDiscountCap || maxCapDiscountFromError || 0)}
    />
  );
}
