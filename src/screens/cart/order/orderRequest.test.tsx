import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { initializeCartSession, setVoucherOnCart } from '@/cart/cartActions';
import { selectCart } from '@/cart/cartSelectors';
import { clearCart } from '@/cart/cartSlice';
import { useCartSchedules } from '@/catalog/schedules/useCartSchedules';
import {
  selectCartActiveCampaign,
  selectSponsoredProductsForCart,
} from '@/catalog/sponsored/sponsoredProductsSelectors';
import { rememberPayment } from '@/checkout/payments/settlePayment';
import { selectCheckoutOrderId, selectOrderedCart } from '@/checkout/state/checkoutSelectors';
import { fetchHubEta } from '@/session/hubLookups';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { endSession, setIsHubIdValid } from '@/state/session/sessionSlice';
import { updateUserState } from '@/state/user/userSlice';
import { AuthState } from '@/state/user/userStatuses';
import { press } from '@/testing/formActions';
import { openCartScreen } from '@/testing/openCartScreen';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { wait } from '@/testing/wait';
import { openSession } from '../../../../server/testing/customers.ts';

type Options = NonNullable<Parameters<typeof openCartScreen>[0]>;
type Shop = Parameters<NonNullable<Options['prepare']>>[0];

const CHECKOUT = { name: 'NativeCheckoutScreen' };
const RESUMED = { redirectedFrom: 'LoginScreen', redirectActionType: 'createOrder' };

const fail = (message: string) => async () => Response.json({ errors: [{ message }] });

/** Without recommendations, "Continue" requests the order at once. */
const openWithoutRecommendations = (options: Options) =>
  openCartScreen({
    ...options,
    prepare: (shop) => {
      shop.intercept('GetAlgorithmPredictions', async () =>
        Response.json({ data: { getAlgorithmPredictions: [] } }),
      );
      return options.prepare?.(shop);
    },
  });

async function pressWhenReady(name: string) {
  const button = await screen.findByRole('button', { name, busy: false });
  await act(async () => fireEvent.click(button));
}

test('recommendations come before the first order, and not again within the hour', async () => {
  const tracked = vi.spyOn(AnalyticsService, 'trackContinueToCheckout');
  const cart = await openCartScreen({
    customer: 'Ana',
    flags: { showCartRecommendedProducts: { isEnabled: true } },
  });
  await screen.findByText('Did you forget something?');
  await pressWhenReady('Continue');
  await screen.findByRole('button', { name: 'Continue to payment' });
  expect(tracked).not.toHaveBeenCalled();

  await pressWhenReady('Continue to payment');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT]));
  expect(cart.openRoutes()?.at(-1)).toBe('CartScreen');
  expect(tracked.mock.lastCall?.[2]).toMatchObject({ campaignId: 'CART_RECOMMENDED_PRODUCTS' });

  await pressWhenReady('Continue');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT, CHECKOUT]));

  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await pressWhenReady('Continue');
  await screen.findByRole('button', { name: 'Continue to payment' });
});

test('the order waits for no other request, because the cart has asked for the addresses', async () => {
  const cart = await openWithoutRecommendations({ customer: 'Ana' });
  await waitFor(() => expect(cart.variablesOf('Addresses')).toHaveLength(1));
  await screen.findByRole('button', { name: 'Continue', busy: false });
  cart.operations.length = 0;
  await press('Continue');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT]));
  expect(cart.operations[0]?.name).toBe('addOrder');
});

test.each([
  [undefined, 'LoginScreen'],
  [AuthState.CompleteProfile, 'CreateUserScreen'],
])('a guest with the status %s is sent to %s', async (authStatus, name) => {
  const cart = await openWithoutRecommendations({
    prepare: ({ store }) => store.dispatch(updateUserState({ authStatus })),
  });
  await pressWhenReady('Continue');
  const params = { screen: name, params: { redirectAfterAuth: 'CheckoutScreen' } };
  await waitFor(() => expect(cart.navigations).toEqual([{ name: 'AuthStack', params }]));
  expect(cart.variablesOf('addOrder')).toEqual([]);
});

