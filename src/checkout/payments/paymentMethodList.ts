import { createSelector } from '@reduxjs/toolkit';
import { localizer } from '@/i18n/currency';
import { currentIntl } from '@/i18n/currentIntl';
import type { FeatureConfig } from '@/state/flags/featureFlags';
import type { RootState } from '@/state/rootState';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';
import type { IconName } from '@/ui';
import {
  type CheckoutConfiguration,
  type CheckoutPaymentMethod,
  type OrderFields,
  type PaymentConfiguration,
  PaymentMethodType,
} from '../state/checkoutRecords';
import {
  selectCheckoutConfiguration,
  selectCheckoutMobilePayments,
  selectCheckoutOrderDetails,
  selectCheckoutPaymentMethod,
} from '../state/checkoutSelectors';
import {
  selectCheckoutSavedCardPaymentMethods,
  selectIsClickToPayAvailable,
} from '../state/derivedSelectors';
import { isApplePayAvailable, isGPayAvailable } from './wallets';

/** Of a card its own ID; every other way to pay is offered once. */
export const methodIdOf = (method?: CheckoutPaymentMethod) => method?.id || method?.type || '';

type Switches = PaymentConfiguration | null | undefined;

/** POS is payment by card at delivery. */
export const isPOSAvailable = (order: OrderFields | undefined, switches: Switches): boolean =>
  Boolean(switches?.POS_EnablePayment) &&
  Number(order?.subtotalPrice) <= Number(switches?.POS_MaximumPaymentAmount ?? Number.NaN);

export const isPOSUsable = (switches: Switches, totalPrice?: string | number | null): boolean =>
  Number(totalPrice) >= Number(switches?.POS_MinimumPaymentAmount ?? 0);

export const isPSEAvailable = (switches: Switches): boolean => Boolean(switches?.PSE_EnablePayment);

const entry = (
  type: PaymentMethodType,
  label: string,
  icon?: IconName,
  trackingLabel = label,
): CheckoutPaymentMethod => ({ type, label, trackingLabel, icon, isUsable: true });

const pix = entry(PaymentMethodType.PIX, 'PIX', 'pix');
const googlePay = entry(PaymentMethodType.GOOGLE_PAY, 'Google Pay', 'google-pay-mark');
const applePay = entry(PaymentMethodType.APPLE_PAY, 'Apple Pay', 'apple-pay-mark');
const clickToPay = entry(PaymentMethodType.CLICK_TO_PAY, 'Click to Pay', 'click-to-pay', 'CTP');

/** Customers may look for it, but the back end has no operation that pays by it. */
const pse = (): CheckoutPaymentMethod => ({
  type: PaymentMethodType.PSE,
  label: currentIntl.formatMessage({ defaultMessage: 'Pay with PSE' }),
  trackingLabel: 'Pay with PSE',
  isUsable: false,
  unusableReason: currentIntl.formatMessage({ defaultMessage: 'Not available in the app' }),
});

function cardAtDelivery(
  { paymentConfiguration, currencyCode }: CheckoutConfiguration,
  order?: OrderFields,
): CheckoutPaymentMethod {
  const method = {
    type: PaymentMethodType.PAY_WITH_CARD_AT_DOOR,
    label: currentIntl.formatMessage({ defaultMessage: 'Pay with Card at Delivery' }),
    trackingLabel: 'Pay with Card at Delivery',
    isUsable: isPOSUsable(paymentConfiguration, order?.totalPrice),
  };
  if (method.isUsable) return method;
  const reason = currentIntl.formatMessage({
    defaultMessage: 'Minimum order:',
  });
  const minimum = Number(paymentConfiguration?.POS_MinimumPaymentAmount ?? 0);
  return { ...method, unusableReason: `${reason} ${localizer(currencyCode ?? '', minimum)}` };
}

/** The types that the toggle lists come first, in its order; all others keep theirs. */
export function sortPaymentMethods(
  paymentMethods: CheckoutPaymentMethod[],
  paymentMethodOrderFeatureConfig?: FeatureConfig,
): CheckoutPaymentMethod[] {
  const order = paymentMethodOrderFeatureConfig?.metadata?.payment_methods_order;
  if (!paymentMethodOrderFeatureConfig?.isEnabled || !Array.isArray(order)) return paymentMethods;
  const rankOf = ({ type }: CheckoutPaymentMethod) =>
    order.includes(type) ? order.indexOf(type) : order.length;
  return [...paymentMethods].sort((a, b) => rankOf(a) - rankOf(b));
}

export const selectAvailablePaymentMethodList = createSelector(
  [
    selectCheckoutConfiguration,
    selectCheckoutOrderDetails,
    selectCheckoutMobilePayments,
    selectCheckoutSavedCardPaymentMethods,
    selectIsClickToPayAvailable,
    (state: RootState) => selectFeatureFlags(state).checkoutPaymentMethodOrder,
  ],
  (configuration, order, { GPay, APay }, cards, hasClickToPay, orderToggle) => {
    const switches = configuration?.paymentConfiguration;
    const methods: CheckoutPaymentMethod[] = [];
    if (switches?.PIX_EnablePayment) methods.push(pix);
    if (isGPayAvailable(switches) && GPay.isReadyToPay) methods.push(googlePay);
    if (isApplePayAvailable(switches) && APay.isReadyToPay) methods.push(applePay);
    if (hasClickToPay) methods.push(clickToPay);
    methods.push(...cards);
    if (configuration && isPOSAvailable(order, switches)) {
      methods.push(cardAtDelivery(configuration, order));
    }
    if (isPSEAvailable(switches)) methods.push(pse());
    return sortPaymentMethods(methods, orderToggle);
  },
);

export const selectPixPaymentMethod = (state: RootState) =>
  selectAvailablePaymentMethodList(state).find(({ type }) => type === PaymentMethodType.PIX);

/** Despite its name, `explicitSelection` is true when PIX stands in for a missing choice. */
export const selectSelectedPaymentMethodWithFallback = createSelector(
  [selectCheckoutPaymentMethod, selectPixPaymentMethod],
  (chosen, fallback) => ({
    paymentMethod: chosen ?? fallback,
    explicitSelection: !chosen && fallback !== undefined,
  }),
);

/** The method that pays the order: the customer's choice, else PIX. */
export const selectChosenPaymentMethod = (state: RootState) =>
  selectSelectedPaymentMethodWithFallback(state).paymentMethod;

/** The same method as it is offered now, unless it is gone or cannot be used. */
export const findUsableMethod = (state: RootState, method?: CheckoutPaymentMethod) =>
  selectAvailablePaymentMethodList(state).find(
    (offered) => offered.isUsable && methodIdOf(offered) === methodIdOf(method),
  );
