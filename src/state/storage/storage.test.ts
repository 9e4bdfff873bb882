import { beforeEach, expect, test, vi } from 'vitest';
import { setupStore } from '@/app/store';
import type { UnsettledPayment } from '@/checkout/state/checkoutRecords';
import { keyValueStore } from '@/platform/device/keyValueStore';
import { LOG } from '../log/logger';
import { updateUserState } from '../user/userSlice';
import { AppStorage } from './storage';

beforeEach(() => {
  localStorage.clear();
  setupStore();
});

test('a stored false, 0 or empty text reads as the default', async () => {
  localStorage.setItem('cartVersion', '0');
  localStorage.setItem('localeConfigKey', 'null');
  localStorage.setItem('passVerificationModal:', 'false');
  expect(await AppStorage.getCartVersion()).toBe(1);
  expect(await AppStorage.getLocaleConfig()).toBeNull();
  expect(await AppStorage.getPassVerificationModal()).toBeUndefined();
});

test('a damaged record reads as nothing stored', async () => {
  const warn = vi.spyOn(LOG, 'warn');
  localStorage.setItem('cart', '{"sku-1":[{');
  localStorage.setItem('appData', 'Rua Augusta 1');
  expect(await AppStorage.getCartEntries(false)).toEqual({});
  expect(await AppStorage.getAppData()).toBeUndefined();
  expect(warn).toHaveBeenCalledTimes(2);
  expect(String(warn.mock.calls)).not.toContain('Rua Augusta');
});

test('each assortment has its cart, and an empty voucher removes the stored one', async () => {
  await AppStorage.setCartEntries({ beans: [{}] }, true);
  expect(await AppStorage.getCartEntries(false)).toEqual({});
  expect(await AppStorage.getCartEntries(true)).toEqual({ beans: [{}] });

  await AppStorage.setCartVoucher('SAVE10');
  await AppStorage.setCartVoucher('');
  expect(localStorage.getItem('cartVoucher')).toBeNull();
});

test('user-specific values are kept under the first seven characters of the user', async () => {
  const store = setupStore();
  await AppStorage.setPassVerificationModal(true);
  store.dispatch(updateUserState({ id: 'user-1234' }));
  await AppStorage.setPassVerificationModal(true);
  expect(Object.keys(localStorage)).toEqual([
    'passVerificationModal:',
    'passVerificationModal:user-12',
  ]);
});

test.each(['7', 'phone|5511987654321'])('a payment of the customer %s stays stored', async (id) => {
  setupStore().dispatch(updateUserState({ id }));
  const payment = { orderId: 'order', completedOrder: { attributes: { 'User ID': id } } };
  const payments = [payment] as unknown as UnsettledPayment[];
  await AppStorage.setUnsettledPayments(payments);
  expect(await AppStorage.getUnsettledPayments()).toEqual(payments);
});

test('hidden campaigns are read from a list of pairs too', async () => {
  const pairs = [['a', true], null, ['', true], ['b', false], ['c', true], ['a', true]];
  localStorage.setItem('hiddenCampaignsKey', JSON.stringify(pairs));
  expect(await AppStorage.getHiddenCampaignsVarFromStorage()).toEqual({ a: true, c: true });
});

test('what a full storage refuses is known until the app closes', async () => {
  await AppStorage.setCartVersion(1);
  vi.spyOn(keyValueStore, 'set').mockRejectedValueOnce(new Error('disk full'));
  await AppStorage.setCartVersion(2);
  expect(await AppStorage.getCartVersion()).toBe(2);
  await AppStorage.setCartVersion(3);
  expect([await AppStorage.getCartVersion(), localStorage.getItem('cartVersion')]).toEqual([
    3,
    '3',
  ]);
});

test('what a full storage refuses late does not come back after its removal', async () => {
  const refusal = Promise.withResolvers<void>();
  vi.spyOn(keyValueStore, 'set').mockReturnValueOnce(refusal.promise);
  const writing = AppStorage.setCartVoucher('TOVU10');
  await AppStorage.setCartVoucher();
  refusal.reject(new Error('disk full'));
  await writing;
  expect(await AppStorage.getCartVoucher()).toBeUndefined();
});

test('a failing store returns defaults, and its warnings mask private values', async () => {
  const warn = vi.spyOn(LOG, 'warn');
  const failure = new Error('disk full');
  vi.spyOn(keyValueStore, 'get').mockRejectedValue(failure);
  vi.spyOn(keyValueStore, 'set').mockRejectedValue(failure);

  expect(await AppStorage.getNumberActiveOrderCounter()).toBe(0);
  await AppStorage.setCartVersion(7);
  await AppStorage.setClickToPayEmail('ana@example.com');
  await AppStorage.setUnsettledPayments([{ orderId: 'order' } as UnsettledPayment]);
  expect(warn.mock.calls).toEqual([
    [
      '[asyncStorageService] error: getString key=numberOfActiveOrderSinceInstallationKey errorMessage: ',
      failure,
    ],
    ['[asyncStorageService] error: setString key=cartVersion value=7 errorMessage: ', failure],
    [
      '[asyncStorageService] error: setString key=clickToPayEmail value=[hidden] errorMessage: ',
      failure,
    ],
    [
      '[asyncStorageService] error: setString key=unsettledPayment: value=[hidden] errorMessage: ',
      failure,
    ],
  ]);
});
