import { mutateUpdateOrderStatus } from '@/api/services/order';
import { mutateSubmitAdditionalDetails } from '@/api/services/payment';
import type { RootState } from '@/state/rootState';
import { FinancialStatus } from '@/state/schemaEnums.generated';
import { orderIdOf, requireSuccess } from '../order/orderResponses';
import {
  followIfUnconfirmed,
  followPayment,
  requestPayment,
  responseTo,
} from '../payments/followPayment';
import { initiateOrderPayment } from '../payments/paymentInitiation';
import {
  FREE_PAYMENT_METHOD,
  resolvePaymentResult,
  toOrderScreen,
} from '../payments/paymentResults';
import { findOrderBeingPaid } from '../payments/settlePayment';
import type { ConfirmedPayment, Tracked } from '../state/checkoutRecords';
import { selectCheckoutOrderTotalPrice } from '../state/checkoutSelectors';
import { createOrderThunk } from '../state/createOrderThunk';
import { selectCheckoutIsOrderAmountZero } from '../state/derivedSelectors';
import { withPayment } from './confirmedPayment';

async function placeFreeOrder(state: RootState) {
  // A missing total also counts as zero for the selector, but must not mark the order as paid.
  const total = String(selectCheckoutOrderTotalPrice(state) ?? '').trim();
  if (!total || Number.isNaN(Number(total))) throw new Error('The order has no readable total');
  const { order } = await requestPayment(state, async () => {
    const { data } = await mutateUpdateOrderStatus(orderIdOf(state), FinancialStatus.Paid, {
      pspReference: '',
      paymentDeeplink: '',
      paymentMethod: FREE_PAYMENT_METHOD,
    });
    return requireSuccess(data?.updateStatus, 'Update Order status failed with error: ');
  });
  return toOrderScreen(order?.id ?? orderIdOf(state));
}

/**
 * Without `payment`, only follows that of `paidOrderId`, which has started before. If the customer signs out
 * meanwhile, the stored payment brings the result when they are back.
 */
export const processOrder = createOrderThunk(
  'checkout/processOrder',
  async (
    { payment, paidOrderId }: Tracked<{ payment?: ConfirmedPayment; paidOrderId?: string }>,
    { dispatch, getState },
  ) => {
    if (!payment) return followPayment(paidOrderId ?? orderIdOf(getState()), dispatch);
    const state = withPayment(getState(), payment);
    const result = selectCheckoutIsOrderAmountZero(state)
      ? placeFreeOrder(state)
      : initiateOrderPayment(state, dispatch);
    return result.catch(followIfUnconfirmed(orderIdOf(state), dispatch));
  },
);

async function submit3dsResult(orderId: string, redirectResult: string) {
  const { data } = await mutateSubmitAdditionalDetails(orderId, decodeURIComponent(redirectResult));
  const { resultCode, merchantReference, refusalReasonCode } = data?.submitAdditionalDetails ?? {};
  if (!resultCode || !merchantReference) {
    throw new Error('Submitting Additional Details for 3DS payment failed');
  }
  return resolvePaymentResult({ resultCode, merchantReference, refusalCode: refusalReasonCode });
}

/** Completes a card payment with the `redirectResult` of the bank's return link. */
export const process3dsResult = createOrderThunk(
  'checkout/process3dsResult',
  async ({ redirectResult }: Tracked<{ redirectResult: string }>, { dispatch, getState }) => {
    const orderId = await findOrderBeingPaid(getState());
    if (!orderId) throw new Error('No payment waits for a 3DS result');
    return responseTo(submit3dsResult(orderId, redirectResult)).catch(
      followIfUnconfirmed(orderId, dispatch),
    );
  },
);
