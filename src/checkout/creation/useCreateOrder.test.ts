import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { attribution } from '@/platform/services/attribution';
import { logOutUser } from '@/session/logOutUser';
import { updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { updateUserState } from '@/state/user/userSlice';
import { openCart } from '@/testing/openCheckout';

type Cart = Awaited<ReturnType<typeof openCart>>;

const setFlag = ({ store }: Cart, name: string, isEnabled: boolean) =>
  act(() => void store.dispatch(updateFeatureFlags({ [name]: { isEnabled } })));

test('sends one entry a unit and begins the checkout, even without a device id', async () => {
  vi.spyOn(attribution, 'getDeviceId').mockRejectedValue(new Error('No id'));
  const { createOrder, store, variablesOf } = await openCart();
  expect(await createOrder()).toMatchObject({ screen: 'NativeCheckout' });

  const [variables] = variablesOf('addOrder');
  const { street, route } = store.getState().hub.deliveryAddress;
  expect(variables?.products).toMatchObject(Array.from({ length: 4 }, () => ({ quantity: 1 })));
  expect(variables).not.toHaveProperty('voucher');
  expect(variables).toMatchObject({
    shippingAddress: { firstName: 'Ana', street: route, streetNumber: street },
    billingAddress: variables?.shippingAddress,
    order: { hubId: 'hub-br-sao-paulo', currency: 'BRL' },
    trackingDeviceDetails: { topsortRank: '[null,null,null,null]', os: 'android' },
  });
  const { order, availablePaymentMethods, availableDeliverySlots } = store.getState().checkout;
  expect(order.details?.id).toBeTruthy();
  expect(availablePaymentMethods.savedCards).toHaveLength(2);
  expect(availableDeliverySlots).not.toEqual([]);
});

test('after a change of assortment the order goes to the hub of the new one', async () => {
  const { createOrder, store, variablesOf } = await openCart();
  const hubId = 'hub-br-sao-paulo-plus';
  act(() => void store.dispatch(updateHubState({ hubId, currentAssortment: AssortmentType.Plus })));
  await createOrder();
  expect(variablesOf('addOrder')).toMatchObject([{ order: { hubId } }]);
});

test('an unverified phone stops the order until the customer passes the prompt', async () => {
  const cart = await openCart();
  cart.store.dispatch(updateUserState({ isPhoneVerified: false }));
  setFlag(cart, 'triggerMobileVerification', true);
  expect(await cart.createOrder()).toEqual({ screen: 'PhoneVerification' });
  expect(cart.variablesOf('addOrder')).toEqual([]);
  expect(await cart.createOrder(true)).toMatchObject({ screen: 'NativeCheckout' });
  await AppStorage.setPassVerificationModal(true);
  expect(await cart.createOrder()).toMatchObject({ screen: 'NativeCheckout' });
  expect(cart.variablesOf('addOrder')).toHaveLength(2);
});

test('no order is sent for a customer who signs out while it is prepared', async () => {
  const deviceId = Promise.withResolvers<string>();
  const getDeviceId = vi.spyOn(attribution, 'getDeviceId').mockReturnValue(deviceId.promise);
  const cart = await openCart();
  const outcome = cart.createOrder();
  await vi.waitFor(() => expect(getDeviceId).toHaveBeenCalled());
  act(logOutUser);
  deviceId.resolve('device');
  expect(await outcome).toBeUndefined();
  expect(cart.variablesOf('addOrder')).toEqual([]);
});

test('a refused order reports the reason', async () => {
  const { createOrder, control, products } = await openCart();
  for (const { sku } of products) control('set-stock', { sku, quantity: 0 });
  const message = expect.stringMatching(/createOrder failed with message .*WITHOUT_PRODUCTS/);
  expect(await createOrder()).toMatchObject({ message });
});

test('an order that the server had to shorten begins with that error', async () => {
  const { createOrder, control, products, store } = await openCart();
  control('set-stock', { sku: products[0]?.sku, quantity: 1 });
  await createOrder();
  expect(store.getState().checkout.validationErrors).toEqual(['INVENTORY_UPDATED']);
});

test('without the native checkout the order is created but no checkout begins', async () => {
  const cart = await openCart();
  setFlag(cart, 'NATIVE_CHECKOUT_2_11', false);
  expect(await cart.createOrder()).toMatchObject({ screen: 'WebCheckout' });
  expect(cart.store.getState().checkout.order).toEqual({});
});
