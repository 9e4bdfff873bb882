import { fetchGetPaymentMethods } from '@/api/services/payment';
import { createAppAsyncThunk } from '@/state/access';
import { selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import { AppStorage } from '@/state/storage/storage';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import {
  type CheckoutPaymentMethod,
  CheckoutStatuses,
  type Tracked,
} from '../state/checkoutRecords';
import { selectCustomersPaymentMethod } from '../state/checkoutSelectors';
import { selectIsCheckoutLoading } from '../state/derivedSelectors';
import { findUsableMethod, selectAvailablePaymentMethodList } from './paymentMethodList';
import { isApplePayReady, isGPayReadyToPay } from './wallets';

export const getAvailablePaymentMethods = createCustomerThunk(
  'checkout/getAvailablePaymentMethods',
  async (_args: Tracked, { getState }) => {
    const currencyCode = selectHubCurrencyCode(getState());
    const { data } = await fetchGetPaymentMethods();
    const { paymentMethods, storedPaymentMethods } = data?.paymentMethodsForCountryV2 ?? {};
    if (!paymentMethods || !storedPaymentMethods) throw new Error('Fetching saved cards failed: ');
    return { paymentMethods, storedPaymentMethods, currencyCode };
  },
);

export const checkGPayReadyToPay = createAppAsyncThunk('checkout/checkGPayReadyToPay', () =>
  isGPayReadyToPay(),
);

export const checkApplePayReadyToPay = createAppAsyncThunk('checkout/checkApplePayReadyToPay', () =>
  isApplePayReady(),
);

/** Selects the customer's last choice if it is usable, else the only method offered, else none. */
export const setDefaultPaymentMethod = createCustomerThunk(
  'checkout/setDefaultPaymentMethod',
  async (_: void, { getState }) => {
    const stored = await AppStorage.getSelectedPaymentMethod<CheckoutPaymentMethod>();
    // Read only now: the customer may have chosen meanwhile.
    const state = getState();
    const last = findUsableMethod(state, selectCustomersPaymentMethod(state) ?? stored);
    if (last) return last;
    const areCardsLoading = selectIsCheckoutLoading(state, [CheckoutStatuses.SAVED_CARDS_LOADING]);
    const [only, ...others] = selectAvailablePaymentMethodList(state);
    return only?.isUsable && !others.length && !areCardsLoading ? only : undefined;
  },
);