test('a customer who was not recognised at the start orders without signing in again', async () => {
  const cart = await openWithoutRecommendations({
    prepare: async ({ world, control }) => {
      await signIn(world);
      control('add-fault', { kind: 'graphql-error', operation: 'CheckUserV2' });
    },
  });
  await pressWhenReady('Continue');
  await screen.findByRole('heading', { name: 'Something went wrong' });
  await press('Ok');
  expect(cart.navigations).toEqual([]);
  await pressWhenReady('Continue');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT]));
});

test('a customer whose session has ended elsewhere is sent to the sign-in', async () => {
  const cart = await openWithoutRecommendations({ customer: 'Ana' });
  cart.control('expire-token', { customer: 'Ana' });
  await pressWhenReady('Continue');
  const params = { screen: 'LoginScreen', params: { redirectAfterAuth: 'CheckoutScreen' } };
  await waitFor(() => expect(cart.navigations).toEqual([{ name: 'AuthStack', params }]));
  expect(screen.queryByText('Something went wrong')).toBeNull();
});

test.each([
  [RESUMED, 1],
  [{ redirectedFrom: 'LoginScreen' }, 0],
])('opened with %o, before its hub has loaded, the cart creates %i orders', async (params, n) => {
  const cart = await openCartScreen({ customer: 'Ana', params });
  await screen.findByRole('button', { name: 'Continue', busy: false });
  await waitFor(() => expect(cart.navigations).toHaveLength(n));
  expect(cart.variablesOf('addOrder')).toHaveLength(n);
});

test.each([
  ['can', false],
  ['cannot', true],
])(
  'an order that the end of a session has interrupted gets its coupon, which the cart %s price',
  async (_case, isLost) => {
    const cart = await openWithoutRecommendations({
      customer: 'Ana',
      params: RESUMED,
      prepare: async ({ store, world, intercept }) => {
        const { deliveryAddress } = store.getState().hub;
        await store.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
        store.dispatch(endSession());
        intercept('AddCartState', async (_operation, forward) => {
          await new Promise((resolve) => setTimeout(resolve, 1000));
          return isLost ? Promise.reject(new Error('No connection')) : forward();
        });
        await signIn(world, store, 'Ana');
        store.dispatch(updateHubState({ deliveryAddress }));
      },
    });
    await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT]), { timeout: 10_000 });
    expect(cart.variablesOf('addOrder').map(({ voucher }) => voucher)).toEqual(['TOVU10']);
  },
);

test.each<[string, (shop: Shop) => unknown, string]>([
  ['an invalid hub', ({ store }) => store.dispatch(setIsHubIdValid(false)), 'Confirm Location'],
  [
    'no hub and no product',
    (shop) =>
      shop.intercept('addOrder', fail("ORDER_WITHOUT_PRODUCTS Can't find hub by coordinates")),
    'Confirm Location',
  ],
  [
    'a sold-out cart',
    ({ store, control }) =>
      control('set-stock', { sku: Object.keys(store.getState().cart.productsMap)[0], quantity: 0 }),
    "None of the items you've selected are currently available",
  ],
  [
    'a response with neither an order nor an error',
    (shop) => shop.intercept('addOrder', () => Response.json({ data: { addOrder: null } })),
    'Something went wrong',
  ],
  ['any other error', (shop) => shop.intercept('addOrder', fail('Down')), 'Something went wrong'],
  [
    'a failed hub lookup',
    (shop) => shop.intercept('hubDataByCoordinatesFromHubConfig', fail('Down')),
    'Something went wrong',
  ],
])('%s has its dialog', async (_refusal, prepare, title) => {
  const cart = await openWithoutRecommendations({ customer: 'Ana', prepare });
  await pressWhenReady('Continue');
  await screen.findByRole('heading', { name: title });
  expect(cart.navigations).toEqual([]);
});

