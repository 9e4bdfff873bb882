import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';

const {
  PROCESSING_ORDER,
  SAVED_CARDS_LOADING,
  UPDATING_FREE_DELIVERY_TOKEN,
  UPDATING_POINTS,
  UPDATING_PROMO_CODE,
  UPDATING_REFUND_POINTS_USED,
  UPDATING_TIP,
  VALIDATING_CHECKOUT,
} = CheckoutStatuses;

const always = [UPDATING_POINTS, UPDATING_TIP, VALIDATING_CHECKOUT, PROCESSING_ORDER];

/** The requests that disable each control while they are in flight. Uneven on purpose. */
export const blockingStatuses = {
  freeDelivery: [...always, UPDATING_PROMO_CODE, UPDATING_FREE_DELIVERY_TOKEN],
  points: [...always, UPDATING_PROMO_CODE],
  wallet: [...always, UPDATING_PROMO_CODE, UPDATING_REFUND_POINTS_USED, SAVED_CARDS_LOADING],
  promoCode: [...always, UPDATING_FREE_DELIVERY_TOKEN],
  tip: [...always, UPDATING_PROMO_CODE, UPDATING_FREE_DELIVERY_TOKEN],
};
