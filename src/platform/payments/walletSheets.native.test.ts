import { beforeEach, expect, test, vi } from 'vitest';
import { applePayBridge, giveUpWalletSheet } from './walletSheets.native';

const { listeners, wallet } = vi.hoisted(() => ({
  listeners: new Map<string, (event?: object) => void>(),
  wallet: {
    open: vi.fn<(methods: object, configuration: { amount: object }) => void>(),
    hide: vi.fn<() => void>(),
    provideAuthorizationResult: vi.fn<() => void>(),
  },
}));

vi.mock('@adyen/react-native', () => ({
  AdyenApplePay: wallet,
  AdyenGooglePay: {},
  ErrorCode: { canceled: 'canceledByShopper' },
  Event: { onSubmit: 'submit', onError: 'error', onApplePayAuthorization: 'authorization' },
}));
vi.mock('react-native', async (original) => ({
  ...(await original<object>()),
  NativeEventEmitter: class {
    addListener(name: string, listener: () => void) {
      listeners.set(name, listener);
      return { remove: () => listeners.delete(name) };
    }
  },
}));

beforeEach(() => void vi.clearAllMocks());

const openSheet = () =>
  applePayBridge.requestPayment(
    { countryCode: 'BR', currencyCode: 'BRL', merchantIdentifier: 'tovu', supportedNetworks: [] },
    { total: { amount: 19.99, label: 'Tovu' } },
  );

test('the sheet gets whole cents, is authorized, gives its token and closes', async () => {
  const result = openSheet();
  await vi.waitFor(() => expect(wallet.open).toHaveBeenCalled());
  expect(wallet.open.mock.calls[0]?.[1].amount).toEqual({ currency: 'BRL', value: 1999 });
  listeners.get('authorization')?.();
  expect(wallet.provideAuthorizationResult).toHaveBeenCalledWith({ status: 'success' });
  listeners.get('submit')?.({ paymentData: { paymentMethod: { applePayToken: 'e30=' } } });
  expect(await result).toEqual({ token: 'e30=' });
  expect([wallet.hide.mock.calls, listeners.size]).toEqual([[[true]], 0]);
});

test.each([
  ['canceledByShopper', 'USER_CANCELLED'],
  ['notSupported', 'From the SDK'],
])('the error %s closes the sheet and rejects with %s', async (errorCode, message) => {
  const result = openSheet();
  listeners.get('error')?.({ errorCode, message: 'From the SDK' });
  await expect(result).rejects.toThrow(message);
  expect([wallet.hide.mock.calls, listeners.size]).toEqual([[[false]], 0]);
});

test('a sheet that cannot be opened fails its request', async () => {
  wallet.open.mockImplementationOnce(() => {
    throw new Error('Not linked');
  });
  await expect(openSheet()).rejects.toThrow('Not linked');
  expect([wallet.hide.mock.calls, listeners.size]).toEqual([[[false]], 0]);
});

test('a sheet that is given up before it opens stays closed, and its request fails', async () => {
  const result = openSheet();
  giveUpWalletSheet();
  await expect(result).rejects.toThrow('No answer from Apple Pay');
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect([wallet.open.mock.calls, listeners.size]).toEqual([[], 0]);
});
