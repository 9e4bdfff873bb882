import { act } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';
import { setupStore } from '@/app/store';
import { setVoucherOnCart } from '@/cart/cartActions';
import { selectCartVoucher } from '@/cart/vouchers/cartVoucherSelectors';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { StorageKeys } from '@/state/storage/storageKeys';
import { type UserCheck, setUserState } from '@/state/user/userSlice';
import { openCart } from '@/testing/openCheckout';
import { signIn } from '@/testing/signIn';
import { closeSession } from './logOutUser';

const customer: UserCheck = {
  profileStatus: 'PROFILE_COMPLETED',
  user: { user_id: 'u-1', loginType: 'phone', name: null },
};
const unfinished: UserCheck = { profileStatus: 'PROFILE_NOT_COMPLETED' };
const events = () => recordedCalls('analytics').map(({ operation }) => operation);

beforeEach(clearRecordedCalls);

describe('setUserState', () => {
  test.each<[string, UserCheck | undefined, object]>([
    ['a guest', undefined, { id: '', accountStatus: 'ACTIVE', authStatus: 'NEW_USER' }],
    ['a profile to complete', unfinished, { id: '', authStatus: 'COMPLETE_PROFILE' }],
    ['a completed profile without its record', { profileStatus: 'PROFILE_COMPLETED' }, { id: '' }],
    [
      'a customer whose record has missing fields',
      customer,
      { id: 'u-1', name: '', email: undefined, accountStatus: undefined },
    ],
  ])('keeps %s', (_case, check, expected) => {
    const store = setupStore();
    store.dispatch(setUserState(check));
    expect(store.getState().user).toMatchObject(expected);
  });
});

test.each<[string, (UserCheck | undefined)[], string[]]>([
  ['a restored customer', [customer], []],
  ['a returning customer', [undefined, customer], ['trackLoginSuccess']],
  ['a new customer', [unfinished, customer], ['trackUserCreation', 'trackLoginSuccess']],
  ['a profile read again', [customer, customer], ['trackUserUpdated']],
  ['a guest', [undefined, unfinished], []],
])('%s is reported as such', (_case, checks, expected) => {
  const store = setupStore();
  checks.forEach((check) => store.dispatch(setUserState(check)));
  expect(events()).toEqual(expected);
});

test('a customer is signed in before the dispatch returns, and the login type is stored', async () => {
  const store = setupStore();
  store.dispatch(setUserState(customer));
  expect(selectIsLoggedIn(store.getState())).toBe(true);
  await Promise.resolve();
  expect(localStorage.getItem(StorageKeys.StoredUserKey)).toBe('{"loginType":"phone"}');
});

test.each([
  ['a customer', customer, '"ana@example.com"'],
  ['a session that has ended while the app was closed', undefined, null],
])('%s finds the right Click to Pay e-mail', async (_case, check, expected) => {
  localStorage.setItem(StorageKeys.ClickToPayEmail, '"ana@example.com"');
  setupStore().dispatch(setUserState(check));
  await Promise.resolve();
  expect(localStorage.getItem(StorageKeys.ClickToPayEmail)).toBe(expected);
});

test.each([
  ['Ana', 'TOVU10'],
  ['Bruno', null],
])('after the session of Ana has ended, %s has the voucher %s', async (firstName, expected) => {
  const { store, world } = await openCart({ customer: 'Ana' });
  const voucher = () => selectCartVoucher(store.getState()) ?? null;
  await store.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  act(closeSession);
  expect(voucher()).toBeNull();
  await act(async () => {
    await signIn(world, store, firstName);
  });
  await expect.poll(voucher).toBe(expected);
});
