import {
  getCategoryAttributes,
  getSourceScreenAttributes,
  getSubcategoryAttributes,
} from '@/analytics/locationAttributes';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { getBundleAttributes } from '@/cart/bundles/bundleAttributes';
import { getCheckoutProgressStatusAttributes } from '@/cart/cartAttributes';
import { selectCartLocations, selectCartSKUsWithDupes } from '@/cart/cartSelectors';
import { getProductAttributes } from '@/catalog/productAttributes';
import type { RootState } from '@/state/rootState';
import { selectIsMobileVerificationRequired } from '@/state/session/sessionSelectors';
import { selectUserId } from '@/state/user/userSelectors';
import { selectChosenPaymentMethod } from '../payments/paymentMethodList';
import { FREE_PAYMENT_METHOD } from '../payments/paymentResults';
import { type CompletedOrder, type OrderFields, PaymentMethodType } from '../state/checkoutRecords';
import {
  selectCheckoutOrderDetails,
  selectCheckoutPaymentMethod,
  selectIsFirstOrder,
} from '../state/checkoutSelectors';
import { selectCheckoutDefaultDeliveryNotes } from '../state/derivedSelectors';

const paymentMethodOf = (order: OrderFields | undefined, name = '') =>
  isNonZeroValue(order?.cashPayment) ? name : FREE_PAYMENT_METHOD;

const linesOf = (order?: OrderFields) => order?.products?.filter((line) => line !== null) ?? [];

/** Reports the explicitly chosen method only, not the PIX fallback. */
export function commonAttributes(state: RootState) {
  const order = selectCheckoutOrderDetails(state);
  const method = selectCheckoutPaymentMethod(state);
  return {
    'Order ID': order?.id ?? '',
    'Payment Method': paymentMethodOf(order, method?.type),
    Currency: order?.currency ?? '',
    Amount: order?.totalPrice ?? '',
    'Delivery Fee': order?.deliveryFee || '',
    ...(method?.type === PaymentMethodType.CARD && {
      'Card Schema': method.trackingLabel || method.label,
    }),
  };
}

export function deliveryDiscountAttributes(state: RootState) {
  const delivery = selectCheckoutOrderDetails(state)?.deliveryProperties;
  return {
    'Delivery Fee Discounted': isNonZeroValue(delivery?.deliveryStrikethroughPrice),
    'Free Delivery Token Used': delivery?.freeDeliveryTokenUsed ?? false,
  };
}

const unitPricesOf = (order?: OrderFields) =>
  linesOf(order).flatMap(({ quantity, price, unitPrice }) =>
    Array.from({ length: quantity ?? 0 }, () => (quantity === 1 ? price : unitPrice) ?? ''),
  );

export function screenViewAttributes(state: RootState) {
  const order = selectCheckoutOrderDetails(state);
  const skus = selectCartSKUsWithDupes(state);
  const locations = selectCartLocations(state);
  return {
    ...commonAttributes(state),
    'Default Tip': order?.tip ?? '',
    'Delivery Fee': order?.deliveryFee ?? '',
    ...deliveryDiscountAttributes(state),
    ...getProductAttributes(skus),
    'SKU Price': unitPricesOf(order),
    ...getCategoryAttributes(locations),
    ...getSubcategoryAttributes(locations),
    ...getBundleAttributes(skus),
    ...getSourceScreenAttributes(locations),
    ...getCheckoutProgressStatusAttributes(),
  };
}

export function continueToPaymentAttributes(state: RootState) {
  const order = selectCheckoutOrderDetails(state);
  const { defaultAptNumber, defaultRiderNote } = selectCheckoutDefaultDeliveryNotes(state);
  return {
    ...commonAttributes(state),
    'Apartment Number': defaultAptNumber,
    'Rider Notes': defaultRiderNote,
    'Payment Method': paymentMethodOf(order, selectChosenPaymentMethod(state)?.trackingLabel),
    'Payment Service Provider': order?.paymentServiceProvider ?? '',
    'Payment Status': 'Open',
    'Tip Percentage': 0,
    'Tip Type': 'Default',
    'Tip Value': Number(order?.tip ?? 0),
  };
}

function orderCompletedAttributes(state: RootState) {
  const order = selectCheckoutOrderDetails(state);
  const methodType = selectChosenPaymentMethod(state)?.type;
  const lines = linesOf(order).map(({ sku, quantity }) => ({
    sku: sku ?? '',
    quantity: quantity ?? 0,
  }));
  return {
    'Cart Total Value': Number(order?.totalPrice ?? 0),
    'Number of SKUs': lines.reduce((sum, { quantity }) => sum + quantity, 0),
    'Quantity of SKUs': lines,
    orderId: order?.id ?? '',
    'User ID': selectUserId(state) ?? '',
    Currency: order?.currency ?? '',
    'Payment Type': methodType === PaymentMethodType.PAY_WITH_CARDS ? 'CARD' : '',
    'Hub Mobile Verification Required': selectIsMobileVerificationRequired(state),
    'Payment Service Provider': order?.paymentServiceProvider ?? '',
    'Payment Method': paymentMethodOf(order, methodType),
    'Payment Status': 'Paid',
  };
}

export const completedOrderOf = (state: RootState): CompletedOrder => ({
  attributes: orderCompletedAttributes(state),
  skus: selectCartSKUsWithDupes(state),
  locations: selectCartLocations(state),
  isFirstOrder: Boolean(selectIsFirstOrder(state)),
});
