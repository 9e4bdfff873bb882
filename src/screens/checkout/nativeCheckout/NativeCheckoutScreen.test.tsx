import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { TimeoutError } from 'rxjs';
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { repeatQueriesInFlight } from '@/api/client/repeatingLink';
import { initializeCartSession } from '@/cart/cartActions';
import { addFreeDeliveryToken } from '@/checkout/order/orderModifiers';
import { rememberPayment } from '@/checkout/payments/settlePayment';
import {
  choose,
  setCheckoutState,
  setCheckoutValidationErrors,
  setSelectedPaymentMethod,
  updateCheckoutOrderDetails,
} from '@/checkout/state/checkoutActions';
import { CheckoutStatuses, type OrderFields } from '@/checkout/state/checkoutRecords';
import { selectCheckoutSavedCardPaymentMethods } from '@/checkout/state/derivedSelectors';
import { openInAppBrowser } from '@/platform/device/inAppBrowser';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { defaultFeatureFlags } from '@/state/flags/defaultFeatureFlags';
import { selectIsLoggedIn, selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { endSession, noteCartCorrection } from '@/state/session/sessionSlice';
import { updateUserState } from '@/state/user/userSlice';
import { press } from '@/testing/formActions';
import { openCheckout } from '@/testing/openCheckout';
import { renderWithApp } from '@/testing/renderWithApp';
import { abortOrder, advanceOrder, startPayment } from '../../../../server/world/orderLifecycle.ts';
import { CheckoutConfirmationScreen } from '../checkoutConfirmation/CheckoutConfirmationScreen';
import { NativeCheckoutScreen } from './NativeCheckoutScreen';

vi.mock('@/platform/device/inAppBrowser', () => ({
  openInAppBrowser: vi.fn<typeof openInAppBrowser>(async () => {}),
}));

type Shop = Awaited<ReturnType<typeof openCheckout>>;

const featureFlags = {
  ...defaultFeatureFlags,
  RefundWallet_EnablePaymentsFromWallet: { isEnabled: true },
};

async function show(shop?: Shop, params?: object, screens = {}) {
  const { store, ...server } =
    shop ?? (await openCheckout({ state: { session: { featureFlags } } }));
  const app = await renderWithApp(<NativeCheckoutScreen />, {
    store,
    params,
    screens: {
      CheckoutConfirmationScreen,
      CartScreen: () => null,
      AuthStack: () => null,
      ...screens,
    },
  });
  const order = () => store.getState().checkout.order.details as OrderFields;
  const changeOrder = (fields: object) =>
    act(() => void store.dispatch(updateCheckoutOrderDetails({ ...order(), ...fields })));
  return { ...server, ...app, order, changeOrder };
}

const toggle = (name: string) => screen.getByRole<HTMLInputElement>('switch', { name });
const summaryText = () => screen.getByTestId('checkout-summary-section').textContent;

describe('the main button', () => {
  test.each([
    { restricted: 'no', birthdate: '', leadsTo: 'CheckoutConfirmationScreen' },
    { restricted: 'yes', birthdate: '14/03/1991', leadsTo: 'CheckoutConfirmationScreen' },
    { restricted: 'yes', birthdate: '', leadsTo: 'CheckoutAgeConfirmationDialog' },
    { restricted: 'yes', birthdate: `01/01/${new Date().getFullYear() - 16}`, leadsTo: undefined },
  ])(
    'restricted: $restricted, born "$birthdate": $leadsTo',
    async ({ restricted, birthdate, leadsTo }) => {
      const { store, changeOrder, navigations, openRoutes } = await show();
      changeOrder({
        products: [{ id: '1', cmsMetadata: { age_verification_required: restricted } }],
      });
      act(() => void store.dispatch(updateUserState({ birthdate })));
      await press('Continue to Payment');
      expect(navigations[0]?.name ?? openRoutes()?.[2]).toBe(leadsTo);
      expect(screen.queryByText(/only allowed for people over 18/) !== null).toBe(!leadsTo);
    },
  );

  test('stays on the checkout until a card has its security code', async () => {
    const { store, openRoutes } = await show();
    const [card] = selectCheckoutSavedCardPaymentMethods(store.getState());
    act(() => void store.dispatch(setSelectedPaymentMethod(card)));
    await press('Continue to Payment');
    expect(openRoutes()).toHaveLength(2);
    expect(document.activeElement).toBe(screen.getByLabelText(/^CVV/));

    fireEvent.change(screen.getByLabelText(/^CVV/), { target: { value: '12345' } });
    expect(store.getState().checkout.selectedPaymentMethodCvv).toBe('1234');
    expect(store.getState().checkout.validationErrors).toEqual([]);
    await press('Continue to Payment');
    expect(openRoutes()).toContain('CheckoutConfirmationScreen');
  });

  test('"Complete Order", pressed twice before a render, pays once and takes the last note', async () => {
    const { store, variablesOf, navigations, order } = await show();
    await press('Continue to Payment');
    fireEvent.change(await screen.findByPlaceholderText('Rider Notes'), {
      target: { value: ' Ring' },
    });
    const complete = screen.getByRole('button', { name: 'Complete Order' });
    act(() => {
      store.dispatch(choose({ riderNotes: ' Ring twice' }));
      complete.click();
      complete.click();
    });
    await waitFor(() => expect(navigations).not.toEqual([]));
    expect(navigations).toEqual([
      { name: 'OrderScreen', params: { orderId: order().id, fromScreen: 'Checkout' } },
    ]);
    expect(variablesOf('ValidateOrder')).toHaveLength(1);
    expect(order().attributes).toContainEqual(expect.objectContaining({ value: ' Ring twice' }));
  });
});

test.each([
  { params: undefined, opens: 1, submits: 0 },
  { params: { redirectResult: 'pending' }, opens: 0, submits: 1 },
])('with a 3-D Secure page pending and the params $params', async ({ params, opens, submits }) => {
  vi.mocked(openInAppBrowser).mockClear();
  const shop = await openCheckout();
  const orderProcessingResult = { redirectUrl3DS: 'https://bank.example/check' };
  shop.store.dispatch(
    setCheckoutState({ ...shop.store.getState().checkout, orderProcessingResult }),
  );
  const { operations, changeOrder } = await show(shop, params);
  changeOrder({ tip: '1.00' });
  await waitFor(() => expect(shop.store.getState().checkout.checkoutStatus).toEqual([]));
  expect(openInAppBrowser).toHaveBeenCalledTimes(opens);
  expect(operations.filter(({ name }) => /SubmitAdditionalDetails/i.test(name))).toHaveLength(
    submits,
  );
});

test('a customer who does not wait for a pending payment goes on with a new order', async () => {
  const { store, order } = await show();
  const { id } = order();
  act(() => void store.dispatch(setCheckoutValidationErrors(['PAYMENT_PENDING'])));
  await press('Order anyway');
  await waitFor(() => expect(order().id).not.toBe(id));
  expect(screen.queryByText('Your last payment is still pending')).toBeNull();
});

test('the order whose payment is pending can be viewed from the checkout of the next one', async () => {
  const shop = await openCheckout();
  await rememberPayment(shop.store.getState());
  const { order, changeOrder, navigations } = await show(shop);
  const { id: orderId } = order();
  changeOrder({ id: 'next' });
  act(() => void shop.store.dispatch(setCheckoutValidationErrors(['PAYMENT_PENDING'])));
  await press('View order');
  await waitFor(() => expect(navigations).toMatchObject([{ params: { orderId } }]));
});

test('an order can be viewed whose payment was refused, and is pending after all', async () => {
  const { order, navigations, world, intercept } = await show();
  const { id: orderId } = order();
  intercept('initiateTovuPayment', () => Response.json({ errors: [{ message: 'Late' }] }));
  await press('Continue to Payment');
  await press('Complete Order');
  await screen.findByText(/wasn't possible to complete your payment/);
  const payment = { method: 'Visa', provider: 'adyen', staysPending: true };
  Object.assign(world.orders.get(orderId) ?? {}, { payment });
  await press('Continue to Payment');
  await press('Complete Order');
  await press('View order');
  expect(navigations).toMatchObject([{ params: { orderId } }]);
});

test.each([
  ['goes through', advanceOrder, 'OrderScreen'],
  ['fails', abortOrder, 'CheckoutPaymentFailedScreen'],
])('a pending payment that %s is shown without a press', async (_case, settle, shown) => {
  const shop = await openCheckout();
  await shop.store.dispatch(initializeCartSession());
  await rememberPayment(shop.store.getState());
  const { order, navigations, world } = await show(shop);
  act(() => void shop.store.dispatch(setCheckoutValidationErrors(['PAYMENT_PENDING'])));
  await screen.findByText('Your last payment is still pending');
  const paid = world.orders.get(order().id ?? '');
  if (!paid) throw new Error('No order was created');
  startPayment(world, paid, { method: 'Visa', provider: 'adyen' });
  settle(world, paid);
  await waitFor(() => expect(navigations).toMatchObject([{ name: shown }]), { timeout: 10_000 });
  await waitFor(() => expect(screen.queryByText('Your last payment is still pending')).toBeNull());
});

test('a customer whose session has ended is led from any sheet to the sign-in', async () => {
  const { store, control, openRoutes } = await show();
  await press('Continue to Payment');
  await screen.findByPlaceholderText('Rider Notes');
  control('expire-token', { customer: 'Ana' });
  await press('Complete Order');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow', 'CartScreen', 'AuthStack']));
  expect(selectIsLoggedIn(store.getState())).toBe(false);
});

test('the checkout below a placed order leaves the end of the session to it', async () => {
  const { store, openRoutes } = await show(undefined, undefined, { OrderScreen: () => null });
  act(() => navigationRef.navigate('OrderScreen', { orderId: 'placed' }));
  const routes = openRoutes();
  act(() => void store.dispatch(endSession()));
  expect(selectIsLoggedIn(store.getState())).toBe(false);
  expect(openRoutes()).toEqual(routes);
});

describe('benefits', () => {
  test('a tip in flight blocks the other controls, and "no tip" is sent as 0', async () => {
    const { variablesOf, order } = await show();
    const chips = within(screen.getByTestId('tip-section'));
    fireEvent.click(chips.getAllByRole('radio')[1] as HTMLElement);
    for (const name of ['Use Points', 'Use Wallet', 'Use Free Delivery']) {
      expect(toggle(name).disabled).toBe(true);
    }
    await waitFor(() => expect(summaryText()).toContain('Rider Tip'));
    fireEvent.click(chips.getByRole('radio', { name: /\s0,00$/ }));
    await waitFor(() => expect(order().tip).toBe('0.00'));
    expect(variablesOf('SetTip').map(({ tipOption }) => tipOption)).toEqual(['5', '0']);
  });

  test.each(['Use Points', 'Use Wallet', 'Use Free Delivery'])(
    '"%s" turns on at once, and back when its request fails',
    async (name) => {
      const { interceptAll } = await show();
      interceptAll(async () => Response.json({ errors: [{ message: 'Refused' }] }));
      fireEvent.click(toggle(name));
      expect(toggle(name).checked).toBe(true);
      await waitFor(() => expect(toggle(name).disabled).toBe(false));
      expect(toggle(name).checked).toBe(false);
    },
  );

  test('free delivery stays locked for a customer who returns while it is saved', async () => {
    const { store, interceptAll } = await show();
    interceptAll(() => new Promise(() => {}));
    const status = CheckoutStatuses.UPDATING_FREE_DELIVERY_TOKEN;
    act(() => void store.dispatch(addFreeDeliveryToken({ status })));
    expect(toggle('Use Free Delivery')).toMatchObject({ checked: true, disabled: true });
  });

  test('a benefit that the server cannot set holds the payment up until it is switched off', async () => {
    const { intercept, openRoutes } = await show();
    // Unlike other network errors, a timeout is not retried.
    for (const name of ['UseRefundWallet', 'SetChoices']) {
      intercept(name, () => Promise.reject(new TimeoutError()));
    }
    fireEvent.click(toggle('Use Wallet'));
    await press('Continue to Payment');
    await screen.findByText(/^We couldn't add this to your order: wallet credit/);
    expect(toggle('Use Wallet').checked).toBe(true);
    await waitFor(() => expect(toggle('Use Wallet').disabled).toBe(false));
    fireEvent.click(toggle('Use Wallet'));
    await press('Continue to Payment');
    expect(openRoutes()).toContain('CheckoutConfirmationScreen');
  });

  test('a tip that was chosen without a connection is set once there is one', async () => {
    const { interceptAll, order } = await show();
    // Unlike other network errors, a timeout is not retried.
    const reconnect = interceptAll(() => Promise.reject(new TimeoutError()));
    const chips = within(screen.getByTestId('tip-section'));
    fireEvent.click(chips.getAllByRole('radio')[1] as HTMLElement);
    await screen.findByText('Something went wrong, please try again.');
    reconnect();
    act(() => repeatQueriesInFlight());
    await waitFor(() => expect(Number(order().tip)).toBeGreaterThan(0));
    expect(screen.queryByRole('alert')).toBeNull();
  });

  test('a promo code says why it failed, and can be tried again', async () => {
    const { interceptAll } = await show();
    const field = screen.getByPlaceholderText('Enter the promo code');
    fireEvent.change(field, { target: { value: 'NOPE' } });
    await press('Add');
    await screen.findByText("We don't know this coupon code.");

    fireEvent.change(field, { target: { value: 'TOVU10' } });
    // Unlike other network errors, a timeout is not retried.
    const reconnect = interceptAll(() => Promise.reject(new TimeoutError()));
    await press('Add');
    await screen.findByText('Something went wrong, please try again.');
    reconnect();
    await press('Try Again');
    await waitFor(() => expect(summaryText()).toContain('Voucher'));
    expect(screen.queryByRole('alert')).toBeNull();
  });
});

test('a reduced delivery fee is said with the former one', async () => {
  const { changeOrder, order } = await show();
  const deliveryProperties = { deliveryFeeValue: '5.00', deliveryStrikethroughPrice: '9.00' };
  changeOrder({ deliveryProperties: { ...order().deliveryProperties, ...deliveryProperties } });
  expect(screen.getByRole('img', { name: /^Was .*9,00, now .*5,00$/ })).toBeTruthy();
});

test.each([
  { total: 0, voucher: 0, products: 0, rows: [] },
  { total: 5, voucher: 5, products: 0, rows: ['Total discounts', 'Voucher'] },
  { total: 5, voucher: 0, products: 5, rows: ['Total discounts'] },
  { total: 0, voucher: 5, products: 0, rows: ['Voucher'] },
  {
    total: 8,
    voucher: 5,
    products: 3,
    rows: ['Total discounts', 'Discounts in products', 'Voucher'],
  },
])(
  'discounts of $total, $voucher and $products show $rows',
  async ({ total, voucher, products, rows }) => {
    const { changeOrder } = await show();
    changeOrder({
      totalGrossDiscountAmount: total,
      voucherDiscount: voucher,
      internalDiscountAmount: products,
    });
    expect(summaryText()?.match(/Total discounts|Discounts in products|Voucher/g) ?? []).toEqual(
      rows,
    );
    expect(screen.queryByRole('button', { name: /Total discounts/ }) !== null).toBe(
      rows.length === 3,
    );
  },
);

test.each([
  { line: { unitPrice: '4.00', price: '8.00' }, text: /^2x R\$\s4,00$/ },
  {
    line: { unitPrice: '0.00', price: '10.00', totalDiscount: '10.00' },
    text: /^2x R\$\s5,00FREE$/,
  },
  { line: { unitPrice: null, price: '10.00', totalDiscount: '0.00' }, text: /^2x R\$\s10,00FREE$/ },
  { line: { price: '10.00' }, text: /^2x 0\.00$/ },
])('the line $line reads $text', async ({ line, text }) => {
  const { changeOrder } = await show();
  changeOrder({ products: [{ id: '1', quantity: 2, ...line }] });
  expect(screen.getByTestId('order-product-card').textContent).toMatch(text);
});

test('a dismissed notice returns only after its text has changed', async () => {
  const { changeOrder } = await show();
  const notify = (details: string) => changeOrder({ messages: [{ type: 'Info', details }] });
  notify('Heavy rain');
  await press('Close');
  notify('Heavy rain');
  expect(screen.queryByText('Heavy rain')).toBeNull();
  changeOrder({ messages: [] });
  notify('Heavy rain');
  expect(screen.queryByText('Heavy rain')).not.toBeNull();
});

test('when nothing is left in stock, the dialog opens after a pause and leaves the checkout', async () => {
  const { store, openRoutes } = await show();
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  act(() => void store.dispatch(setCheckoutValidationErrors(['INVENTORY_NOT_AVAILABLE'])));
  act(() => void vi.advanceTimersByTime(1700));
  expect(screen.queryByText('Cart Updated!')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Continue to Payment' }));
  expect(openRoutes()).toHaveLength(2);
  act(() => void vi.advanceTimersByTime(100));
  screen.getByText(/None of the items/);
  const correction = { names: ['Milk'], hasUnsoldProducts: false, hasEmptiedCart: true };
  act(() => void store.dispatch(noteCartCorrection({ ...correction, isSellOut: true })));
  await press('Ok');
  expect(openRoutes()).toEqual(['ScreenBelow']);
  // The cart need not say it again.
  expect(selectUntoldCartCorrection(store.getState())).toBeUndefined();
});

test('each changed item has a line of its own, even with a decimal comma in its name', async () => {
  const { store, changeOrder } = await show();
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  changeOrder({ lastMessage: 'Your order has been updated: Foil 7,5 m, Eggs 12, 3 Cheeses,Milk' });
  act(() => void store.dispatch(setCheckoutValidationErrors(['INVENTORY_UPDATED'])));
  act(() => void vi.advanceTimersByTime(1800));
  const lines = screen.getByText(/Foil/).textContent.split('\n');
  expect(lines.map((line) => line.trim())).toEqual(['Foil 7,5 m', 'Eggs 12', '3 Cheeses', 'Milk']);
});
