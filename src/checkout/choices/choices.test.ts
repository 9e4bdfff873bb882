import { act } from '@testing-library/react';
import { TimeoutError } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { setVoucherOnCart } from '@/cart/cartActions';
import { selectCart } from '@/cart/cartSelectors';
import { clearCart, resetCart, setCart } from '@/cart/cartSlice';
import { switchCartToNewAssortmentCartListenerPromise } from '@/cart/sync/cartSwap';
import { storeCart } from '@/cart/sync/storedCart';
import { selectCartVoucher } from '@/cart/vouchers/cartVoucherSelectors';
import { logOutUser } from '@/session/logOutUser';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { endSession, updateFeatureFlags } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { openCart } from '@/testing/openCheckout';
import { moveTo } from '@/testing/openShop';
import { signIn } from '@/testing/signIn';
import { validateCheckoutForm } from '../confirmation/validateCheckout';
import {
  addFreeDeliveryToken,
  addPoints,
  applyRefundWallet,
  removeFreeDeliveryToken,
  removePoints,
  removeRefundWallet,
  setCheckoutOrderInstantDelivery,
  setCheckoutOrderScheduledDelivery,
  setTip,
  updateDeliveryNotes,
} from '../order/orderModifiers';
import {
  selectAvailablePaymentMethodList,
  selectChosenPaymentMethod,
} from '../payments/paymentMethodList';
import { rememberPayment, settlePayment } from '../payments/settlePayment';
import {
  choose,
  clearCheckoutState,
  setCheckoutState,
  setSelectedPaymentMethod,
} from '../state/checkoutActions';
import { CheckoutStatuses, type Choices, type ChosenSlot } from '../state/checkoutRecords';
import {
  selectAvailableDeliverySlots,
  selectHasSavedCardsLoadFailed,
} from '../state/checkoutSelectors';
import {
  selectCheckoutDefaultDeliveryNotes,
  selectIsCheckoutLoading,
} from '../state/derivedSelectors';
import { choicesOfToday, findPurchase } from './findPurchase';

const status = CheckoutStatuses.UPDATING_TIP;

const offerDelivery = (deliveryMode: string) =>
  updateFeatureFlags({ deliveryMode: { isEnabled: true, metadata: { deliveryMode } } });

/** A checkout whose customer has chosen everything there is. */
async function openWithChoices() {
  // The cart of the previous test may still wait to be stored.
  storeCart({}, true);
  const cart = await openCart();
  const { store, world, createOrder } = cart;
  const { dispatch, getState } = store;
  dispatch(offerDelivery('INSTANT_OR_SCHEDULED'));
  await createOrder();
  const details = () => getState().checkout.order.details;
  const slotId = selectAvailableDeliverySlots(getState())[3]?.id ?? '';
  await dispatch(setCheckoutOrderScheduledDelivery({ slotId, slotTitle: '', status }));
  await dispatch(setTip({ tipPercentage: '10', status }));
  await dispatch(addPoints({ points: 1250, status }));
  await dispatch(addFreeDeliveryToken({ status }));
  await dispatch(applyRefundWallet({ status }));
  dispatch(choose({ riderNotes: 'Ring twice' }));
  return {
    ...cart,
    dispatch,
    details,
    slotId,
    person: () => world.people.get(world.orders.get(details()?.id ?? '')?.personId ?? ''),
    checkout: () => getState().checkout,
    isIdle: () => expect.poll(() => selectIsCheckoutLoading(getState())).toBe(false),
    orderAgain: async () => {
      await createOrder();
      return details();
    },
  };
}

type Shop = Awaited<ReturnType<typeof openWithChoices>>;

test('the next order has the same total, slot and notes, after a restart too', async () => {
  const shop = await openWithChoices();
  const { id, cashPayment, deliveryProperties } = shop.details() ?? {};
  expect(deliveryProperties).toMatchObject({ freeDeliveryTokenUsed: true });
  const next = await shop.orderAgain();
  expect(next?.id).not.toBe(id);
  expect(next).toMatchObject({ cashPayment, deliveryProperties });
  shop.dispatch(clearCheckoutState());
  expect(await shop.orderAgain()).toMatchObject({ cashPayment, deliveryProperties });
  expect(selectCheckoutDefaultDeliveryNotes(shop.store.getState())).toMatchObject({
    defaultRiderNote: 'Ring twice',
  });
  expect(shop.checkout().errorNotification).toBeUndefined();
});

