import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { clearRecordedCalls } from '@/platform/browser/recorder';
import { logOutUser } from '@/session/logOutUser';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { type UserState, updateUserState } from '@/state/user/userSlice';
import { fill, isEnabled, press } from '@/testing/formActions';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { tracked } from '@/testing/tracked';
import type { Fault } from '../../../../server/http/network.ts';
import { AccountSettingsScreen } from './AccountSettingsScreen';

afterEach(clearRecordedCalls);

async function openSettings(customer = 'Ana', user: Partial<UserState> = {}) {
  const shop = await openShop({ customer });
  shop.store.dispatch(updateUserState(user));
  return { ...shop, ...(await renderWithApp(<AccountSettingsScreen />, { store: shop.store })) };
}

const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label);

async function edit(label: string, value: string) {
  await press(`Edit: ${label}`);
  await fill(label, value);
}

test('a changed name is sent with the other values, the birth date day first', async () => {
  const { store, variablesOf } = await openSettings('Ana', { birthdate: '1991-03-14' });
  expect(field('Phone Number').value).toBe('(11) 91234-5678');
  await press('Edit: First Name');
  expect(isEnabled('Save')).toBe(false);
  await fill('First Name', 'Ana ');
  expect(isEnabled('Save')).toBe(false);
  await fill('First Name', 'Anita ');
  await press('Save');

  await screen.findByText('Profile updated successfully');
  expect(variablesOf('UpdateUser')).toEqual([
    { payload: { birthdate: '14/03/1991', first_name: 'Anita', last_name: 'Ribeiro' } },
  ]);
  expect(store.getState().user.firstName).toBe('Anita');
  expect(tracked('trackSaveUserInfo')).toHaveLength(1);
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
});

test.each([
  ['an error', { data: null, errors: [{ message: 'Out of order' }] }],
  ['no user', { data: { updateUser: null } }],
])('a response with %s is a failure, which keeps the typed text', async (_, response) => {
  const { store, intercept } = await openSettings();
  intercept('UpdateUser', () => Response.json(response));
  await edit('Last Name', 'Lima');
  await press('Save');

  await screen.findByText('Something went wrong. Please try again later.');
  expect(field('Last Name')).toMatchObject({ value: 'Lima', readOnly: true });
  expect(store.getState().user.lastName).toBe('Ribeiro');
  expect(tracked('trackSaveUserInfo')).toEqual([]);
});

test.each([
  ['First Name', '', 'This field is required'],
  ['Birth date', '31/02/1990', 'Invalid birth date'],
  ['Birth date', '01/01/2999', 'Invalid birth date'],
])('%s "%s" cannot be saved', async (label, value, message) => {
  await openSettings();
  await edit(label, value);
  fireEvent.blur(field(label));
  await screen.findByText(message);
  expect(isEnabled('Save')).toBe(false);
});

test('without a birth date nothing can be saved until one is typed', async () => {
  await openSettings('Clara');
  await edit('First Name', 'Clarice');
  expect(isEnabled('Save')).toBe(false);
  await edit('Birth date', '01011990');
  expect(field('Birth date').value).toBe('01/01/1990');
  expect(isEnabled('Save')).toBe(true);
});

test('the last field in edit mode has the focus', async () => {
  await openSettings();
  await press('Edit: Last Name');
  await press('Edit: First Name');
  expect(document.activeElement).toBe(field('Last Name'));
  await press('Edit: Last Name');
  expect(document.activeElement).toBe(field('First Name'));
});

test('the document type shows only while invoicing is on', async () => {
  const { store } = await openSettings();
  await screen.findByDisplayValue('CPF');
  act(() => void store.dispatch(updateFeatureFlags({ enableInvoicing: { isEnabled: false } })));
  expect(screen.queryByText('Identification Information')).toBeNull();
});

test('the profile closes when the session ends', async () => {
  const { openRoutes } = await openSettings();
  await act(async () => logOutUser());
  expect(openRoutes()).toEqual(['ScreenBelow']);
});

const FAILED = "We couldn't delete your account";
const UNKNOWN = "We don't know yet whether your account was deleted";

test.each<[string, Partial<Fault> | undefined, string | undefined]>([
  ['the server deletes it', undefined, undefined],
  ['only the response is lost', { kind: 'drop-after' }, undefined],
  ['the request is lost', { kind: 'drop-before' }, UNKNOWN],
  ['the server refuses it', { kind: 'graphql-error' }, FAILED],
])('a deletion when %s', async (_case, fault, said) => {
  const hasFailed = Boolean(said);
  const { store, control, openRoutes } = await openSettings();
  if (fault) control('add-fault', { ...fault, operation: 'disableAccount' });
  await AppStorage.setSelectedPaymentMethod({ type: 'card', lastFour: '4242' });
  const choices = { riderNotes: 'The code of the gate is 4242' };
  await AppStorage.setPurchase(false, { owner: 'Ana', isPlus: false, choices });
  await press('Delete account');
  await press('Delete');
  await waitFor(() => {
    expect(openRoutes()?.includes('ScreenUnderTest')).toBe(hasFailed);
    expect(screen.queryAllByText(said ?? FAILED)).toHaveLength(said ? 1 : 0);
  });
  const { session, hub } = store.getState();
  expect(session.isLoggedIn).toBe(hasFailed);
  expect(JSON.stringify(localStorage).includes('4242')).toBe(hasFailed);
  expect(Boolean(hub.deliveryAddress.formattedAddress)).toBe(hasFailed);
  if (hasFailed) await press('OK');
});

test('a deletion whose session ends before the response may have succeeded', async () => {
  const { world } = await openSettings();
  world.sessions.clear();
  await press('Delete account');
  await press('Delete');
  await screen.findByText('Your session has ended. Please sign in again to delete your account.');
  expect(screen.queryByText(UNKNOWN)).not.toBeNull();
  await press('OK');
});

test.each([
  ['confirm', {}, undefined],
  ['refute', { status: 'ACTIVE' }, FAILED],
])('a deletion that only the next try can %s', async (_what, response, said) => {
  const { store, control, intercept } = await openSettings();
  const kind = said ? 'drop-before' : 'drop-after';
  control('add-fault', { kind, operation: 'disableAccount' });
  const restore = intercept('CheckUserV2', () => Response.json({ errors: [{ message: 'Down' }] }));
  await press('Delete account');
  await press('Delete');
  await screen.findByText(UNKNOWN);
  await press('OK');
  restore();
  if (said)
    intercept('disableAccount', () => Response.json({ data: { disableAccount: response } }));
  await press('Delete account');
  await press('Delete');
  await waitFor(() => expect(store.getState().session.isLoggedIn).toBe(Boolean(said)));
  await waitFor(() => expect(screen.queryAllByText(FAILED)).toHaveLength(said ? 1 : 0));
  if (said) await press('OK');
});

test('a deletion whose response was lost leaves no address on the phone', async () => {
  const { store, control } = await openSettings();
  control('add-fault', { kind: 'drop-after', operation: 'disableAccount' });
  await press('Delete account');
  await press('Delete');
  const address = () => store.getState().hub.deliveryAddress;
  await waitFor(() => expect(address()).toEqual({ countryCode: 'BR' }), { timeout: 5000 });
});

test('a deletion cannot be requested twice', async () => {
  await openSettings('Elisa');
  const name = 'Account deletion request has been received';
  fireEvent.click(screen.getByRole('button', { name }));
  expect(screen.queryByText(/Are you sure/)).toBeNull();
});
