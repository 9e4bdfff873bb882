import { act, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { setCart } from '@/cart/cartSlice';
import * as links from '@/platform/navigation/links';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { settleOrderAddress } from '@/session/syncSavedAddress';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { fill, press } from '@/testing/formActions';
import { openCartScreen } from '@/testing/openCartScreen';
import { exampleAddress } from '../../../../server/testing/customers.ts';

const off = { isEnabled: false };

async function openImport(options?: Parameters<typeof openCartScreen>[0]) {
  const cart = await openCartScreen({ units: {}, ...options });
  await press('Add assembled bag on the website');
  const isClosed = () => waitFor(() => expect(cart.openRoutes()?.at(-1)).toBe('CartScreen'));
  return { ...cart, isClosed };
}

async function confirm(code: string) {
  await fill('Code', code);
  await press('Confirm');
}

test.each([
  ['an unknown code', '999999', {}, 'Invalid code'],
  ['a list without products', '100000', {}, 'Invalid code'],
  ['an address without a position', '246810', {}, 'Invalid code'],
  ['core without core', '112233', { showCoreAssortment: off }, 'Only SuperTovu is available'],
  ['plus without plus', '445566', { tovuPlusV1: off }, 'SuperTovu is not available'],
])('%s is refused and changes nothing', async (_case, code, flags, message) => {
  const { store, world } = await openImport({ flags });
  Object.assign(world.shoppingLists.get('246810') ?? {}, { address: '{"formattedAddress":"Rua"}' });
  const { deliveryAddress } = store.getState().hub;
  await confirm(code);
  expect((await screen.findByRole('alert')).textContent).toContain(message);
  expect(selectCartTotalQuantity(store.getState())).toBe(0);
  expect(store.getState().hub.deliveryAddress).toBe(deliveryAddress);
});

test('without a connection a correct code is not called invalid', async () => {
  const { interceptAll } = await openImport();
  vi.spyOn(console, 'error').mockReturnValue();
  const restore = interceptAll();
  await confirm('246810');
  const alert = await screen.findByRole('alert');
  expect(alert.textContent).toContain('Something went wrong');
  restore();
});

test("a SuperTovu list lands in SuperTovu's own cart, with what only SuperTovu sells", async () => {
  const { store, world, isClosed, skuOf } = await openImport();
  const core = { [skuOf('Ketchup')]: [{}] };
  act(() => void store.dispatch(setCart(core)));
  const [plusOnly] = [...(world.offers.get('hub-br-sao-paulo-plus')?.values() ?? [])].filter(
    ({ sku, quantity }) => quantity > 0 && !world.offers.get('hub-br-sao-paulo')?.has(sku),
  );
  const sku = plusOnly?.sku ?? '';
  Object.assign(world.shoppingLists.get('135790') ?? {}, { products: [{ sku, quantity: 1 }] });
  localStorage.setItem('plusCart', JSON.stringify({ [sku]: [{}] }));
  await confirm('135790');
  await isClosed();
  expect(store.getState().hub.currentAssortment).toBe('PLUS');
  expect(Object.keys(store.getState().cart.productsMap)).toEqual([sku]);

  act(() => void store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Core })));
  await waitFor(() => expect(store.getState().cart.productsMap).toEqual(core));
});

test('a product that the hub lacks is left out, with a notice', async () => {
  const { store, isClosed } = await openImport();
  const { deliveryAddress } = store.getState().hub;
  await confirm('404404');
  await isClosed();
  await screen.findByText(/removed from your bag due to availability/);
  expect(selectCartTotalQuantity(store.getState())).toBe(6);
  expect(store.getState().hub.deliveryAddress).toBe(deliveryAddress);
});

const elsewhere = { formattedAddress: 'Rua Augusta, 1510', lat: -23.5564, lng: -46.6583 };
const office = {
  formattedAddress: 'Avenida Paulista, 1000',
  aptNumber: '12º andar',
  lat: -23.5655,
  lng: -46.652,
};