test('only what the new order lacks is sent', async () => {
  const shop = await openWithChoices();
  shop.intercept('addOrder', async (_operation, forward) => {
    const response = await forward();
    const { data } = await response.json();
    data.addOrder.order.tip = shop.details()?.tip;
    return Response.json({ data });
  });
  await shop.orderAgain();
  expect(shop.variablesOf('SetChoices')[0]).toMatchObject({ addsPoints: true, hasTip: false });
});

test('what the customer has turned off stays off where a new order begins with it', async () => {
  const shop = await openWithChoices();
  for (const remove of [removePoints, removeFreeDeliveryToken, removeRefundWallet]) {
    await shop.dispatch(remove({ status }));
  }
  shop.intercept('addOrder', async (_operation, forward) => {
    const { data } = await (await forward()).json();
    const { order } = data.addOrder;
    const defaults = { points: 1250, usesDeliveryToken: true, usesWallet: true };
    Object.assign(shop.world.orders.get(order.id) ?? {}, defaults);
    Object.assign(order, { pointsDiscountUnits: '1250', refundWalletPayment: '18.50' });
    order.deliveryProperties.freeDeliveryTokenUsed = true;
    return Response.json({ data });
  });
  expect(await shop.orderAgain()).toMatchObject({
    pointsDiscountUnits: '0',
    refundWalletPayment: '0.00',
    deliveryProperties: { freeDeliveryTokenUsed: false },
  });
});

test.each<[string, (shop: Shop) => unknown]>([
  [
    'empties the cart',
    ({ dispatch, store }) => {
      const cart = selectCart(store.getState());
      dispatch(resetCart());
      dispatch(setCart(cart));
    },
  ],
  [
    'has signed out',
    async ({ world, store }) => {
      logOutUser();
      await signIn(world, store, 'Ana');
    },
  ],
  [
    'is another',
    async ({ world, store, dispatch }) => {
      dispatch(endSession());
      await signIn(world, store, 'Bruno');
    },
  ],
])('a customer who %s begins with nothing chosen', async (_name, leave) => {
  const shop = await openWithChoices();
  await act(async () => leave(shop));
  expect(await shop.orderAgain()).toMatchObject({
    tip: '0.00',
    deliveryProperties: { deliveryType: 'INSTANT' },
  });
  expect(shop.checkout().purchase.choices).toEqual({});
});

test('a corrected address keeps all but the notes for the door', async () => {
  const shop = await openWithChoices();
  const { cashPayment, deliveryProperties } = shop.details() ?? {};
  const { deliveryAddress } = shop.store.getState().hub;
  const lat = Number(deliveryAddress.lat) + 0.0001;
  act(() => void shop.dispatch(updateHubState({ deliveryAddress: { ...deliveryAddress, lat } })));
  expect(await shop.orderAgain()).toMatchObject({ cashPayment, deliveryProperties });
  expect(shop.checkout().purchase.choices).toMatchObject({ tip: { tipPercentage: '10' } });
  expect(shop.checkout().purchase.choices).not.toHaveProperty('riderNotes');
});

test('at an address with another hub and assortment, the order comes at the same time', async () => {
  const shop = await openWithChoices();
  const { delivery } = shop.checkout().purchase.choices;
  await act(() => moveTo(shop.store, 'Only SuperTovu'));
  await switchCartToNewAssortmentCartListenerPromise;
  const { isPlus, choices } = await findPurchase(shop.store.getState());
  expect(isPlus).toBe(true);
  expect(choices.tip).toEqual({ tipPercentage: '10' });
  const slotId = shop.slotId.replace('hub-br-sao-paulo', 'hub-br-sao-paulo-plus');
  expect(choices.delivery).toEqual({ ...(delivery as ChosenSlot), slotId });
});

test('a cart that came along from Tovu and is emptied in SuperTovu leaves nothing chosen', async () => {
  const shop = await openWithChoices();
  await act(() => moveTo(shop.store, 'Only SuperTovu'));
  await switchCartToNewAssortmentCartListenerPromise;
  const cart = selectCart(shop.store.getState());
  shop.dispatch(clearCart());
  shop.dispatch(setCart(cart));
  await vi.waitFor(async () =>
    expect((await findPurchase(shop.store.getState())).choices).toEqual({}),
  );
});

