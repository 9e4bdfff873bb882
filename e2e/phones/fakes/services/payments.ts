import type { Device } from '../../runtime/Device.ts';

/** A phone without a card in its wallet. */
export default function fakePayments(device: Device): void {
  for (const wallet of ['AdyenGooglePay', 'AdyenApplePay']) {
    device.addNativeModule(wallet, { isAvailable: async () => false });
  }
}
