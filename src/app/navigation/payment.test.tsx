import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { describe, expect, test } from 'vitest';
import { addToCartAction, initializeCartSession } from '@/cart/cartActions';
import { selectCart, selectCartTotalQuantity } from '@/cart/cartSelectors';
import { clearCart } from '@/cart/cartSlice';
import { storeCart } from '@/cart/sync/storedCart';
import { clearCheckoutState } from '@/checkout/state/checkoutActions';
import { selectCheckoutOrderId } from '@/checkout/state/checkoutSelectors';
import { openUrl } from '@/navigation/openUrl';
import { openLink } from '@/platform/navigation/links';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { logOutUser } from '@/session/logOutUser';
import { validateAndUpdateHubData } from '@/session/validateHub';
import {
  selectCurrentAssortment,
  selectDeliveryAddress,
  selectHubId,
} from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { chooseNewCard } from '@/testing/chooseNewCard';
import { type AppStore, createStore } from '@/testing/createStore';
import { doubleTap } from '@/testing/formActions';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { WITHOUT_REMINDERS } from '../../../e2e/shop.ts';
import { AppNavigation } from './AppNavigation';

const PLUS_CART = { 'plus-only': [{}] };

const current = () => navigationRef.getCurrentRoute()?.name;
const isOpen = (name: string) =>
  navigationRef.getRootState()?.routes.some((route) => route.name === name);
const pressBack = () => act(async () => void fireEvent.keyUp(window, { key: 'Escape' }));
const openCart = () => act(async () => navigationRef.navigate('CartScreen'));
const goHome = () => act(async () => navigationRef.navigate('BottomTabNavigator'));

async function render(store: AppStore) {
  // The system's question and home's reminders would come between.
  localStorage.setItem('phone.permission.location', '"granted"');
  for (const [key, count] of Object.entries(WITHOUT_REMINDERS))
    localStorage.setItem(key, String(count));
  await store.dispatch(initializeCartSession());
  await renderWithApp(<AppNavigation />, { store, hasStack: false });
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
}

/** The whole app, with two units in the cart of a signed-in customer. */
async function openApp({ hasRecommendations = false, customer = 'Ana' } = {}) {
  const shop = await openShop({ customer });
  const { store, world } = shop;
  shop.control('set-doors', { doors: 'open' });
  store.dispatch(
    updateFeatureFlags({
      tovuPlusV1: { isEnabled: true },
      showCartRecommendedProducts: { isEnabled: hasRecommendations },
    }),
  );
  if (!hasRecommendations) {
    shop.intercept('GetAlgorithmPredictions', async () =>
      Response.json({ data: { getAlgorithmPredictions: [] } }),
    );
  }
  const offers = [...(world.offers.get(selectHubId(store.getState()))?.values() ?? [])];
  const sku = offers.find(({ product }) => product.title.startsWith('Ketchup'))?.sku ?? '';
  storeCart(PLUS_CART, true);
  storeCart({ [sku]: [{}, {}] }, false);
  await render(store);
  await openCart();

  /** Holds the response to an operation back until it is released. */
  const hold = (operation: string) => {
    const arrival = Promise.withResolvers<void>();
    const gate = Promise.withResolvers<void>();
    shop.intercept(operation, async (_operation, forward) => {
      const response = await forward();
      arrival.resolve();
      await gate.promise;
      return response;
    });
    return {
      arrival: arrival.promise,
      letPass: () => void shop.intercept(operation, (_operation, forward) => forward()),
      release: async () => {
        gate.resolve();
        // Long enough for whatever would follow.
        await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
      },
    };
  };
  return { ...shop, sku, hold };
}
type App = Awaited<ReturnType<typeof openApp>>;

async function pressWhenReady(name: string) {
  const buttons = await screen.findAllByRole('button', { name, busy: false });
  await act(async () => fireEvent.click(buttons.at(-1) as HTMLElement));
}

async function completeOrder() {
  await pressWhenReady('Continue');
  await pressWhenReady('Continue to Payment');
  await pressWhenReady('Complete Order');
}

/** The bank asks for a 3-D Secure check of this card. */
async function payByChallengedCard(store: AppStore) {
  await pressWhenReady('Continue');
  await waitFor(() => expect(current()).toBe('NativeCheckoutScreen'));
  await act(() => chooseNewCard(store, '4000 0000 0000 3220'));
  await pressWhenReady('Continue to Payment');
  await pressWhenReady('Complete Order');
}