test('what was chosen returns with units that SuperTovu does not sell', async () => {
  const shop = await openWithChoices();
  shop.dispatch(updateFeatureFlags({ enableT1toCart: { isEnabled: true } }));
  await shop.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  for (const { sku } of shop.products) shop.world.offers.get('hub-br-sao-paulo-plus')?.delete(sku);
  await act(() => moveTo(shop.store, 'Only SuperTovu'));
  await expect.poll(() => selectCart(shop.store.getState())).toEqual({});
  await act(() => moveTo(shop.store, 'São Paulo'));
  await expect.poll(() => Object.keys(selectCart(shop.store.getState()))).toHaveLength(2);
  const { choices } = await findPurchase(shop.store.getState());
  expect(choices.tip).toEqual({ tipPercentage: '10' });
  await expect.poll(() => selectCartVoucher(shop.store.getState())).toBe('TOVU10');
});

test('what was chosen for a Tovu order is not for a SuperTovu order of other products', async () => {
  const shop = await openWithChoices();
  await AppStorage.setCartEntries({ soap: [{}] }, true);
  const switchTo = async (assortmentType: AssortmentType) => {
    act(() => void shop.dispatch(updateCurrentAssortment({ assortmentType })));
    await switchCartToNewAssortmentCartListenerPromise;
    return (await findPurchase(shop.store.getState())).choices;
  };
  expect(await switchTo(AssortmentType.Plus)).toEqual({});
  expect(await switchTo(AssortmentType.Core)).toMatchObject({ tip: { tipPercentage: '10' } });
});

const kept = ['aptNumber', 'document'];
const all = [...kept, 'delivery', 'riderNotes', 'tip', 'usesWallet'];

test.each<[chosenAt: string, slotEnd: string, now: string, left: string[]]>([
  ['2026-03-10T06:00', '2026-03-10T12:00', '2026-03-10T18:00', all],
  ['2026-03-09T23:00', '2026-03-10T00:00', '2026-03-10T00:30', all],
  ['2026-03-09T12:00', '2026-03-10T20:00', '2026-03-10T18:00', all],
  ['2026-03-09T12:00', '2026-03-09T20:00', '2026-03-10T18:00', kept],
])('of what was chosen at %s, for a slot until %s, at %s still holds: %j', (...args) => {
  const [chosenAt, slotEnd, now, left] = args;
  const choices: Choices = {
    aptNumber: '42',
    document: { documentType: 'cpf', documentNumber: '52998224725' },
    delivery: { slotId: '', slotEnd },
    riderNotes: 'Back on Friday',
    tip: { tipAmount: '5' },
    usesWallet: true,
  };
  const purchase = { owner: '', isPlus: false, chosenAt: Date.parse(chosenAt), choices };
  expect(Object.keys(choicesOfToday(purchase, Date.parse(now)))).toEqual(left);
});

test('the next order is paid by the same card, although the cards cannot be loaded again', async () => {
  const shop = await openWithChoices();
  const { getState } = shop.store;
  const card = selectAvailablePaymentMethodList(getState()).find(({ type }) => type === 'card');
  shop.dispatch(setSelectedPaymentMethod(card));
  shop.intercept('getPaymentMethods', () => Promise.reject(new Error('No connection')));
  await shop.orderAgain();
  expect(selectHasSavedCardsLoadFailed(getState())).toBe(true);
  expect(selectChosenPaymentMethod(getState())).toEqual(card);
});

test('the cards of one country are not offered in another', async () => {
  const shop = await openWithChoices();
  const cards = () => shop.checkout().availablePaymentMethods.savedCards;
  expect(cards()).not.toEqual([]);
  shop.dispatch(setCheckoutState({ configuration: { currencyCode: 'MXN' } }));
  expect(cards()).toEqual([]);
});

test('notes that were typed for one flat do not go to another in the same house', async () => {
  const shop = await openWithChoices();
  const { deliveryAddress } = shop.store.getState().hub;
  const next = { ...deliveryAddress, aptNumber: '34', deliveryInstructions: '' };
  act(() => {
    shop.dispatch(choose({ aptNumber: '7' }));
    shop.dispatch(updateHubState({ deliveryAddress: next }));
  });
  expect(await shop.orderAgain()).toMatchObject({ tip: '5.60' });
  expect(selectCheckoutDefaultDeliveryNotes(shop.store.getState())).toEqual({
    defaultAptNumber: '34',
    defaultRiderNote: '',
  });
});

