import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { restoreUser } from '@/session/initAppState';
import type { FeatureFlags } from '@/state/flags/featureFlags';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { press } from '@/testing/formActions';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { tracked } from '@/testing/tracked';
import { OpenHoursScreen } from '../openHours/OpenHoursScreen';
import { UserScreen } from './UserScreen';

afterEach(clearRecordedCalls);

const on = { isEnabled: true };
const off = { isEnabled: false };

async function shopOf(customer?: string, flags: FeatureFlags = {}) {
  const shop = await openShop({ customer });
  shop.store.dispatch(updateFeatureFlags(flags));
  const open = () =>
    renderWithApp(<UserScreen />, { store: shop.store, screens: { OpenHoursScreen } });
  return { ...shop, open };
}

test('a guest is invited to sign in, and nothing personal is requested', async () => {
  const { open, operations } = await shopOf(undefined, { userPaymentMethods: on });
  const { navigations } = await open();
  await press('Sign Up / Log In');
  expect(navigations).toEqual([
    {
      name: 'AuthStack',
      params: { screen: 'LoginScreen', params: { redirectAfterAuth: 'UserScreen' } },
    },
  ]);
  expect(screen.queryByText(/Sign Out|Edit payment methods/)).toBeNull();
  expect(operations.filter(({ name }) => name.startsWith('getCustomerData'))).toEqual([]);
});

test('a customer whom the server could not check is no guest, and can try again', async () => {
  const { open, store, world, intercept } = await shopOf();
  await signIn(world);
  const recover = intercept('CheckUserV2', () => new Response('Busy', { status: 503 }));
  await store.dispatch(restoreUser());
  await open();
  screen.getByText("We couldn't load your account");
  expect(screen.queryByText('Sign Up / Log In')).toBeNull();

  recover();
  await press('Try Again');
  await screen.findByText('Ana Ribeiro');
});

test.each([
  [
    ['12500', '2', '12.50'],
    { showFreeDeliveries: on },
    ['You have 12500 points', '2 available', 'Your balance is R$\u00a012,50'],
  ],
  [['120', '2', '1'], { points: off, showFreeDeliveries: off }, ['Your balance is R$\u00a01,00']],
  [['0.0', '0', '0.00'], { showFreeDeliveries: on }, ['You have 0.0 points']],
  [['<b>1', null, 'none'], { showFreeDeliveries: on }, ['You have <b>1 points']],
])('the balances %j with the flags %j read %j', async (balances, flags, rows) => {
  const { open, intercept } = await shopOf('Ana', flags);
  const [pointsBalance, deliveryTokenBalance, refundWalletBalance] = balances.map(
    (currentBalance) => ({ currentBalance }),
  );
  const getCustomerData = { pointsBalance, deliveryTokenBalance, refundWalletBalance };
  intercept('getCustomerData', () => Response.json({ data: { getCustomerData } }));
  await open();
  const shown = await screen.findAllByTestId('html-text');
  expect(shown.map(({ textContent }) => textContent)).toEqual(rows);
});

test('rows without a balance go as soon as the menu has opened', async () => {
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(
    new DOMRect(0, 100, 375, 60),
  );
  // A busy machine must not make the response a late one.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now());
  onTestFinished(() => void vi.restoreAllMocks());
  const { open, intercept } = await shopOf('Ana');
  const pointsBalance = { currentBalance: '120' };
  const getCustomerData = { pointsBalance, refundWalletBalance: { currentBalance: '0.00' } };
  intercept('getCustomerData', () => Response.json({ data: { getCustomerData } }));
  await open();
  await screen.findByText('120');
  expect(screen.queryByText('Wallet')).toBeNull();
});

test('balances that fail to load are not taken for none, and can be asked for again', async () => {
  const { open, control } = await shopOf('Ana');
  control('add-fault', { kind: 'graphql-error', operation: 'getCustomerData' });
  await open();
  await screen.findByText("We couldn't load your balances");
  await press('Try Again');
  await screen.findByText('1250');
});

test('a referral code that fails to load keeps its card, and can be asked for again', async () => {
  const { open, control } = await shopOf('Ana');
  control('add-fault', { kind: 'graphql-error', operation: 'getCustomerDataReferralCode' });
  await open();
  await screen.findByText("We couldn't load your code");
  screen.getByText('Invite your friends!');
  await press('Try Again');
  await screen.findByText('TVA2B3C4');
});

test('opening the store hours is tracked twice, and the return refreshes the balances', async () => {
  const { open, world, store } = await shopOf('Ana');
  await open();
  await screen.findByText('1250');
  await press('Store Hours');
  await screen.findByTestId('store-hours');
  const viewed = { 'Hub State': 'OPEN' };
  await waitFor(() => expect(tracked('trackStoreHoursViewed')).toEqual([viewed, viewed]));

  Object.assign(world.people.get(store.getState().user.id ?? '') ?? {}, { points: 1300 });
  act(() => navigationRef.goBack());
  await screen.findByText('1300');
  expect(tracked('trackProfileScreenViewed')).toHaveLength(2);
});

test.each([
  [{ refereeReward: 'R$ 20', advocateReward: 10 }, /up to R\$ 20 in .* you get 10 to use/],
  [{ refereeReward: 'R$ 20' }, /up to R\$ 20 in .* you get {2}to use/],
  [{ advocateReward: 10 }, /Refer a friend and you both earn points!/],
])('the referral card describes the rewards %j', async (metadata, description) => {
  const reward = { isEnabled: false, metadata };
  const { open } = await shopOf('Ana', { refereeReward: reward, advocateReward: reward });
  await open();
  const title = await screen.findByText('Invite your friends!');
  expect(title.parentElement?.textContent).toMatch(description);
});

test('the code is shared with its link', async () => {
  await (await shopOf('Ana')).open();
  fireEvent.click(await screen.findByText('TVA2B3C4'));
  await waitFor(() => expect(recordedCalls('share')).toHaveLength(1));
  const link = `https://tovu.onelink.test/share?deep_link_value=referalCode%2FVFZBMkIzQzQ%3D`;
  const text = `Use my code TVA2B3C4 at checkout to get a discount on your first order. Download the Tovu app here: ${link}`;
  expect(recordedCalls('share')[0]?.args).toEqual([
    { title: text, message: text },
    { dialogTitle: 'Sharing Options', subject: text },
  ]);
  await waitFor(() =>
    expect(tracked('trackShareClicked')).toEqual([{ 'Referral code': 'TVA2B3C4' }]),
  );
  fireEvent.keyUp(window, { key: 'Escape' });
});

test("the payment section loads the hub's payment configuration", async () => {
  const { open, store } = await shopOf('Ana', { userPaymentMethods: on });
  await open();
  await waitFor(() => expect(store.getState().checkout.configuration?.currencyCode).toBe('BRL'));
});

test('signing out needs a confirmation and leads home', async () => {
  const { open, store } = await shopOf('Ana');
  const { navigations } = await open();
  await press('Sign Out');
  expect(store.getState().session.isLoggedIn).toBe(true);
  fireEvent.click(await screen.findByTestId('left-modal-btn'));

  await screen.findByText('Get the most from Tovu.');
  expect(screen.queryByText(/Ana Ribeiro|1250|TVA2B3C4/)).toBeNull();
  expect(navigations).toMatchObject([
    { name: 'BottomTabNavigator', params: { screen: 'HomeStack' } },
  ]);
});