describe('an order whose response comes late', () => {
  test.each<[string, (app: App) => unknown]>([
    ['going back', pressBack],
    ['following a link', () => act(() => openLink('tovu://privacy'))],
    ['opening a notification', () => act(() => openUrl('tovu://orders'))],
    [
      'choosing another address',
      ({ store }) => {
        const deliveryAddress = { ...selectDeliveryAddress(store.getState()), lat: -23.6 };
        return act(async () => void store.dispatch(updateHubState({ deliveryAddress })));
      },
    ],
    [
      'choosing the other assortment',
      ({ store }) =>
        act(async () => {
          store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
        }),
    ],
    ['signing out', () => act(async () => logOutUser())],
    [
      'the next customer has signed in',
      async ({ world, store }) => {
        await act(async () => logOutUser());
        await act(async () => signIn(world, store, 'Bruno'));
      },
    ],
  ])('opens no checkout after %s', async (_case, leave) => {
    const app = await openApp();
    const response = app.hold('addOrder');
    await pressWhenReady('Continue');
    await response.arrival;
    await leave(app);
    const screenBefore = current();
    await response.release();
    expect(current()).toBe(screenBefore);
    expect(selectCheckoutOrderId(app.store.getState())).toBeUndefined();
  });

  test('leaves the next order in the checkout', async () => {
    const { store, world, hold } = await openApp();
    const response = hold('addOrder');
    await pressWhenReady('Continue');
    await response.arrival;
    await pressBack();
    response.letPass();
    await openCart();
    await pressWhenReady('Continue');
    await waitFor(() => expect(current()).toBe('NativeCheckoutScreen'));
    await response.release();
    expect(selectCheckoutOrderId(store.getState())).toBe([...world.orders.keys()].at(-1));
  });
});

test('a store that closes its area still gets the order that is being created', async () => {
  const { store, control, hold } = await openApp();
  const response = hold('addOrder');
  await pressWhenReady('Continue');
  await response.arrival;
  control('set-serving', { assortment: 'core', isServing: false });
  await act(() => store.dispatch(validateAndUpdateHubData()));
  await response.release();
  await waitFor(() => expect(current()).toBe('NativeCheckoutScreen'));
  await act(() => store.dispatch(validateAndUpdateHubData()));
  expect(selectCurrentAssortment(store.getState())).toBe(AssortmentType.Core);
  await pressBack();
  await act(() => store.dispatch(validateAndUpdateHubData()));
  expect(selectCurrentAssortment(store.getState())).toBe(AssortmentType.Plus);
});

test('the last offers close when the cart below them becomes another', async () => {
  const { store, control } = await openApp({ hasRecommendations: true });
  await pressWhenReady('Continue');
  await waitFor(() => expect(current()).toBe('CartRecommendedProductsScreen'));
  control('set-serving', { assortment: 'core', isServing: false });
  await act(() => store.dispatch(validateAndUpdateHubData()));
  expect(selectCurrentAssortment(store.getState())).toBe(AssortmentType.Plus);
  await waitFor(() => expect(current()).toBe('CartScreen'));
  await waitFor(() => expect(selectCart(store.getState())).toEqual(PLUS_CART));
});

test('the last offers close only once the customer has seen which address replaces theirs', async () => {
  const { store, control } = await openApp({ hasRecommendations: true });
  await pressWhenReady('Continue');
  await waitFor(() => expect(current()).toBe('CartRecommendedProductsScreen'));
  control('set-serving', { assortment: 'core', isServing: false });
  const deliveryAddress = { ...selectDeliveryAddress(store.getState()), id: 'deleted elsewhere' };
  await act(async () => void store.dispatch(updateHubState({ deliveryAddress })));
  await pressWhenReady('Continue to payment');
  await screen.findByText(/^Delivery to Rua Oscar Freire, 900, 42 - /);
  expect(selectCurrentAssortment(store.getState())).toBe(AssortmentType.Plus);
  await pressWhenReady('Ok');
  await waitFor(() => expect(current()).toBe('CartScreen'));
});

test('the cart behind a dialog stays the one that its button orders', async () => {
  const { store, control, variablesOf, sku } = await openApp({ customer: 'Paula' });
  store.dispatch(updateFeatureFlags({ triggerMobileVerification: { isEnabled: true } }));
  await pressWhenReady('Continue');
  await screen.findByRole('button', { name: 'Maybe later' });
  control('set-serving', { assortment: 'core', isServing: false });
  await act(() => store.dispatch(validateAndUpdateHubData()));
  await pressWhenReady('Maybe later');
  await waitFor(() => expect(variablesOf('addOrder')).toHaveLength(1));
  expect(variablesOf('addOrder')[0]?.products).toMatchObject([{ sku }, { sku }]);
});

