import type { AddPaymentMethodInput } from '@/api/operations.generated';
import {
  mutateAddPaymentMethod,
  mutateInitTransactionPOS,
  mutateInitiateTovuPayment,
} from '@/api/services/payment';
import { buildSettings } from '@/platform/buildSettings';
import type { AppDispatch } from '@/state/access';
import { selectDeliveryAddressCountryCode, selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { encryptSecurityCode } from '../cards/cardEncryption';
import { validateOrder } from '../order/orderLoads';
import { orderIdOf, requireSuccess } from '../order/orderResponses';
import { requireSameTerms, termsOf } from '../order/orderRules';
import { CheckoutError } from '../state/checkoutError';
import {
  CheckoutStatuses,
  type OrderProcessingResult,
  PaymentMethodType,
} from '../state/checkoutRecords';
import {
  selectCheckoutCashPayment,
  selectCheckoutGatewayMerchantId,
  selectCheckoutOrderDetails,
  selectCheckoutPaymentGateway,
  selectCheckoutPaymentMethodCvv,
} from '../state/checkoutSelectors';
import {
  selectCheckoutApplePayMerchantId,
  selectCheckoutIsCashPaymentZero,
} from '../state/derivedSelectors';
import { followPayment, requestPayment } from './followPayment';
import { findUsableMethod, selectChosenPaymentMethod } from './paymentMethodList';
import { BillStatus, toOrderScreen } from './paymentResults';
import { gPayCardAuthMethods, gPayCardNetworks, requestApplePay, requestGPay } from './wallets';

/** The payment method id of an order that credit covers entirely. */
const NO_PAYMENT_METHOD = 0;

/** Pays by the chosen method. Throws `UnconfirmedPaymentError` when the outcome is unknown. */
export async function initiateOrderPayment(
  state: RootState,
  dispatch: AppDispatch,
): Promise<OrderProcessingResult> {
  const { status } = await startPayment(state, dispatch);
  if (status?.toUpperCase() === BillStatus.FAILED) {
    return { nextScreen: 'CheckoutPaymentFailedScreen' };
  }
  if (status === BillStatus.PAY_AT_DOOR) return toOrderScreen(orderIdOf(state));
  return followPayment(orderIdOf(state), dispatch);
}

function startPayment(state: RootState, dispatch: AppDispatch) {
  if (selectCheckoutIsCashPaymentZero(state)) return payWithZeroCash(state);
  const method = selectChosenPaymentMethod(state);
  if (method && !findUsableMethod(state, method)) throw new CheckoutError('methodLost');
  switch (method?.type) {
    case PaymentMethodType.APPLE_PAY:
      return payWithApplePay(state, dispatch);
    case PaymentMethodType.GOOGLE_PAY:
      return payWithGPay(state, dispatch);
    case PaymentMethodType.CARD:
      return payWithCard(state);
    case PaymentMethodType.PIX:
      return payWithPix(state);
    case PaymentMethodType.CLICK_TO_PAY:
      return payWithClickToPay(state);
    case PaymentMethodType.PAY_WITH_CARD_AT_DOOR:
      return payAtDelivery(state);
    default:
      throw new Error('Unexpected state - no payment method selected');
  }
}

const payWithZeroCash = (state: RootState) =>
  initiatePayment(state, NO_PAYMENT_METHOD, 'Pay with zero cash failed');

async function payWithCard(state: RootState) {
  const securityCode = selectCheckoutPaymentMethodCvv(state);
  const encryptedCode = securityCode ? await encryptSecurityCode(securityCode) : undefined;
  const cardId = selectChosenPaymentMethod(state)?.id;
  if (!cardId) throw new Error('No payment method id found');
  return initiatePayment(state, Number(cardId), 'Pay with card failed', { encryptedCode });
}

/** A wallet's sheet shows an amount, and may have been open for minutes. */
async function requireUnchangedOrder(state: RootState, dispatch: AppDispatch) {
  const status = CheckoutStatuses.VALIDATING_ORDER;
  const response = await dispatch(validateOrder({ status })).unwrap();
  requireSameTerms(termsOf(selectCheckoutOrderDetails(state)), response?.order);
}

export async function payWithGPay(state: RootState, dispatch: AppDispatch) {
  const { token } = await requestGPay({
    cardPaymentMethod: {
      allowedCardAuthMethods: gPayCardAuthMethods,
      allowedCardNetworks: gPayCardNetworks,
      tokenizationSpecification: {
        type: 'PAYMENT_GATEWAY',
        gateway: selectCheckoutPaymentGateway(state) ?? '',
        gatewayMerchantId: selectCheckoutGatewayMerchantId(state) ?? '',
      },
    },
    merchantName: buildSettings.MERCHANT_NAME,
    transaction: {
      checkoutOption: 'COMPLETE_IMMEDIATE_PURCHASE',
      currencyCode: selectHubCurrencyCode(state),
      totalPrice: String(selectCheckoutCashPayment(state)),
      totalPriceStatus: 'FINAL',
      countryCode: selectDeliveryAddressCountryCode(state) ?? '',
    },
  });
  await requireUnchangedOrder(state, dispatch);
  return addPaymentMethodAndInitiatePayment(
    state,
    { adyenDigital: { kind: 'googlepay', token } },
    'Initiate payment failed for google pay ',
    'Payment with google pay failed',
  );
}

export async function payWithApplePay(state: RootState, dispatch: AppDispatch) {
  const merchantId = selectCheckoutApplePayMerchantId(state);
  if (!merchantId) throw new Error('ApplePay merchantId not found');
  const { token } = await requestApplePay(
    {
      countryCode: selectDeliveryAddressCountryCode(state) ?? '',
      currencyCode: selectHubCurrencyCode(state),
      merchantId,
      amount: Number(selectCheckoutCashPayment(state)),
    },
    buildSettings.MERCHANT_NAME,
  );
  if (!token) throw new Error('Initiate payment failed for ApplePay, no token received.');
  await requireUnchangedOrder(state, dispatch);
  return addPaymentMethodAndInitiatePayment(
    state,
    { adyenDigital: { kind: 'applepay', token: atob(token) } },
    'Initiate payment failed for apple pay ',
    'Payment with apple pay failed',
  );
}

const payWithPix = (state: RootState) =>
  addPaymentMethodAndInitiatePayment(
    state,
    { starkBankPix: { execute: true } },
    'Could not get pix payment method id',
    'Pay with PIX failed',
  );

const payWithClickToPay = (state: RootState) =>
  addPaymentMethodAndInitiatePayment(
    state,
    { adyenClickToPay: { execute: true } },
    'Could not get Click-to-pay payment method id',
    'Pay with Click-to-pay failed',
  );

/** Nothing is charged before the order is at the door. */
async function payAtDelivery(state: RootState) {
  await requestPayment(state, async () => {
    const { data } = await mutateInitTransactionPOS(orderIdOf(state));
    return requireSuccess(data?.initTransactionPOS, 'Pay with card at delivery failed ');
  });
  return { status: BillStatus.PAY_AT_DOOR };
}

async function addPaymentMethodAndInitiatePayment(
  state: RootState,
  input: AddPaymentMethodInput,
  addingFailure: string,
  initiatingFailure: string,
) {
  // Nothing is charged yet, so a lost response costs only a second request. Not so with a wallet, whose
  // token counts once.
  const request = mutateAddPaymentMethod(input);
  const { data } = await (input.adyenDigital
    ? request
    : request.catch(() => mutateAddPaymentMethod(input)));
  const methodId = data?.addPaymentMethod?.id;
  if (!methodId) throw new Error(`${addingFailure}  `);
  const isRepeatable = !input.adyenDigital;
  return initiatePayment(state, Number(methodId), initiatingFailure, { isRepeatable });
}

function initiatePayment(
  state: RootState,
  methodId: number,
  failure: string,
  { encryptedCode, isRepeatable }: { encryptedCode?: string; isRepeatable?: boolean } = {},
) {
  const send = async () => {
    const { data } = await mutateInitiateTovuPayment(orderIdOf(state), methodId, encryptedCode);
    if (!data?.initiateTovuPayment) throw new Error(failure);
    return data.initiateTovuPayment;
  };
  return requestPayment(state, send, isRepeatable);
}
