/** What the checkout shows of the cart. */
export { MOVDeliveryFeeContainer } from './deliveryFee/MOVDeliveryFeeContainer';
export { MaxCapWidget } from './discountCap/MaxCapWidget';
export { useOpenDiscountDetails } from './discountCap/useOpenDiscountDetails';
export { DeliveryEtaContainer } from './DeliveryEtaContainer';
export { PendingPaymentModal } from './order/PendingPaymentModal';
export { PromoCode } from './promoCode/PromoCode';
