import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { selectHubEta } from '@/state/hub/hubSelectors';
import { hubEtaLookup } from '@/state/hub/hubSlice';
import type { HubEta } from '@/state/hub/hubTypes';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { AppStorage } from '@/state/storage/storage';
import type { PartialState } from '@/testing/createStore';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { ChangeLanguageScreen } from './changeLanguage/ChangeLanguageScreen';
import { PrivacyPolicyScreen, TermsOfUseScreen } from './legal/legalScreens';
import { OpenHoursScreen } from './openHours/OpenHoursScreen';
import { ReferralCodeScreen } from './referralCode/ReferralCodeScreen';
import { UserPointsScreen } from './userPoints/UserPointsScreen';

const refuse = () => Response.json({ data: null, errors: [{ message: 'Out of order' }] });
const FAILURE = 'Something went wrong, please try again.';

test.each([
  ['1250', '1.250 points'],
  ['1', '1 point'],
  [undefined, '0 points'],
])('a balance of %s reads "%s" once the request has ended', async (currentBalance, text) => {
  const { store, intercept } = await openShop({ customer: 'Ana' });
  const response = Promise.withResolvers<Response>();
  intercept('getCustomerData', () => response.promise);
  await renderWithApp(<UserPointsScreen />, { store });
  await screen.findByRole('progressbar');
  expect(screen.queryByText('Got it')).toBeNull();

  const pointsBalance = currentBalance ? { currentBalance } : null;
  response.resolve(Response.json({ data: { getCustomerData: { pointsBalance } } }));
  await screen.findByText(text);
  screen.getByRole('button', { name: 'Got it' });
});

test.each([
  ['cannot be loaded', refuse],
  ['is missing from the response', () => Response.json({ data: { getCustomerData: null } })],
])('a balance that %s is not 0', async (_, respond) => {
  const { store, intercept } = await openShop({ customer: 'Ana' });
  const recover = intercept('getCustomerData', respond);
  await renderWithApp(<UserPointsScreen />, { store });
  await screen.findByText(FAILURE);
  expect(screen.queryByText('0 points')).toBeNull();
  recover();
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findByText('1.250 points');
});

test('a balance of an earlier visit is not shown again', async () => {
  const { store, intercept } = await openShop({ customer: 'Ana' });
  const { unmount } = await renderWithApp(<UserPointsScreen />, { store });
  await screen.findByText('1.250 points');
  unmount();
  intercept('getCustomerData', () => new Promise(() => {}));
  await renderWithApp(<UserPointsScreen />, { store });
  await screen.findByRole('progressbar');
  expect(screen.queryByText('1.250 points')).toBeNull();
});

test('an empty response does not take the balance that is known for 0', async () => {
  const { store, intercept, variablesOf } = await openShop({ customer: 'Ana' });
  await renderWithApp(<UserPointsScreen />, { store, screens: { OpenHoursScreen } });
  await screen.findByText('1.250 points');
  act(() => navigationRef.navigate('OpenHoursScreen', { path: 'Home' }));
  intercept('getCustomerData', () => Response.json({ data: { getCustomerData: null } }));
  act(() => navigationRef.goBack());
  // The third is sent once the second is known to have brought nothing.
  await waitFor(() => expect(variablesOf('getCustomerData')).toHaveLength(3));
  screen.getByText('1.250 points');
});

test("a legal page is in the hub's language", async () => {
  const { store } = await openShop({ city: 'Mexico City' });
  await renderWithApp(<TermsOfUseScreen />, { store });
  expect((await screen.findByTestId('html-text')).textContent).toContain('1. Tu cuenta');
});

test.each([
  ['fails', refuse],
  ['has no text', () => Response.json({ data: { staticContents: [{ content: { html: '' } }] } })],
])('a legal page that %s says so, and can be tried again', async (_, respond) => {
  const { store, intercept } = await openShop();
  const recover = intercept('staticContents', respond);
  await renderWithApp(<PrivacyPolicyScreen />, { store });
  await screen.findByText(FAILURE);
  expect(screen.queryByRole('progressbar')).toBeNull();
  recover();
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findByTestId('html-text');
});

test('a guest reads about referrals, and no code is requested', async () => {
  const { store, variablesOf } = await openShop();
  const { openRoutes } = await renderWithApp(<ReferralCodeScreen />, { store });
  await screen.findByText('vocês dois ganham');
  fireEvent.click(screen.getByRole('button', { name: 'Done' }));
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  expect(variablesOf('getCustomerDataReferralCode')).toEqual([]);
});

test('of two referral codes the first is copied', async () => {
  const { store, intercept } = await openShop({ customer: 'Ana' });
  const data = { getCustomerData: { referralCodes: ['FIRST', 'SECOND'] } };
  intercept('getCustomerDataReferralCode', () => Response.json({ data }));
  await renderWithApp(<ReferralCodeScreen />, { store });
  fireEvent.click(await screen.findByRole('button', { name: 'Copy code' }));
  await waitFor(async () => expect(await navigator.clipboard.readText()).toBe('FIRST'));
  screen.getByRole('button', { name: 'Share' });
});

const hubEta: HubEta = {
  state: 'OPEN',
  weekHours: {
    M: [
      { open: '09:00', close: '13:30' },
      { open: '15:00', close: '22:00' },
    ],
    T: [{ open: '08:00', close: '' }],
    W: [],
  },
};

test("the store hours show each day's first interval", async () => {
  await renderWithApp(<OpenHoursScreen />, { state: { hub: { hubEta } } });
  const days = await screen.findAllByTestId(/^day-hour-/);
  expect(days.slice(0, 4).map(({ textContent }) => textContent.replaceAll(/\s/g, ' '))).toEqual([
    'Monday: 09:00 AM - 01:30 PM',
    'Tuesday: 08:00 AM - ',
    'Wednesday: Closed',
    'Thursday: Closed',
  ]);
});

test.each<[string, PartialState['hub'], string]>([
  ['without a record', {}, FAILURE],
  [
    'in the plus assortment',
    { hubEta, currentAssortment: AssortmentType.Plus },
    'You can schedule your order whenever you want!',
  ],
  ['without hours', { hubEta: { state: 'OPEN' } }, 'Store Hours'],
])('%s the store hours have no rows', async (_, hub, text) => {
  await renderWithApp(<OpenHoursScreen />, { state: { hub } });
  await screen.findByText(text);
  expect(screen.queryByText(/Monday|If the store is closed/)).toBeNull();
});

test('store hours that are missing can be loaded', async () => {
  const { store } = await openShop();
  await waitFor(() => expect(selectHubEta(store.getState())).toBeDefined());
  store.dispatch(hubEtaLookup.fulfilled(null, ''));
  await renderWithApp(<OpenHoursScreen />, { store });
  fireEvent.click(await screen.findByRole('button', { name: 'Try Again' }));
  await screen.findByText(/^Monday:/);
});

test('from Spanish, a language is stored only once it is chosen and confirmed', async () => {
  const state = { session: { localeConfig: { locale: 'es-MX', languageCode: 'es' } } };
  const { openRoutes } = await renderWithApp(<ChangeLanguageScreen />, { state });
  const english = await screen.findByRole('radio', { name: 'English (US)' });
  const confirm = screen.getByRole('button', { name: 'Confirmar' });
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  expect(confirm.getAttribute('aria-disabled')).toBe('true');

  fireEvent.click(english);
  expect(await AppStorage.getLocaleConfig()).toBeNull();
  fireEvent.click(confirm);
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  expect(await AppStorage.getLocaleConfig()).toEqual({ locale: 'en-US', languageCode: 'en' });
});