test('an error dialog that was dismissed with the back button opens for the next failure', async () => {
  await openWithoutRecommendations({
    customer: 'Ana',
    prepare: (shop) => shop.intercept('addOrder', fail('Down')),
  });
  await pressWhenReady('Continue');
  await screen.findByText('Something went wrong');
  fireEvent.keyUp(document, { key: 'Escape' });
  await waitFor(() => expect(screen.queryByText('Something went wrong')).toBeNull());
  await pressWhenReady('Continue');
  await screen.findByText('Something went wrong');
});

test('units that are tapped just before "Continue" are ordered', async () => {
  const cart = await openWithoutRecommendations({ customer: 'Ana' });
  await screen.findByRole('button', { name: 'Continue', busy: false });
  fireEvent.click(screen.getByRole('button', { name: /^Add Ketchup/ }));
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT]));
  expect(cart.variablesOf('addOrder')[0]?.products).toHaveLength(3);
  expect(selectOrderedCart(cart.store.getState())).toEqual({
    cart: selectCart(cart.store.getState()),
    isPlus: false,
  });
});

test('while a payment is pending, another order is created only when the customer insists', async () => {
  const cart = await openWithoutRecommendations({
    customer: 'Ana',
    prepare: ({ store }) => store.dispatch(initializeCartSession()),
  });
  await pressWhenReady('Continue');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT]));
  await rememberPayment(cart.store.getState());
  const orderId = selectCheckoutOrderId(cart.store.getState()) ?? '';
  const payment = { method: 'Visa', provider: 'adyen', staysPending: true };
  Object.assign(cart.world.orders.get(orderId) ?? {}, { payment });

  await pressWhenReady('Continue');
  await press('View order');
  const order = { name: 'OrderScreen', params: { orderId, fromScreen: 'Checkout' } };
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT, order]));
  expect(cart.variablesOf('addOrder')).toHaveLength(1);

  await pressWhenReady('Continue');
  await press('Order anyway');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT, order, CHECKOUT]));
  expect(cart.variablesOf('addOrder')).toHaveLength(2);

  await pressWhenReady('Continue');
  await screen.findByText('Your last payment is still pending');
  cart.control('move-order', { orderId });
  await waitFor(() => expect(cart.navigations.slice(3)).toEqual([order]), { timeout: 10_000 });
  expect(cart.variablesOf('addOrder')).toHaveLength(2);
});

/** Puts an address of Ana's on the phone. A sign-out has left no more than its place. */
const hold =
  (details: DeliveryAddress = {}, prepare?: (shop: Shop) => unknown) =>
  (shop: Shop) => {
    const { lat, lng, formattedAddress } = openSession(shop.world, 'Ana').person.addresses[0] ?? {};
    const deliveryAddress = { lat, lng, formattedAddress, ...details };
    shop.store.dispatch(updateHubState({ deliveryAddress }));
    return prepare?.(shop);
  };
const doors = ({ variablesOf }: Shop) =>
  variablesOf('addOrder').map(({ shippingAddress }) => {
    const { apartmentNumber, address1 } = shippingAddress as Record<string, string>;
    return `${address1?.split(' -')[0]}, ${apartmentNumber}`;
  });
const oldFlat = { id: 'address-ana-home', aptNumber: '24' };
const addresses = (response: () => Response) => (shop: Shop) =>
  void shop.intercept('Addresses', response);
const noAddresses = addresses(() => Response.json({ data: { getUserAddresses: null } }));
const failingAddresses = addresses(() => Response.json({ errors: [{ message: 'Down' }] }));
const lateAddresses = (shop: Shop) =>
  void shop.intercept('Addresses', async (_operation, forward) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    return forward();
  });

