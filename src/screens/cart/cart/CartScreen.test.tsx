import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { loadBundles } from '@/cart/bundles/bundleActions';
import { clearBundlesState } from '@/cart/bundles/bundlesSlice';
import { addToCartAction, initializeCartSession } from '@/cart/cartActions';
import { selectCartSkuQuantity } from '@/cart/cartSelectors';
import { selectProductDynamicFields } from '@/catalog/productsSelectors';
import { setProductDynamicFields } from '@/catalog/productsSlice';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { retryFailedRequests } from '@/session/retryFailedRequests';
import { selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { appStateInit, noteCartCorrection } from '@/state/session/sessionSlice';
import { fill, press } from '@/testing/formActions';
import { openCartScreen } from '@/testing/openCartScreen';

const YOGHURT = 'Iogurte Grego Orvália 100 g';
const BEER = 'Cerveja Puro Malte Malteria Onze 350 ml';

const textOf = (testID: string) => screen.getByTestId(testID).textContent.replaceAll('\u00A0', ' ');

async function applyCode(code: string) {
  await fill('Enter the promo code', code);
  fireEvent.click(screen.getByTestId('promo-code-add-button'));
}

test("removing a product's single line leaves the units that its deal uses", async () => {
  const { store, skuOf } = await openCartScreen({ units: { [YOGHURT]: 7 } });
  expect((await screen.findByTestId('bundle-item-count')).textContent).toBe('x4');
  expect(screen.getByText('3')).toBeTruthy();

  await press(/^Remove Iogurte/);
  expect(selectCartSkuQuantity(store.getState(), skuOf(YOGHURT))).toBe(4);
  expect(screen.getByText('Active deal')).toBeTruthy();
  expect(screen.queryByRole('button', { name: /^Remove Iogurte/ })).toBeNull();
});

test('a line offers its deal, and moves into the box once that is taken', async () => {
  await openCartScreen({ units: { [BEER]: 2 } });
  expect(screen.queryByText('Active deal')).toBeNull();
  fireEvent.click(screen.getByTestId('bundle-add-button'));
  expect((await screen.findByTestId('bundle-item-count')).textContent).toBe('x6');
});

test('clearing the cart asks first, and takes the age notice with it', async () => {
  await openCartScreen({ units: { [BEER]: 1 } });
  await screen.findByText(/only people over 18/);
  await press('Clear Shopping Cart');
  await press('Clear');
  await screen.findByText('Your Cart is Empty!');
  expect(screen.queryByText(/only people over 18/)).toBeNull();
  expect(screen.queryByTestId('trash-button')).toBeNull();
  expect(screen.getByTestId('continue-to-checkout').getAttribute('aria-disabled')).toBe('true');
});

test('a cart that opens before the prices have loaded is not called empty or free', async () => {
  const { store } = await openCartScreen({ units: { [BEER]: 1 } });
  const prices = selectProductDynamicFields(store.getState());
  act(() => void store.dispatch(setProductDynamicFields({})));
  expect(screen.queryByText('Your Cart is Empty!')).toBeNull();
  expect(screen.queryByText(/^R\$\s0,00$/)).toBeNull();
  await screen.findByRole('progressbar', { name: 'Loading' });

  act(() => void store.dispatch(setProductDynamicFields(prices)));
  await screen.findByRole('button', { name: /^Remove (?!one of)/ });
  expect(screen.queryByRole('progressbar', { name: 'Loading' })).toBeNull();
});

test.each([
  ['have arrived', undefined],
  ['turn out to be none', () => Response.json({ data: { getBundlesV2: { results: [] } } })],
  ['cannot be loaded', () => Response.json({ errors: [{ message: 'Down' }] })],
])('the lines wait for the deals that will group them until these %s', async (_, respond) => {
  // They do not wait for ever, but here they shall.
  const prepare = () => void vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const { store, intercept } = await openCartScreen({ units: { [BEER]: 1 }, prepare });
  const lines = () => screen.queryAllByRole('button', { name: /^Remove (?!one of)/ });
  if (respond) intercept('GetBundles', respond);
  act(() => void store.dispatch(clearBundlesState()));
  expect(lines()).toHaveLength(0);
  screen.getByRole('progressbar', { name: 'Loading' });
  await act(() => store.dispatch(loadBundles()));
  expect(lines()).toHaveLength(1);
});

test.each([
  ['a new catalogue', true, "None of the items you've selected are currently available"],
  ['the customer after a correction', false, 'Beer'],
])('a cart that %s has emptied says why, once', async (_who, hasEmptiedCart, text) => {
  const { store } = await openCartScreen({ units: {} });
  const correction = {
    names: ['Beer'],
    hasUnsoldProducts: false,
    hasEmptiedCart,
    isSellOut: true,
  };
  act(() => void store.dispatch(noteCartCorrection(correction)));
  await screen.findByText(text);
  await press('Ok');
  await waitFor(() => expect(screen.queryByText('Cart Updated!')).toBeNull());
  expect(selectUntoldCartCorrection(store.getState())).toBeUndefined();
});

test('a cart whose stored units are still to come is not called empty', async () => {
  const { store } = await openCartScreen({ units: {} });
  act(() => void store.dispatch(appStateInit.pending('start')));
  expect(screen.queryByText('Your Cart is Empty!')).toBeNull();
  expect(textOf('cart-footer-subtotal-label')).toBe('…');

  await act(() => store.dispatch(initializeCartSession()));
  await screen.findByText('Your Cart is Empty!');
});

test('a refused code shows why until it is edited; an accepted one opens the breakdown', async () => {
  const added = vi.spyOn(AnalyticsService, 'trackPromoAdded');
  const removed = vi.spyOn(AnalyticsService, 'trackPromoRemoved');
  await openCartScreen({ customer: 'Ana', units: { [YOGHURT]: 4 } });
  // The deal alone saves 3.99, but only the server's prices are broken down.
  await screen.findByText('Active deal');
  expect(textOf('cart-summary')).not.toContain('Total discounts');

  await applyCode(' VERAO ');
  await screen.findByText('The coupon expired.');
  await screen.findByRole('button', { name: 'Try Again' });
  await fill('Enter the promo code', 'METADE');
  expect(screen.queryByText('The coupon expired.')).toBeNull();

  await applyCode('METADE');
  await screen.findByText('Rewards & Promos');
  expect(textOf('cart-summary').match(/\d+[.,]\d\d/g)).toEqual([
    '19,96',
    '5,99',
    '3,99',
    '2,00',
    '13,97',
  ]);
  expect(added.mock.calls).toEqual([
    [{ name: 'VERAO', status: 'Failure' }],
    [{ name: 'METADE', status: 'Successful' }],
  ]);

  await press('Remove coupon');
  const field = await screen.findByRole<HTMLInputElement>('textbox');
  await waitFor(() => expect(field.value).toBe(''));
  expect(removed.mock.calls).toEqual([[{ name: 'METADE', status: 'Successful' }]]);
});

test('a failed request to apply or remove a code says so, until it succeeds', async () => {
  const FAILED = 'Something went wrong, please try again.';
  const { control } = await openCartScreen({ customer: 'Ana', units: { [YOGHURT]: 4 } });
  const failOnce = () => control('add-fault', { kind: 'graphql-error', operation: 'AddCartState' });
  failOnce();
  await applyCode('METADE');
  await screen.findByText(FAILED);
  await press('Try Again');
  await screen.findByText('Rewards & Promos');
  expect(screen.queryByText(FAILED)).toBeNull();

  failOnce();
  await press('Remove coupon');
  await screen.findByText(FAILED);
  await act(async () => navigationRef.goBack());
  await act(async () => navigationRef.navigate('CartScreen'));
  await screen.findByText('Rewards & Promos');
  expect(screen.queryByText(FAILED)).toBeNull();
  await press('Remove coupon');
  await screen.findByRole('textbox');
  expect(screen.queryByText(FAILED)).toBeNull();
});

test('a code that is sent again because the cart has changed loads until then, or fails', async () => {
  const { intercept } = await openCartScreen({ customer: 'Ana', units: { [YOGHURT]: 4 } });
  const lost = [Promise.withResolvers<Response>(), Promise.withResolvers<Response>()];
  const requests = lost.map(({ promise }) => promise);
  const stop = intercept('AddCartState', () => requests.shift() ?? Response.error());
  await applyCode('METADE');
  await act(async () => screen.getAllByRole('button', { name: /^Add / })[0]?.click());
  await waitFor(() => expect(requests).toEqual([]));
  lost[0]?.resolve(Response.json({ errors: [{ message: 'Down' }] }));
  await act(async () => {});
  expect(screen.getByTestId('promo-code-add-button').getAttribute('aria-busy')).toBe('true');

  lost[1]?.resolve(Response.json({ errors: [{ message: 'Down' }] }));
  await screen.findByText('Something went wrong, please try again.');
  stop();
  await press('Try Again');
  await screen.findByText('Rewards & Promos');
});

test('a voucher whose pricing failed gets its discount back when requests are retried', async () => {
  const { control, store } = await openCartScreen({ customer: 'Ana', units: { [YOGHURT]: 4 } });
  await applyCode('METADE');
  await screen.findByText('Rewards & Promos');
  control('add-fault', { kind: 'graphql-error', operation: 'AddCartState' });
  await act(async () => screen.getAllByRole('button', { name: /^Add / })[0]?.click());
  await waitFor(() =>
    expect(store.getState().cart).toMatchObject({ cartTotal: undefined, cartLoading: false }),
  );

  act(() => void store.dispatch(retryFailedRequests()));
  await waitFor(() => expect(store.getState().cart.cartTotal).toBeGreaterThan(0));
});

test('a coupon that is used up while the cart is closed stays there, with the reason', async () => {
  const { world, store, skuOf } = await openCartScreen({
    customer: 'Ana',
    units: { [YOGHURT]: 4 },
  });
  await applyCode('METADE');
  await screen.findByText('Rewards & Promos');
  await act(async () => navigationRef.goBack());
  const voucher = world.vouchers.get('METADE');
  if (voucher) voucher.usesLeft = 0;
  act(() => store.dispatch(addToCartAction({ sku: skuOf(YOGHURT), location: {} })));
  await waitFor(() => expect(store.getState().cart.cartLoading).toBe(false));
  await act(async () => navigationRef.navigate('CartScreen'));
  await screen.findByText('METADE');
  await screen.findByText('The coupon was redeemed too many times');
});

test('a code refused for the discount cap links to the cap that it carries', async () => {
  const { world } = await openCartScreen({ customer: 'Ana', units: { [YOGHURT]: 4 } });
  world.vouchers.set('TETO', { code: 'TETO', percent: 50, maximumShare: 0.07, usesLeft: 1 });
  await applyCode('TETO');
  await press('Info');
  const sheet = within(await screen.findByTestId('cart-discount-info-screen'));
  await sheet.findByText('7% OFF');
  expect(sheet.queryByText('Voucher')).toBeNull();
});

test("the server's note on a voucher stays closed while the server repeats it", async () => {
  const { variablesOf } = await openCartScreen({
    customer: 'Ana',
    units: { 'Pizza Muçarela Invernim 460 g': 5 },
  });
  await applyCode('MENOS20');
  await screen.findByText(/R\$ 80 ou mais/);
  await press('Close');

  const [addOne] = screen.getAllByRole('button', { name: /^Add / });
  await act(async () => addOne?.click());
  await waitFor(() => expect(variablesOf('AddCartState')).toHaveLength(2));
  await waitFor(() => expect(screen.getByTestId('continue-to-checkout').ariaBusy).not.toBe('true'));
  expect(screen.queryByText(/R\$ 80 ou mais/)).toBeNull();
});
