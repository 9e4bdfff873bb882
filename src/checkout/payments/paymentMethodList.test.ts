import { afterEach, expect, test } from 'vitest';
import type { FeatureFlags } from '@/state/flags/featureFlags';
import { AppStorage } from '@/state/storage/storage';
import { createStore } from '@/testing/createStore';
import { validateCheckout } from '../confirmation/validateCheckout';
import {
  setSelectedPaymentMethod,
  setSelectedPaymentMethodCvv,
  updateCheckoutOrderDetails,
} from '../state/checkoutActions';
import {
  type CheckoutState,
  CheckoutStatuses,
  type OrderFields,
  type PaymentConfiguration,
} from '../state/checkoutRecords';
import { setDefaultPaymentMethod } from './paymentMethodActions';
import {
  selectAvailablePaymentMethodList,
  selectSelectedPaymentMethodWithFallback,
} from './paymentMethodList';

afterEach(() => localStorage.clear());

const atDoor = {
  POS_EnablePayment: true,
  POS_MinimumPaymentAmount: 10,
  POS_MaximumPaymentAmount: 150,
};
const everything = {
  ...atDoor,
  PIX_EnablePayment: true,
  GooglePay_EnablePayment: true,
  ApplePay_EnablePayment: true,
  PSE_EnablePayment: true,
};
const orderOf = (total: string, cashPayment = total) =>
  ({ subtotalPrice: total, totalPrice: total, cashPayment }) as OrderFields;
const cards = (...ids: string[]) => ({
  availablePaymentMethods: {
    savedCards: ids.map((id) => ({ id, brand: 'visa', requestSecurityCode: true })),
    paymentMethods: [],
  },
});

function storeWith(
  paymentConfiguration: PaymentConfiguration,
  checkout: Partial<CheckoutState> = {},
  featureFlags: FeatureFlags = {},
) {
  const store = createStore({
    session: { featureFlags },
    checkout: {
      order: { details: orderOf('150.00') },
      configuration: { paymentConfiguration, currencyCode: 'BRL' },
      mobilePayments: { GPay: { isReadyToPay: true }, APay: { isReadyToPay: true } },
      ...checkout,
    },
  });
  return { ...store, list: () => selectAvailablePaymentMethodList(store.getState()) };
}

test.each([
  [false, ['PIX', 'googlepay', '1', '2', 'PAY_WITH_CARD_AT_DOOR', 'PSE']],
  [true, ['1', '2', 'PIX', 'googlepay', 'PAY_WITH_CARD_AT_DOOR', 'PSE']],
])('the order of methods on Android, with the toggle at %s', (isEnabled, expected) => {
  const metadata = { payment_methods_order: ['card', 'unknown', 'PIX'] };
  const store = storeWith(everything, cards('1', '2'), {
    checkoutPaymentMethodOrder: { isEnabled, metadata },
  });
  expect(store.list().map(({ id, type }) => id ?? type)).toEqual(expected);
});

test.each([
  ['150.01', atDoor, []],
  ['50.00', { POS_EnablePayment: true }, []],
  ['9.99', atDoor, [{ isUsable: false, minimumAmount: expect.stringMatching(/^R\$\s10,00$/) }]],
])('card at delivery for a total of %s', (total, switches, expected) => {
  expect(storeWith(switches, { order: { details: orderOf(total) } }).list()).toMatchObject(
    expected,
  );
});

test('PSE is listed, but neither chosen by itself nor kept as the last choice', async () => {
  const { dispatch, getState, list } = storeWith({ PSE_EnablePayment: true });
  expect(list()).toMatchObject([{ type: 'PSE', isUsable: false }]);
  await AppStorage.setSelectedPaymentMethod({ type: 'PSE' });
  await dispatch(setDefaultPaymentMethod());
  expect(validateCheckout(getState())).toEqual(['MISSING_PAYMENT_METHOD']);
});

test.each<[string, string, Partial<CheckoutState>, string | undefined]>([
  ['the stored card', '2', cards('1', '2'), '2'],
  ['none for a deleted card', '3', cards('1', '2'), undefined],
  ['the only entry', '3', cards('1'), '1'],
  [
    'none while cards load',
    '3',
    {
      ...cards('1'),
      checkoutStatus: [{ requestId: '', status: CheckoutStatuses.SAVED_CARDS_LOADING }],
    },
    undefined,
  ],
])('the default method is %s', async (_name, storedId, checkout, expected) => {
  const { dispatch, getState } = storeWith({}, checkout);
  await AppStorage.setSelectedPaymentMethod({ type: 'card', id: storedId });
  await dispatch(setDefaultPaymentMethod());
  expect(getState().checkout.selectedPaymentMethod?.id).toBe(expected);
});

test('a customer who chooses while the default is looked up keeps the choice', async () => {
  const { dispatch, getState, list } = storeWith({}, cards('1', '2'));
  await AppStorage.setSelectedPaymentMethod({ type: 'card', id: '1' });
  const lookup = dispatch(setDefaultPaymentMethod());
  dispatch(setSelectedPaymentMethod(list()[1]));
  await lookup;
  expect(getState().checkout.selectedPaymentMethod?.id).toBe('2');
});

test("a card's security code goes with it", async () => {
  const { dispatch, getState, list } = storeWith({}, cards('1', '2'));
  const choose = (index: number) => dispatch(setSelectedPaymentMethod(list()[index]));
  const code = () => getState().checkout.selectedPaymentMethodCvv;
  choose(0);
  dispatch(setSelectedPaymentMethodCvv('737'));
  await dispatch(setDefaultPaymentMethod());
  expect(code()).toBe('737');
  choose(1);
  expect(code()).toBeUndefined();
});

test('PIX stands in while the total rules the chosen method out, and the customer is told', async () => {
  const { dispatch, getState, list } = storeWith({ ...atDoor, PIX_EnablePayment: true });
  dispatch(setSelectedPaymentMethod(list()[1]));
  const notice = () => getState().checkout.errorNotification;
  const chosen = () => selectSelectedPaymentMethodWithFallback(getState());
  dispatch(updateCheckoutOrderDetails(orderOf('5.00')));
  await expect
    .poll(chosen)
    .toMatchObject({ paymentMethod: { type: 'PIX' }, explicitSelection: true });
  expect(notice()).toMatch(/no longer available/);
  dispatch(updateCheckoutOrderDetails(orderOf('15.00')));
  await expect.poll(chosen).toMatchObject({ paymentMethod: { type: 'PAY_WITH_CARD_AT_DOOR' } });
  expect(notice()).toBeUndefined();
});

test('no other method is asked for once the order is free', async () => {
  const { dispatch, getState, list } = storeWith(atDoor);
  dispatch(setSelectedPaymentMethod(list()[0]));
  dispatch(updateCheckoutOrderDetails(orderOf('0.00')));
  await expect.poll(() => getState().checkout.selectedPaymentMethod).toBeUndefined();
  expect(getState().checkout.errorNotification).toBeUndefined();
});

test.each([
  ['20.00', ['MISSING_PAYMENT_METHOD']],
  ['', ['MISSING_PAYMENT_METHOD']],
  ['0.00', []],
])('without any method, a cash payment of %j gives %j', (cash, errors) => {
  const { getState } = storeWith({}, { order: { details: orderOf('20.00', cash) } });
  expect(validateCheckout(getState())).toEqual(errors);
});