test.each([
  ['of a guest', elsewhere, undefined],
  ['of another customer', { ...elsewhere, id: 'address-of-another-customer' }, undefined],
  ['of their own', { ...office, id: 'address-ana-office' }, 'address-ana-office'],
])('an order for a list %s goes to its address, not home', async (_case, address, id) => {
  const { store, world, isClosed } = await openImport({ customer: 'Ana' });
  Object.assign(world.shoppingLists.get('246810') ?? {}, { address: JSON.stringify(address) });
  await confirm('246810');
  await isClosed();
  expect(await act(() => store.dispatch(settleOrderAddress()).unwrap())).toBeUndefined();
  const { lat, lng } = address;
  expect(store.getState().hub.deliveryAddress).toMatchObject({ lat, lng });
  expect(store.getState().hub.deliveryAddress.id).toBe(id);
});

test.each([
  ['the same flat keeps its instructions', 'Ring twice', {}, 'Ring twice'],
  [
    'a flat of the same number in the next tower goes there',
    '',
    { deliveryInstructions: 'Tower B' },
    'Tower B',
  ],
  ['the home goes there from the same number next door', 'Tower B', { labelId: '001' }, ''],
])('an order for a list for %s', async (_case, deliveryInstructions, listed, expected) => {
  const { store, world, isClosed } = await openImport();
  const flat = { ...store.getState().hub.deliveryAddress, aptNumber: '42', labelId: '999' };
  const address = JSON.stringify({ ...flat, deliveryInstructions: '', ...listed });
  Object.assign(world.shoppingLists.get('246810') ?? {}, { address });
  const deliveryAddress = { ...flat, deliveryInstructions };
  act(() => void store.dispatch(updateHubState({ deliveryAddress })));
  await confirm('246810');
  await isClosed();
  expect(store.getState().hub.deliveryAddress.deliveryInstructions).toBe(expected);
});

test.each(['core', 'plus'] as const)(
  'a %s list from another city moves the app to the hub that serves it there',
  async (assortment) => {
    const { store, world, isClosed } = await openImport();
    const assortmentType = assortment.toUpperCase();
    Object.assign(world.shoppingLists.get('520520') ?? {}, { assortmentType });
    const hubs = [...world.hubs.values()];
    const hubId = hubs.find((hub) => hub.country === 'MX' && hub.assortment === assortment)?.id;
    await confirm('520520');
    await isClosed();
    await waitFor(() =>
      expect(store.getState().hub).toMatchObject({
        hubId,
        hubCurrencyCode: 'MXN',
        currentAssortment: assortmentType,
        deliveryAddress: { countryCode: 'MX' },
      }),
    );
  },
);

test('a sheet closed during the request moves the app nowhere', async () => {
  const { store, world, intercept, isClosed, openRoutes, variablesOf } = await openImport();
  const { address } = world.shoppingLists.get('520520') ?? {};
  Object.assign(world.shoppingLists.get('112233') ?? {}, { address, assortmentType: 'PLUS' });
  const { hub } = store.getState();
  const response = Promise.withResolvers<void>();
  intercept('shoppingList', (_operation, forward) => response.promise.then(forward));
  await confirm('112233');
  await waitFor(() => expect(variablesOf('shoppingList')).toHaveLength(1));
  act(() => navigationRef.goBack());
  await isClosed();

  response.resolve();
  const lookups = () => variablesOf('hubDataByCoordinatesFromHubConfig').map(({ lat }) => lat);
  await waitFor(() => expect(lookups()).toContain(String(exampleAddress('Mexico City').lat)));
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  const { deliveryAddress, currentAssortment } = hub;
  expect(store.getState().hub).toMatchObject({ deliveryAddress, currentAssortment });
  expect(selectCartTotalQuantity(store.getState())).toBe(0);
  expect(openRoutes()?.at(-1)).toBe('CartScreen');
});

test.each([
  ['tovu://cart-otp', ['tovu://cart-otp?redirected=true']],
  ['tovu://checkout', []],
  ['https://example.com/cart-otp', []],
])('the cart carrying %s opens %j', async (initialUrl, opened) => {
  const openLink = vi.spyOn(links, 'openLink').mockResolvedValue();
  await openCartScreen({ params: { initialUrl } });
  await screen.findByRole('button', { name: 'Continue', busy: false });
  expect(openLink.mock.calls.flat()).toEqual(opened);
});
