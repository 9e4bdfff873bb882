import { fetchGetPaymentMethods } from '@/api/services/payment';
import { createAppAsyncThunk } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import {
  type CheckoutPaymentMethod,
  CheckoutStatuses,
  PaymentMethodType,
  type Tracked,
} from '../state/checkoutRecords';
import { selectIsCheckoutLoading } from '../state/derivedSelectors';
import { selectAvailablePaymentMethodList } from './paymentMethodList';
import { isApplePayReady, isGPayReadyToPay } from './wallets';

export const getAvailablePaymentMethods = createCustomerThunk(
  'checkout/getAvailablePaymentMethods',
  async (_args: Tracked) => {
    const { data } = await fetchGetPaymentMethods();
    const { paymentMethods, storedPaymentMethods } = data?.paymentMethodsForCountryV2 ?? {};
    if (!paymentMethods || !storedPaymentMethods) throw new Error('Fetching saved cards failed: ');
    return { paymentMethods, storedPaymentMethods };
  },
);

export const checkGPayReadyToPay = createAppAsyncThunk('checkout/checkGPayReadyToPay', () =>
  isGPayReadyToPay(),
);

export const checkApplePayReadyToPay = createAppAsyncThunk('checkout/checkApplePayReadyToPay', () =>
  isApplePayReady(),
);

/** Chooses the customer's last method if it is usable, else the only one offered, else none. */
export const setDefaultPaymentMethod = createCustomerThunk(
  'checkout/setDefaultPaymentMethod',
  async (_: void, { getState }) => {
    const state = getState();
    const stored = await AppStorage.getSelectedPaymentMethod<CheckoutPaymentMethod>();
    const methods = selectAvailablePaymentMethodList(state);
    const match = methods.find(({ type, id }) =>
      type === PaymentMethodType.CARD ? id === stored?.id : type === stored?.type,
    );
    if (match?.isUsable) return match;
    const areCardsLoading = selectIsCheckoutLoading(state, [CheckoutStatuses.SAVED_CARDS_LOADING]);
    const [only, ...others] = methods;
    return only?.isUsable && !others.length && !areCardsLoading ? only : undefined;
  },
);