test('a sign-in resumes no order if the cart has become another meanwhile', async () => {
  const { store, world, control, variablesOf } = await openApp();
  const { deliveryAddress } = store.getState().hub;
  await act(async () => logOutUser());
  await openCart();
  await pressWhenReady('Continue');
  await waitFor(() => expect(current()).toBe('LoginScreen'));
  control('set-serving', { assortment: 'core', isServing: false });
  await act(() => store.dispatch(validateAndUpdateHubData()));
  expect(selectCurrentAssortment(store.getState())).toBe(AssortmentType.Plus);
  await act(async () => signIn(world, store, 'Ana'));
  // The sign-out has left only its place, which would have to be completed before an order.
  await act(async () => void store.dispatch(updateHubState({ deliveryAddress })));
  const params = { redirectedFrom: 'LoginScreen', redirectActionType: 'createOrder' };
  await act(async () => navigationRef.navigate('CartScreen', params));
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(variablesOf('addOrder')).toEqual([]);
});

test("an address that replaces the customer's waits for them if they leave during the lookup", async () => {
  const { store, hold } = await openApp();
  const held = { ...selectDeliveryAddress(store.getState()), id: 'deleted elsewhere' };
  await act(async () => void store.dispatch(updateHubState({ deliveryAddress: held })));
  const lookup = hold('hubDataByCoordinatesFromHubConfig');
  await pressWhenReady('Continue');
  await lookup.arrival;
  await pressBack();
  await lookup.release();
  expect(selectDeliveryAddress(store.getState())).toEqual(held);
  await openCart();
  await pressWhenReady('Continue');
  await screen.findByText(/^Delivery to Rua Oscar Freire, 900, 42 - /);
});

describe('a running payment', () => {
  test.each<[string, () => unknown]>([
    ['the back button', pressBack],
    ["the header's button", () => pressWhenReady('Back')],
    ['a link', () => act(() => openLink('tovu://home'))],
    ['a notification', () => act(() => openUrl('tovu://privacy'))],
  ])('is not left by %s, and its result is shown', async (_case, leave) => {
    const { store, world, hold } = await openApp();
    const response = hold('PaymentStatus');
    await completeOrder();
    await response.arrival;
    await leave();
    expect(current()).toBe('NativeCheckoutScreen');
    await response.release();
    await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
    expect([...world.orders.values()].at(-1)?.payment?.method).toBe('PIX');
    expect(selectCartTotalQuantity(store.getState())).toBe(0);
  });

  test('keeps a link until the customer has left the result', async () => {
    const { hold } = await openApp();
    const response = hold('PaymentStatus');
    await completeOrder();
    await response.arrival;
    await act(() => openLink('tovu://privacy'));
    await response.release();
    await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
    expect(isOpen('PrivacyPolicyScreen')).toBe(false);
    await goHome();
    await waitFor(() => expect(current()).toBe('PrivacyPolicyScreen'));
  });

  test("lets the bank's return link through, and counts the order once", async () => {
    const { store, sku, hold, variablesOf } = await openApp();
    const response = hold('PaymentStatus');
    await payByChallengedCard(store);
    await response.arrival;
    await act(() => openLink('tovu://checkout?redirectResult=passed'));
    await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
    expect(variablesOf('SubmitAdditionalDetails')).toHaveLength(1);
    await goHome();
    act(() => store.dispatch(addToCartAction({ sku, location: {} })));
    await response.release();
    expect(isOpen('OrderScreen')).toBe(false);
    expect(selectCartTotalQuantity(store.getState())).toBe(1);
  });

  test('takes only the ordered units out of the cart, and leaves the other assortment alone', async () => {
    const { store, sku, hold } = await openApp();
    const response = hold('PaymentStatus');
    await completeOrder();
    await response.arrival;
    act(() => store.dispatch(addToCartAction({ sku, location: {} })));
    await response.release();
    await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
    expect(selectCart(store.getState())[sku]).toHaveLength(1);
    expect(await AppStorage.getCartEntries(true)).toEqual(PLUS_CART);
  });
});

