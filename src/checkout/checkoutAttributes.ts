import { getDeliveryType } from '@/analytics/getDeliveryType';
import { getPromoStatusAttributes } from '@/analytics/getPromoStatusAttributes';
import { getState } from '@/state/access';
import {
  selectCheckoutHasPromoError,
  selectCheckoutMaxDiscountCap,
  selectCheckoutVoucher,
  selectDeliveryTimeSlot,
} from './state/checkoutSelectors';

export function getDeliveryServiceAttributes() {
  const slot = selectDeliveryTimeSlot(getState());
  return {
    'Delivery Type': getDeliveryType(),
    'Delivery Slot Start': slot?.slotStart ?? '',
    'Delivery Slot End': slot?.slotEnd ?? '',
  };
}

export function getCheckoutPromoStatusAttributes() {
  const state = getState();
  return getPromoStatusAttributes({
    hasError: selectCheckoutHasPromoError(state),
    maxDiscountCap: selectCheckoutMaxDiscountCap(state),
    hasVoucher: Boolean(selectCheckoutVoucher(state)),
  });
}
