import { expect, test, vi } from 'vitest';
import { setVoucherOnCart } from '@/cart/cartActions';
import { selectCart } from '@/cart/cartSelectors';
import { storeCart } from '@/cart/sync/storedCart';
import { selectCartVoucher } from '@/cart/vouchers/cartVoucherSelectors';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { holdHub, updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { openCart, openCheckout } from '@/testing/openCheckout';
import { confirmCheckout } from '../confirmation/confirmationActions';
import { validateCheckoutForm } from '../confirmation/validateCheckout';
import { checkoutScreenViewed, choose, updateCheckoutOrderDetails } from '../state/checkoutActions';
import { CheckoutStatuses, type OrderFields } from '../state/checkoutRecords';
import { selectCheckoutVoucher } from '../state/checkoutSelectors';
import {
  selectCheckoutDefaultDeliveryNotes,
  selectIsCustomTipApplied,
} from '../state/derivedSelectors';
import { updateUser } from './customerActions';
import { refreshCheckoutOrder, validateOrder } from './orderLoads';
import {
  setCheckoutOrderScheduledDelivery,
  setTip,
  updateDeliveryNotes,
  updateIdentificationInformation,
} from './orderModifiers';
import { addPromoCode, removePromoCode } from './promoCodeActions';

const status = CheckoutStatuses.UPDATING_TIP;

test('each action in flight keeps its own status, and the response replaces the order', async () => {
  const { dispatch, getState } = (await openCheckout()).store;
  const first = dispatch(setTip({ tipPercentage: '10', status }));
  const second = dispatch(setTip({ tipAmount: 'much', status }));
  expect(getState().checkout.checkoutStatus).toMatchObject([{ status }, { status }]);
  await Promise.all([first, second]);
  await expect.poll(() => getState().checkout.checkoutStatus).toEqual([]);
  expect(getState().checkout.order.details?.tip).not.toBe('0.00');
  expect(selectIsCustomTipApplied(getState())).toBe(false);
  await dispatch(setTip({ tipAmount: '7.51', status }));
  expect(selectIsCustomTipApplied(getState())).toBe(true);
});

test.each([
  [
    '[{"type":"Error","details":"Too much"},{"type":"misc","title":"MaxCap","details":"0.3"}]',
    { errorType: 'TalonOneError', errorMessage: 'Too much', maxCapValueFromError: 0.3 },
    '0.3',
  ],
  [
    '[{"type":"Internal Error","title":"CouponNotFound"}]',
    { errorType: 'CouponNotFound', errorMessage: "We don't know this coupon code." },
    undefined,
  ],
  [
    'Plain text',
    { errorType: 'UnknownError', errorMessage: 'Something went wrong, please try again.' },
    undefined,
  ],
])('a promo code refused with %s', async (message, rejection, maxDiscountCap) => {
  const { store, control } = await openCheckout();
  control('add-fault', { kind: 'graphql-error', operation: 'AddVoucher', message });
  const logError = vi.spyOn(LOG, 'error');
  clearRecordedCalls();
  const { payload } = await store.dispatch(addPromoCode({ promoCode: 'X', status }));
  expect(payload).toEqual(rejection);
  expect(store.getState().checkout).toMatchObject({ hasPromoErrors: true, maxDiscountCap });
  expect(logError).toHaveBeenCalledTimes(rejection.errorType === 'UnknownError' ? 1 : 0);
  expect(recordedCalls('analytics').map(({ args }) => args[0])).toEqual([
    expect.objectContaining({ name: 'X', status: 'Failure' }),
    { 'Checkout Error Type': 'Promo Code Failed' },
  ]);
});

test('a code that the order has accepted is in the stored cart at once, priced or not', async () => {
  const { store, control } = await openCheckout();
  control('add-fault', { kind: 'drop-after', operation: 'AddVoucher' });
  control('add-fault', { kind: 'graphql-error', operation: 'AddCartState', count: 9 });
  await store.dispatch(addPromoCode({ promoCode: 'tovu10', status }));
  expect(selectCartVoucher(store.getState())).toBe('TOVU10');
  expect(await AppStorage.getCartVoucher()).toBe('TOVU10');
});

test.each([
  ['open is that of the next order', true, 'TOVU10'],
  ['left does not replace the one typed in the cart since', false, 'METADE'],
])('a code that the order accepts with the checkout %s', async (_case, isOpen, next) => {
  const { store, intercept } = await openCheckout();
  const { dispatch, getState } = store;
  if (isOpen) dispatch(holdHub());
  const response = Promise.withResolvers<void>();
  intercept('AddVoucher', (_operation, forward) => response.promise.then(forward));
  const request = dispatch(addPromoCode({ promoCode: 'TOVU10', status }));
  await dispatch(setVoucherOnCart({ voucher: 'METADE' }));
  response.resolve();
  await request;
  expect(selectCartVoucher(getState())).toBe(next);
});

test("a code that the order accepts late is not for the other assortment's cart", async () => {
  const { store, intercept } = await openCheckout();
  const { dispatch, getState } = store;
  storeCart({ tea: [{}] }, true);
  const response = Promise.withResolvers<void>();
  intercept('AddVoucher', (_operation, forward) => response.promise.then(forward));
  const request = dispatch(addPromoCode({ promoCode: 'TOVU10', status }));
  dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
  await expect.poll(() => selectCart(getState())).toEqual({ tea: [{}] });
  response.resolve();
  await request;
  expect(selectCheckoutVoucher(getState())).toBe('TOVU10');
  expect(selectCartVoucher(getState())).toBeUndefined();
});

test('a coupon that an open order loses leaves the cart, however it was typed', async () => {
  const { store, world, createOrder } = await openCart();
  const { dispatch, getState } = store;
  await dispatch(setVoucherOnCart({ voucher: 'tovu10' }));
  await createOrder();
  const voucher = world.vouchers.get('TOVU10');
  if (voucher) voucher.usesLeft = 0;
  await dispatch(validateOrder({ status }));
  await dispatch(refreshCheckoutOrder({ status }));
  expect(selectCartVoucher(getState())).toBeUndefined();
});

test.each([
  ['that succeeds', undefined, undefined, true],
  ['whose responses are lost', undefined, 'drop-after', true],
  ['that fails, so that the checkout still shows it', 'TOVU10', 'graphql-error', true],
  ['that fails once the customer has left the checkout', undefined, 'graphql-error', false],
])('after a removal %s, the next order has the coupon %s', async (...[, next, kind, isOpen]) => {
  const { store, control } = await openCheckout();
  const { dispatch, getState } = store;
  if (isOpen) dispatch(holdHub());
  await dispatch(addPromoCode({ promoCode: 'TOVU10', status }));
  if (kind) control('add-fault', { kind, operation: 'RemoveVoucher', count: 3 });
  const removal = dispatch(removePromoCode({ promoCode: 'TOVU10', status }));
  expect(selectCartVoucher(getState())).toBeUndefined();
  expect(await AppStorage.getCartVoucher()).toBeUndefined();
  await removal;
  await expect.poll(() => getState().checkout.checkoutStatus, { timeout: 9000 }).toEqual([]);
  expect(selectCartVoucher(getState())).toBe(next);
  expect(await AppStorage.getCartVoucher()).toBe(next);
});

test('a coupon that the customer applies again stays when its removal is answered late', async () => {
  const { store, intercept } = await openCheckout();
  const { dispatch, getState } = store;
  await dispatch(addPromoCode({ promoCode: 'TOVU10', status }));
  const response = Promise.withResolvers<void>();
  intercept('RemoveVoucher', (_operation, forward) => response.promise.then(forward));
  const removal = dispatch(removePromoCode({ promoCode: 'TOVU10', status }));
  await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  response.resolve();
  await removal;
  expect(selectCartVoucher(getState())).toBe('TOVU10');
});

test('the form is complete once it has the document and the slot that the hub needs', async () => {
  const { store, control, createOrder, variablesOf } = await openCart();
  const { dispatch, getState } = store;
  control('set-hub-settings', { settings: { enableIdentificationInfo: true } });
  const deliveryMode = { isEnabled: true, metadata: { deliveryMode: 'SCHEDULED_ONLY' } };
  await createOrder();
  dispatch(updateFeatureFlags({ deliveryMode }));
  expect(dispatch(validateCheckoutForm())).toBe(false);
  expect(getState().checkout.validationErrors).toEqual([
    'MISSING_TAX_DETAILS',
    'MISSING_DELIVERY_TIME_SLOT',
  ]);

  await dispatch(
    updateIdentificationInformation({ documentType: 'nit', documentNumber: '9001234567', status }),
  );
  expect(variablesOf('UpdateTaxDetails')).toMatchObject([{ entityType: 'company' }]);
  expect(getState().checkout.validationErrors).toEqual(['MISSING_DELIVERY_TIME_SLOT']);
  const slotId = getState().checkout.availableDeliverySlots[0]?.id ?? '';
  await dispatch(setCheckoutOrderScheduledDelivery({ slotId, slotTitle: 'Soon', status }));
  expect(dispatch(validateCheckoutForm())).toBe(true);
});

test('a change that fails shows a notice until it is tried again', async () => {
  const { store, control } = await openCheckout();
  const slotId = store.getState().checkout.availableDeliverySlots[0]?.id ?? '';
  const changes = [
    () => store.dispatch(setTip({ tipPercentage: '10', status })),
    () => store.dispatch(setCheckoutOrderScheduledDelivery({ slotId, slotTitle: 'Soon', status })),
  ];
  for (const change of changes) {
    control('add-fault', { kind: 'graphql-error', operation: '*' });
    await change();
    expect(store.getState().checkout.errorNotification).toMatch(/Something went wrong/);
    await change();
    expect(store.getState().checkout.errorNotification).toBeUndefined();
  }
});

type Shop = Awaited<ReturnType<typeof openCheckout>>;

test.each<[string, (shop: Shop, slotId: string) => unknown]>([
  ['has filled up', ({ world }, slotId) => world.fullSlots.add(slotId)],
  ['has passed its cut-off', ({ control }) => control('advance-clock', { minutes: 24 * 60 })],
])('a slot that %s since it was listed is reported until another is chosen', async (_how, lose) => {
  const shop = await openCheckout();
  const { dispatch, getState } = shop.store;
  const notice = () => getState().checkout.errorNotification;
  const choose = (slotId = '') =>
    dispatch(setCheckoutOrderScheduledDelivery({ slotId, slotTitle: 'Soon', status }));
  const slotId = getState().checkout.availableDeliverySlots[0]?.id ?? '';
  lose(shop, slotId);
  await choose(slotId);
  await expect.poll(notice).toMatch(/time slot you chose is no longer available/);
  await choose(getState().checkout.availableDeliverySlots.at(-1)?.id);
  expect(notice()).toBeUndefined();
});

test("emptied delivery notes win over the address's", async () => {
  const { dispatch, getState } = (await openCheckout()).store;
  await dispatch(updateDeliveryNotes({ aptNumber: ' 7B ', riderNotes: ' ', status }));
  const state = getState();
  const hub = { ...state.hub, deliveryAddress: { deliveryInstructions: 'Ring', aptNumber: '1' } };
  expect(selectCheckoutDefaultDeliveryNotes({ ...state, hub })).toEqual({
    defaultAptNumber: '7B',
    defaultRiderNote: '',
  });
});

test.each([
  ['a saved note', { aptNumber: '', riderNotes: 'Ring twice' }, {}],
  ["the address's note", undefined, { deliveryInstructions: 'Ring twice' }],
  ["the address's flat", undefined, { aptNumber: '7B' }],
])('%s that the confirmation deletes is not on the order', async (_name, saved, address) => {
  const { store, world, variablesOf } = await openCheckout();
  const { dispatch, getState } = store;
  const { deliveryAddress } = getState().hub;
  const empty = { aptNumber: '', deliveryInstructions: '' };
  dispatch(updateHubState({ deliveryAddress: { ...deliveryAddress, ...empty, ...address } }));
  if (saved) await dispatch(updateDeliveryNotes({ ...saved, status }));
  const emptied = { aptNumber: '', riderNotes: '' };
  dispatch(choose(emptied));
  await dispatch(confirmCheckout(emptied));
  expect(variablesOf('AddAttributes')).toHaveLength(saved ? 2 : 1);
  expect(world.orders.get(getState().checkout.order.details?.id ?? '')?.attributes).toEqual([
    { name: 'apartmentsNumber', value: '' },
    { name: 'riderNotes', value: '' },
  ]);
});

test.each([
  [17, 'yes', expect.stringContaining('over 18')],
  [17, 'no', undefined],
  [19, 'yes', undefined],
])(
  'a customer of %d gives a birth date for an order that asks for it: %s',
  async (age, isAsked, notification) => {
    const { dispatch, getState } = (await openCheckout({ customer: 'Clara' })).store;
    const products = [{ cmsMetadata: { age_verification_required: isAsked } }];
    const order = { ...getState().checkout.order.details, products } as OrderFields;
    dispatch(updateCheckoutOrderDetails(order));
    const birthDate = `01/01/${new Date().getFullYear() - age}`;
    await dispatch(updateUser({ birthDate, status }));
    expect(getState().user).toMatchObject({ birthdate: birthDate, firstName: 'Clara' });
    expect(getState().checkout.errorNotification).toEqual(notification);
  },
);

test('the screen view reports one price a unit', async () => {
  const { store, products } = await openCheckout();
  clearRecordedCalls();
  store.dispatch(checkoutScreenViewed());
  const [attributes] = recordedCalls('analytics').map(({ args }) => args[0]);
  const prices = (attributes as { 'SKU Price': string[] })['SKU Price'].map(Number);
  const ascending = (a: number, b: number) => a - b;
  expect(prices.sort(ascending)).toEqual(
    products.flatMap(({ amount }) => [amount, amount]).sort(ascending),
  );
});
