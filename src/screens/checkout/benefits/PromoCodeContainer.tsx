import { useState } from 'react';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import {
  type PromoCodeRejection,
  addPromoCode,
  removePromoCode,
} from '@/checkout/order/promoCodeActions';
import { selectCheckoutVoucher } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { PromoCode } from '@/screens/cart';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { useRequest } from '@/state/useRequest';
import { useIsAnyInFlight } from '../checkoutHooks';
import { blockingStatuses } from './blockingStatuses';

const status = CheckoutStatuses.UPDATING_PROMO_CODE;

interface PromoCodeContainerProps {
  /** The order's cap; 0 while its discounts are below it. */
  maxDiscountCap: number;
  onInfoPress?: (cap: number) => void;
}

export function PromoCodeContainer({ maxDiscountCap, onInfoPress }: PromoCodeContainerProps) {
  const t = useText();
  const dispatch = useAppDispatch();
  const voucher = useAppSelector(selectCheckoutVoucher);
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
      {...{ voucherError, maxDiscountCap, maxCapDiscountFromError }}
      loading={isAdding || isRemoving}
      disable={isBlocked}
      disableDivider
      onAddPromoCode={add}
      onRemovePromoCode={() => remove(voucher ?? '')}
      onHidePreviousError={() => setVoucherError('')}
      onInfoPressHandler={() => onInfoPress?.(maxDiscountCap || maxCapDiscountFromError || 0)}
    />
  );
}
