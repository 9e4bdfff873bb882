import type { RootState } from '@/state/rootState';
import { selectChosenPaymentMethod } from '../payments/paymentMethodList';
import type { ConfirmedPayment } from '../state/checkoutRecords';
import { selectCheckoutPaymentMethodCvv } from '../state/checkoutSelectors';

export const confirmedPaymentOf = (state: RootState): ConfirmedPayment => ({
  method: selectChosenPaymentMethod(state),
  securityCode: selectCheckoutPaymentMethodCvv(state),
});

/** The current state, with the payment method and security code that the customer has confirmed. */
export const withPayment = (
  state: RootState,
  { method, securityCode }: ConfirmedPayment,
): RootState => ({
  ...state,
  checkout: {
    ...state.checkout,
    selectedPaymentMethod: method,
    selectedPaymentMethodCvv: securityCode,
  },
});