test('an order whose PIX code has expired is told at home, and is in the cart again', async () => {
  const { store, control } = await openApp();
  await completeOrder();
  await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
  expect(selectCartTotalQuantity(store.getState())).toBe(0);
  control('advance-clock', { minutes: 11 });
  await goHome();
  await screen.findByText(/^An earlier order wasn't paid/);
  expect(screen.queryByText(/there was an error/)).toBeNull();
  // The hub's advice, to check the card.
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(screen.queryByText(/cartão/)).toBeNull();
  await pressWhenReady('Try Again');
  await waitFor(() => expect(current()).toBe('CartScreen'));
  expect(selectCartTotalQuantity(store.getState())).toBe(2);
});

test('a customer who has gone on to SuperTovu is told that the products are in the Tovu cart', async () => {
  const { store, sku, control } = await openApp();
  await completeOrder();
  await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
  await act(async () => {
    store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
  });
  control('advance-clock', { minutes: 11 });
  await goHome();
  await screen.findByText(/^An earlier order wasn't paid.* in your Tovu cart\.$/);
  await waitFor(async () => expect((await AppStorage.getCartEntries(false))[sku]).toHaveLength(2));
  expect(selectCart(store.getState())).toEqual(PLUS_CART);
});

describe('after the app was closed during a payment', () => {
  /** Starts the app again, which remembers only what it has stored. */
  async function restart({ store, world }: App, customer: string) {
    cleanup();
    // What the closed app was doing ends with it.
    store.dispatch(clearCheckoutState());
    const next = createStore({ hub: store.getState().hub });
    await signIn(world, next, customer);
    await render(next);
    return next;
  }

  async function closeDuringPayment() {
    const app = await openApp();
    const response = app.hold('initiateTovuPayment');
    await completeOrder();
    await response.arrival;
    return app;
  }

  test('the next start opens the order, and takes its units out of the cart', async () => {
    const app = await closeDuringPayment();
    const store = await restart(app, 'Ana');
    await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
    await waitFor(() => expect(selectCartTotalQuantity(store.getState())).toBe(0));
    expect(await AppStorage.getCartEntries(true)).toEqual(PLUS_CART);
  });

  test('the next start names no cart for products that the customer has taken out', async () => {
    const app = await closeDuringPayment();
    await act(async () => app.store.dispatch(clearCart()));
    app.control('advance-clock', { minutes: 11 });
    await restart(app, 'Ana');
    await screen.findByText("An earlier order wasn't paid, so we won't deliver it.");
  });

  test("the bank's return link completes the payment", async () => {
    const app = await openApp();
    const response = app.hold('PaymentStatus');
    await payByChallengedCard(app.store);
    await response.arrival;
    const store = await restart(app, 'Ana');
    await act(() => openLink('tovu://checkout?redirectResult=passed'));
    expect(screen.queryByText('Delivery')).toBeNull();
    await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
    await waitFor(() => expect(selectCartTotalQuantity(store.getState())).toBe(0));
    await response.release();
  });

  test("the bank's refusal is submitted once, and not for the next order as well", async () => {
    const app = await openApp();
    const response = app.hold('PaymentStatus');
    await payByChallengedCard(app.store);
    await response.arrival;
    await restart(app, 'Ana');
    await act(() => openLink('tovu://checkout?redirectResult=refused'));
    await pressWhenReady('Try Again');
    await waitFor(() => expect(current()).toBe('CartScreen'));
    expect(isOpen('NativeCheckoutScreen')).toBe(false);
    await response.release();
  });

  test("signing out during the bank's check leads to the sign-in, with the cart below", async () => {
    const app = await openApp();
    const response = app.hold('PaymentStatus');
    await payByChallengedCard(app.store);
    await response.arrival;
    const check = app.hold('SubmitAdditionalDetails');
    await act(() => openLink('tovu://checkout?redirectResult=passed'));
    await check.arrival;
    await act(async () => logOutUser());
    expect([isOpen('CartScreen'), isOpen('AuthStack')]).toEqual([true, true]);
    await check.release();
    await response.release();
  });

  test("the bank's return link leads home when nobody is signed in", async () => {
    await openApp();
    await act(async () => logOutUser());
    await act(() => openLink('tovu://checkout?redirectResult=passed'));
    await waitFor(() => expect(isOpen('NativeCheckoutScreen')).toBe(false));
    expect(isOpen('CartScreen')).toBe(false);
  });

  test('another customer is told nothing, and the first one is when they are back', async () => {
    const app = await closeDuringPayment();
    const polls = () => app.variablesOf('PaymentStatus').length;
    const before = polls();
    const store = await restart(app, 'Bruno');
    await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
    expect([current(), polls()]).toEqual(['HomeScreen', before]);

    await act(async () => logOutUser());
    await act(async () => signIn(app.world, store, 'Ana'));
    await waitFor(() => expect(isOpen('OrderScreen')).toBe(true));
  });
});

test('a double tap on "Continue" opens the recommendations, and creates no order behind them', async () => {
  const { variablesOf } = await openApp({ hasRecommendations: true });
  await screen.findByText('Did you forget something?');
  await doubleTap('Continue');
  await doubleTap('Continue to payment');
  await waitFor(() => expect(current()).toBe('NativeCheckoutScreen'));
  expect(variablesOf('addOrder')).toHaveLength(1);
});