test.each([
  ['the flat of the account, though it arrives late', hold({}, lateAddresses), '42'],
  ['a flat that was corrected on another phone', hold(oldFlat), '42'],
  ["the phone's flat while the account cannot be read", hold(oldFlat, failingAddresses), '24'],
  ["the phone's flat when the account seems empty", hold(oldFlat, noAddresses), '24'],
])('an order goes to %s', async (_case, prepare, flat) => {
  const cart = await openWithoutRecommendations({ customer: 'Ana', prepare });
  await pressWhenReady('Continue');
  await waitFor(() => expect(doors(cart)).toEqual([`Rua Oscar Freire, 900, ${flat}`]));
});

test.each([
  ['cannot be read', failingAddresses],
  ['has none', noAddresses],
])('a place without a flat, when the account %s, is completed first', async (_case, respond) => {
  const cart = await openWithoutRecommendations({ customer: 'Ana', prepare: hold({}, respond) });
  await pressWhenReady('Continue');
  const params = { googleAddress: selectDeliveryAddress(cart.store.getState()) };
  await waitFor(() => expect(cart.navigations).toEqual([{ name: 'SaveAddressScreen', params }]));
  expect(doors(cart)).toEqual([]);
});

test.each([
  ["another customer's place", {}],
  ['an address that was deleted elsewhere', { id: 'deleted', aptNumber: '24' }],
  ['an address that was moved elsewhere', { id: 'address-renata-1', aptNumber: '24' }],
])('instead of %s, the customer sees their own address before they order', async (_case, held) => {
  const cart = await openWithoutRecommendations({ customer: 'Renata', prepare: hold(held) });
  await pressWhenReady('Continue');
  await screen.findByText(/^Delivery to Rua Harmonia, 140, 11 - /);
  await press('Ok');
  expect(doors(cart)).toEqual([]);
  await pressWhenReady('Continue');
  await waitFor(() => expect(doors(cart)).toEqual(['Rua Harmonia, 140, 11']));
});

test('of two towers, the customer sees to which one the order will go', async () => {
  await openWithoutRecommendations({
    customer: 'Renata',
    prepare: hold({}, ({ world }) => {
      const { addresses: saved } = openSession(world, 'Renata').person;
      const [flat] = saved;
      if (!flat) return;
      flat.deliveryInstructions = 'Torre A';
      saved.push({ ...flat, id: 'b', isActive: false, deliveryInstructions: 'Torre B' });
    }),
  });
  await pressWhenReady('Continue');
  await screen.findByText(/^Delivery to Rua Harmonia, 140, 11, Torre A - /);
});

test('"Maybe later" orders without a verified phone, and later orders do not ask again', async () => {
  const cart = await openWithoutRecommendations({
    customer: 'Paula',
    flags: { triggerMobileVerification: { isEnabled: true } },
  });
  await pressWhenReady('Continue');
  await press('Maybe later');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT]));
  await pressWhenReady('Continue');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT, CHECKOUT]));
});

test.each([
  ['INSTANT', 'open', /Delivery in \d+ min/, true],
  ['INSTANT', 'closed', /We’re currently closed/, false],
  ['INSTANT_OR_SCHEDULED', 'closed', /Scheduled delivery/, true],
  ['SCHEDULED_ONLY', 'open', /Scheduled delivery/, true],
])('%s with the store %s shows %s; can continue: %s', async (deliveryMode, doors, text, can) => {
  await openCartScreen({
    flags: { deliveryMode: { isEnabled: true, metadata: { deliveryMode } } },
    prepare: ({ control, store }) => {
      control('set-doors', { doors });
      return store.dispatch(fetchHubEta());
    },
  });
  await screen.findByText(text);
  const button = await screen.findByRole('button', { name: 'Continue', busy: false });
  expect(button.getAttribute('aria-disabled') !== 'true').toBe(can);
  expect(screen.queryByTestId('delivery-eta-widget-text') !== null).toBe(can);
});

