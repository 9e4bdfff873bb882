import { encryptField } from '../../../../src/platform/payments/encryptField.ts';
import type { Device } from '../../runtime/Device.ts';

/** The SDK's `cvv` is "cvc" inside the ciphertext. */
async function encryptCard(card: Record<string, string>, publicKey: string) {
  const fields = Object.entries(card).map(async ([name, value]) => [
    name,
    await encryptField({ [name === 'cvv' ? 'cvc' : name]: value }, publicKey),
  ]);
  return Object.fromEntries(await Promise.all(fields));
}

/** The app calls none of these, but importing the SDK throws without them. */
const UNUSED_MODULES = [
  'AdyenDropIn',
  'AdyenInstant',
  'AdyenAction',
  'AdyenComponentBus',
  'SessionHelper',
];

/** A phone that encrypts cards, and has none in its wallet. */
export default function fakePayments(device: Device): void {
  device.addNativeModule('AdyenCSE', { encryptCard });
  for (const name of UNUSED_MODULES) device.addNativeModule(name, {}, {});
  for (const wallet of ['AdyenGooglePay', 'AdyenApplePay']) {
    device.addNativeModule(wallet, { isAvailable: async () => false });
  }
}