test('a payment ends the purchase whose units came along from the other cart, too', async () => {
  const shop = await openWithChoices();
  const purchase = { owner: 'Ana', isPlus: true, choices: { riderNotes: 'Ring twice' } };
  await AppStorage.setPurchase(true, purchase);
  await rememberPayment(shop.store.getState());
  await shop.dispatch(settlePayment(shop.details()?.id ?? '', 'paid'));
  expect(await AppStorage.getPurchase(true)).toBeUndefined();
});

test('a refused tip does not take back the one that was chosen after it', async () => {
  const shop = await openWithChoices();
  const recover = shop.intercept('SetTip', async () => {
    recover();
    return Response.json({ errors: [{ message: 'No' }], data: null });
  });
  await Promise.all(['5', '7'].map((tipAmount) => shop.dispatch(setTip({ tipAmount, status }))));
  await shop.isIdle();
  expect(await shop.orderAgain()).toMatchObject({ tip: '7.00' });
});

test('a tip that is chosen while an earlier one is being refused is not called lost', async () => {
  const shop = await openWithChoices();
  shop.dispatch(choose({ tip: { tipPercentage: '99' } }));
  const response = Promise.withResolvers<void>();
  shop.intercept('SetChoices', async (_operation, forward) => {
    await response.promise;
    return forward();
  });
  expect(shop.dispatch(validateCheckoutForm())).toBe(false);
  await expect.poll(() => shop.variablesOf('SetChoices')).toHaveLength(1);
  const change = shop.dispatch(setTip({ tipAmount: '7', status }));
  response.resolve();
  await change;
  expect(shop.checkout().errorNotification).toBeUndefined();
  expect(await shop.orderAgain()).toMatchObject({ tip: '7.00' });
});

test('a change whose response is empty is not taken for a refusal', async () => {
  const shop = await openWithChoices();
  shop.intercept('SetTip', async (_operation, forward) => {
    await forward();
    return Response.json({ data: { setTip: null } });
  });
  await shop.dispatch(setTip({ tipAmount: '5', status }));
  await shop.isIdle();
  expect(shop.details()).toMatchObject({ tip: '5.00' });
  expect(shop.dispatch(validateCheckoutForm())).toBe(true);
});

test('a response without the order leaves the one in the checkout', async () => {
  const shop = await openWithChoices();
  shop.intercept('SetTip', async () =>
    Response.json({ data: { setTip: { status: 'SUCCESS', message: null, order: null } } }),
  );
  await shop.dispatch(setTip({ tipAmount: '5', status }));
  expect(shop.details()).toMatchObject({ tip: '5.60' });
  expect(shop.dispatch(validateCheckoutForm())).toBe(false);
  await shop.isIdle();
  expect(shop.details()).toMatchObject({ tip: '5.00' });
});

test.each([
  ['in the checkout', [endSession]],
  ['while the app was closed', [clearCheckoutState, endSession]],
  ['before the app was closed', [endSession, clearCheckoutState]],
])(
  'a customer whose session has ended %s goes on with what was chosen',
  async (_when, happenings) => {
    const shop = await openWithChoices();
    const { cashPayment, deliveryProperties } = shop.details() ?? {};
    await act(async () => {
      for (const happening of happenings) shop.dispatch(happening());
      await signIn(shop.world, shop.store, 'Ana');
    });
    expect(await shop.orderAgain()).toMatchObject({ cashPayment, deliveryProperties });
  },
);

test('points that are gone are named, and the order goes on without them', async () => {
  const shop = await openWithChoices();
  Object.assign(shop.person() ?? {}, { points: 0 });
  await shop.orderAgain();
  expect(shop.checkout().errorNotification).toMatch(/^No longer available: points\./);
  expect(shop.dispatch(validateCheckoutForm())).toBe(true);
});

test('points that were spent in part are used as far as they go', async () => {
  const shop = await openWithChoices();
  shop.intercept('addOrder', async (_operation, forward) => {
    const response = await forward();
    Object.assign(shop.person() ?? {}, { points: 800 });
    return response;
  });
  expect(await shop.orderAgain()).toMatchObject({ pointsDiscountUnits: '800' });
  expect(shop.checkout().errorNotification).toBeUndefined();
});

