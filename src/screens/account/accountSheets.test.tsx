import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AssortmentType } from '@/state/enums/serverEnumerations';
import type { HubEta } from '@/state/hub/hubTypes';
import { AppStorage } from '@/state/storage/storage';
import type { PartialState } from '@/testing/createStore';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { ChangeLanguageScreen } from './language/ChangeLanguageScreen';
import { PrivacyPolicyScreen, TermsOfUseScreen } from './legal/legalScreens';
import { OpenHoursScreen } from './openHours/OpenHoursScreen';
import { UserPointsScreen } from './points/UserPointsScreen';
import { ReferralCodeScreen } from './referral/ReferralCodeScreen';

const refuse = () => Response.json({ data: null, errors: [{ message: 'Out of order' }] });

test.each([
  ['1250', '1,250 points'],
  ['1', '1 point'],
  [undefined, '0 points'],
])('a balance of %s reads "%s" once the request has ended', async (currentBalance, text) => {
  const { store, intercept } = await openShop({ customer: 'Ana' });
  const response = Promise.withResolvers<Response>();
  intercept('getCustomerData', () => response.promise);
  await renderWithApp(<UserPointsScreen />, { store });
  await screen.findByRole('progressbar');
  expect(screen.queryByText('Got it')).toBeNull();

  const data = { getCustomerData: { pointsBalance: { currentBalance } } };
  response.resolve(currentBalance ? Response.json({ data }) : refuse());
  await screen.findByText(text);
  screen.getByRole('button', { name: 'Got it' });
});

test("a legal page is in the hub's language", async () => {
  const { store } = await openShop({ city: 'Mexico City' });
  await renderWithApp(<TermsOfUseScreen />, { store });
  expect((await screen.findByTestId('html-text')).textContent).toContain('1. Tu cuenta');
});

test('a legal page that cannot be loaded says so', async () => {
  const { store, intercept } = await openShop();
  intercept('staticContents', refuse);
  await renderWithApp(<PrivacyPolicyScreen />, { store });
  await screen.findByText('Error');
  expect(screen.queryByRole('progressbar')).toBeNull();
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
  ['without a record', {}, 'Error'],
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
