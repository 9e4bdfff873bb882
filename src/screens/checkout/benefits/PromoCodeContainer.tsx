import { useState } from 'react';
import { useIntl } from 'react-intl';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { addPromoCode, removePromoCode } from '@/checkout/order/promoCodeActions';
import { selectCheckoutVoucher } from '@/checkout/state/checkoutSelectors';
import { PromoCode } from '@/screens/cart';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { useIsAnyInFlight } from '../checkoutHooks';
import { blockingStatuses } from './blockingStatuses';

const status = CheckoutStatuses.UPDATING_PROMO_CODE;

interface PromoCodeContainerProps {
  /** The order's cap; 0 while its discounts are below it. */
  maxDiscountCap: number;
  onInfoPress?: (cap: number) => void;
}

export function PromoCodeContainer({ maxDiscountCap, onInfoPress }: PromoCodeContainerProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const voucher = useAppSelector(selectCheckoutVoucher);
  const isBlocked = useIsAnyInFlight(blockingStatuses.promoCode);
  const [voucherError, setVoucherError] = useState('');
  const [maxCapDiscountFromError, setMaxCapDiscountFromError] = useState<number>();

  const add = async (promoCode: string) => {
    const outcome = await dispatch(addPromoCode({ promoCode, status }));
    if (addPromoCode.fulfilled.match(outcome)) return true;
    // A request that failed outright has no payload.
    const { errorMessage, maxCapValueFromError } = outcome.payload ?? {};
    if (maxCapValueFromError) setMaxCapDiscountFromError(maxCapValueFromError);
    setVoucherError(errorMessage ?? formatMessage(checkoutMessages.somethingWrong));
    return false;
  };

  return (
    <PromoCode
      promoCodes={voucher ? [voucher] : []}
      {...{ voucherError, maxDiscountCap, maxCapDiscountFromError }}
      disable={isBlocked}
      disableDivider
      onAddPromoCode={add}
      onRemovePromoCode={() => dispatch(removePromoCode({ promoCode: voucher ?? '', status }))}
      onHidePreviousError={() => setVoucherError('')}
      onInfoPressHandler={() => onInfoPress?.(maxDiscountCap || maxCapDiscountFromError || 0)}
    />
  );
}