test.each(['for now', 'for another slot'])(
  'after a slot has filled up nothing is ordered until the customer orders %s',
  async (time) => {
    const shop = await openWithChoices();
    shop.world.fullSlots.add(shop.slotId);
    await shop.orderAgain();
    expect(shop.checkout().errorNotification).toMatch(/time slot you chose is no longer available/);
    for (let press = 0; press < 2; press += 1) {
      expect(shop.dispatch(validateCheckoutForm())).toBe(false);
      await shop.isIdle();
      expect(shop.checkout().validationErrors).toEqual(['MISSING_DELIVERY_TIME_SLOT']);
    }
    const slotId = selectAvailableDeliverySlots(shop.store.getState()).at(-1)?.id ?? '';
    await (time === 'for now'
      ? shop.dispatch(setCheckoutOrderInstantDelivery({ status }))
      : shop.dispatch(setCheckoutOrderScheduledDelivery({ slotId, slotTitle: '', status })));
    expect(shop.dispatch(validateCheckoutForm())).toBe(true);
  },
);

test('an order whose new slot is refused does not leave at the time before', async () => {
  const shop = await openWithChoices();
  const slotId = selectAvailableDeliverySlots(shop.store.getState()).at(-1)?.id ?? '';
  shop.world.fullSlots.add(slotId);
  await shop.dispatch(setCheckoutOrderScheduledDelivery({ slotId, slotTitle: '', status }));
  await shop.isIdle();
  expect(shop.details()?.deliveryProperties?.scheduledDeliverySlot?.slotId).toBe(shop.slotId);
  expect(shop.dispatch(validateCheckoutForm())).toBe(false);
  await shop.isIdle();
});

test('a lost slot is named and given up where the store has stopped scheduling', async () => {
  const shop = await openWithChoices();
  shop.world.fullSlots.add(shop.slotId);
  act(() => void shop.dispatch(offerDelivery('INSTANT')));
  await shop.orderAgain();
  expect(shop.checkout().errorNotification).toMatch(/^No longer available: delivery time\./);
  expect(shop.dispatch(validateCheckoutForm())).toBe(true);
});

test.each<[string, () => Promise<Response>]>([
  ['gets no response', () => Promise.reject(new TimeoutError())],
  ['fails', async () => Response.json({ errors: [{ message: 'Down' }], data: null })],
])(
  'choices whose request %s are kept, named, and set by the main button',
  async (_name, respond) => {
    const shop = await openWithChoices();
    const { cashPayment, deliveryProperties } = shop.details() ?? {};
    const recover = shop.intercept('SetChoices', respond);
    expect(await shop.orderAgain()).toMatchObject({ tip: '0.00', pointsDiscountUnits: '0' });
    expect(shop.checkout().errorNotification).toBe(
      "We couldn't add this to your order: delivery time, free delivery, tip, points, wallet credit. Please try again.",
    );
    recover();
    expect(shop.dispatch(validateCheckoutForm())).toBe(false);
    await shop.isIdle();
    expect(shop.details()).toMatchObject({ cashPayment, deliveryProperties });
    expect(shop.checkout().errorNotification).toBeUndefined();
    expect(shop.dispatch(validateCheckoutForm())).toBe(true);
  },
);

test('changes reach the server in the order of the presses, whatever their responses take', async () => {
  const shop = await openWithChoices();
  const response = Promise.withResolvers<void>();
  shop.intercept('SetTip', async (_operation, forward) => {
    const late = await forward();
    await response.promise;
    return late;
  });
  const notes = { aptNumber: '7', riderNotes: '', status };
  const outcomes = [
    shop.dispatch(setTip({ tipAmount: '5', status })),
    shop.dispatch(updateDeliveryNotes(notes)),
    shop.dispatch(setCheckoutOrderInstantDelivery({ status })),
  ];
  await expect.poll(() => shop.variablesOf('SetTip')).toHaveLength(2);
  expect(shop.variablesOf('AddAttributes')).toEqual([]);
  response.resolve();
  await Promise.all(outcomes);
  expect(shop.operations.slice(-3).map(({ name }) => name)).toEqual([
    'SetTip',
    'AddAttributes',
    'SetInstantDelivery',
  ]);
  expect(shop.details()).toMatchObject({
    tip: '5.00',
    deliveryProperties: { deliveryType: 'INSTANT' },
  });
});

test('after a refusal the control offers what the customer has left', async () => {
  const { createOrder, store, world } = await openCart();
  await createOrder();
  const order = [...world.orders.values()].at(-1);
  Object.assign(world.people.get(order?.personId ?? '') ?? {}, { points: 800 });
  await store.dispatch(addPoints({ points: 1250, status }));
  const offered = () => store.getState().checkout.order.details?.totalAvailableUnits;
  await expect.poll(offered).toMatchObject([{ type: 'POINTS', value: '800' }]);
  expect(store.getState().checkout.purchase.choices.usesPoints).toBeUndefined();
});