test('a store whose hours never load can be ordered from after a while', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true, toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const cart = await openWithoutRecommendations({
    customer: 'Ana',
    flags: { deliveryMode: { isEnabled: true, metadata: { deliveryMode: 'INSTANT' } } },
    prepare: ({ store }) => store.dispatch(fetchHubEta.fulfilled(undefined as never, '')),
  });
  await screen.findByText('Ketchup Temperê');
  expect(screen.queryByRole('button', { name: 'Continue', busy: false })).toBeNull();
  await wait(10_000);
  await pressWhenReady('Continue');
  await waitFor(() => expect(cart.navigations).toEqual([CHECKOUT]));
});

test.each([
  ['SCHEDULED_ONLY', 'closed', true],
  ['INSTANT', 'open', true],
  ['INSTANT', 'closed', false],
])(
  'in plus with %s and the store %s the cart continues; its recommendations do: %s',
  async (plusMode, doors, can) => {
    await openCartScreen({
      assortment: AssortmentType.Plus,
      units: { 'Leite Integral': 1 },
      flags: {
        tovuPlusV1: { isEnabled: true },
        showCartRecommendedProducts: { isEnabled: true },
        // With closed doors, this mode stops a core cart.
        deliveryMode: { isEnabled: true, metadata: { deliveryMode: 'INSTANT' } },
        deliveryModePlus: { isEnabled: true, metadata: { deliveryModePlus: plusMode } },
      },
      prepare: ({ control, store }) => {
        control('set-doors', { doors });
        return store.dispatch(fetchHubEta());
      },
    });
    screen.getByText('SuperTovu Cart');
    await screen.findByText('Did you forget something?');
    await pressWhenReady('Continue');
    const button = await screen.findByRole('button', { name: 'Continue to payment', busy: false });
    expect(button.getAttribute('aria-disabled') !== 'true').toBe(can);
  },
);

test('an ad among the recommendations goes into the cart with the campaign that it belongs to', async () => {
  const { store } = await openCartScreen({
    flags: { showCartRecommendedProducts: { isEnabled: true } },
    prepare: async (shop) => {
      await renderHookWithApp(useCartSchedules, { store: shop.store });
      await waitFor(() => expect(selectCartActiveCampaign(shop.store.getState())).toBeDefined());
    },
  });
  await screen.findByText('Did you forget something?');
  await pressWhenReady('Continue');
  await waitFor(() => expect(selectSponsoredProductsForCart(store.getState())).not.toEqual([]));
  const sheet = screen.getAllByTestId('cart-recommended-products-screen')[0] as HTMLElement;
  const [add] = await within(sheet).findAllByRole('button', { name: /^Add / });
  const added = vi.spyOn(AnalyticsService, 'trackAddToCart');
  fireEvent.click(add as HTMLElement);
  await waitFor(() => expect(added).toHaveBeenCalled());
  const campaign = selectCartActiveCampaign(store.getState());
  expect(added.mock.lastCall?.[2]).toEqual({
    containerType: campaign?.containerType,
    campaignId: campaign?.id,
    campaignType: 'SINGLE_PRODUCT_SWIMLANE',
  });
});

test('the recommendations report their campaign once, and again when the cart changes', async () => {
  const viewed = vi.spyOn(AnalyticsService, 'trackCampaignViewed');
  const { store } = await openCartScreen({
    flags: { showCartRecommendedProducts: { isEnabled: true } },
  });
  await screen.findByText('Did you forget something?');
  await pressWhenReady('Continue');
  const button = await screen.findByRole('button', { name: 'Continue to payment', busy: false });
  expect(viewed).toHaveBeenCalledTimes(1);

  act(() => void store.dispatch(clearCart()));
  expect(viewed).toHaveBeenCalledTimes(2);
  expect(button.getAttribute('aria-disabled')).toBe('true');
});
