import type { RootState } from '@/state/rootState';
import type { Purchase } from './checkoutRecords';

// Plain readers of the checkout state; `derivedSelectors.ts` has those with rules.

export const selectCheckoutOrderDetails = (state: RootState) => state.checkout.order.details;
export const selectCheckoutStatus = (state: RootState) => state.checkout.checkoutStatus;
export const selectCheckoutConfiguration = (state: RootState) => state.checkout.configuration;
export const selectCheckoutValidationErrors = (state: RootState) => state.checkout.validationErrors;
export const selectCheckoutOrderProcessingResult = (state: RootState) =>
  state.checkout.orderProcessingResult;
export const selectOrderedCart = (state: RootState) => state.checkout.orderedCart;
export const selectPurchase = (state: RootState) => state.checkout.purchase;
export const selectChoices = (state: RootState) => selectPurchase(state).choices;
/** For the phone's storage, which gets no document number; undefined when nothing was chosen. */
export function selectStorablePurchase(state: RootState): Purchase | undefined {
  const purchase = selectPurchase(state);
  const { document: _secret, ...choices } = purchase.choices;
  return Object.keys(choices).length > 0 ? { ...purchase, choices } : undefined;
}
export const selectCheckoutErrorNotification = (state: RootState) =>
  state.checkout.errorNotification;
export const selectAvailableDeliverySlots = (state: RootState) =>
  state.checkout.availableDeliverySlots;
export const selectHasSlotsLoadFailed = (state: RootState) =>
  state.checkout.areSlotsCurrent === false;
export const selectCheckoutMaxDiscountCap = (state: RootState) => state.checkout.maxDiscountCap;
export const selectCheckoutHasPromoError = (state: RootState) => state.checkout.hasPromoErrors;
export const selectCheckoutStoreStatus = (state: RootState) => state.checkout.storeStatus;
export const selectIsFirstOrder = (state: RootState) => state.checkout.isFirstOrder;

// Payment methods; `selectCheckoutPaymentMethod` is the explicit choice, without the PIX fallback
export const selectCheckoutPaymentMethod = (state: RootState) =>
  state.checkout.selectedPaymentMethod;
/** Only what the customer has pressed, no default. */
export const selectCustomersPaymentMethod = ({ checkout }: RootState) =>
  checkout.isMethodChosen ? checkout.selectedPaymentMethod : undefined;
export const selectCheckoutPaymentMethodCvv = (state: RootState) =>
  state.checkout.selectedPaymentMethodCvv;
export const selectCheckoutMobilePayments = (state: RootState) => state.checkout.mobilePayments;
export const selectCheckoutSavedCards = (state: RootState) =>
  state.checkout.availablePaymentMethods.savedCards;
export const selectCheckoutServerPaymentMethods = (state: RootState) =>
  state.checkout.availablePaymentMethods.paymentMethods;

// The order
export const selectCheckoutOrderId = (state: RootState) => selectCheckoutOrderDetails(state)?.id;
export const selectCheckoutOrderShippingAddress = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.shippingAddress;
export const selectCheckoutOrderAttributes = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.attributes;
export const selectCheckoutVoucher = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.voucher;
export const selectCheckoutUsedPoints = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.pointsDiscountUnits;
export const selectCheckoutTotalAvailableUnits = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.totalAvailableUnits;
export const selectCheckoutTaxDetails = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.taxDetails;
export const selectCheckoutOrderProducts = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.products;
export const selectCheckoutLastOrderMessage = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.lastMessage;
export const selectAppliedTip = (state: RootState) => selectCheckoutOrderDetails(state)?.tip;
export const selectCheckoutOrderTotalPrice = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.totalPrice;
export const selectCheckoutDeliveryFee = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.deliveryProperties?.deliveryFeeValue;
export const selectCheckoutTipOptions = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.tipOptions;
export const selectCheckoutIdentificationInfoEnabled = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.enableIdentificationInfo;
export const selectCheckoutRefundWalletBalance = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.refundWalletBalance;
export const selectCheckoutRefundWalletPayment = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.refundWalletPayment;
export const selectCheckoutCashPayment = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.cashPayment;
export const selectCheckoutPaymentGateway = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.paymentGateway;
export const selectCheckoutGatewayMerchantId = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.paymentGatewayMerchantId;
export const selectCheckoutOrderMessages = (state: RootState) =>
  selectCheckoutOrderDetails(state)?.messages;

// Its delivery
const selectDelivery = (state: RootState) => selectCheckoutOrderDetails(state)?.deliveryProperties;
export const selectCheckoutAvailableFreeDeliveryTokens = (state: RootState) =>
  selectDelivery(state)?.freeDeliveryTokensAvailable;
export const selectCheckoutIsFreeDeliveryTokenUsed = (state: RootState) =>
  selectDelivery(state)?.freeDeliveryTokenUsed;
export const selectCheckoutIfFreeDeliveryTokenCanChange = (state: RootState) =>
  selectDelivery(state)?.freeDeliveryCanChange;
export const selectDeliveryType = (state: RootState) => selectDelivery(state)?.deliveryType;
export const selectDeliveryTimeSlot = (state: RootState) =>
  selectDelivery(state)?.scheduledDeliverySlot;

// The hub's configuration
export const selectCheckoutIsFreeDeliveryTokenEnabled = (state: RootState) =>
  selectCheckoutConfiguration(state)?.deliveryConfiguration?.freeDeliveryTokenEnabled;
export const selectCheckoutIsTipsEnabled = (state: RootState) =>
  selectCheckoutConfiguration(state)?.hubConfiguration?.tipsEnabled;
export const selectCheckoutCurrencySymbol = (state: RootState) =>
  selectCheckoutConfiguration(state)?.currencySymbol;

export const selectHasSavedCardsLoadFailed = (state: RootState) =>
  state.checkout.areSavedCardsCurrent === false;
