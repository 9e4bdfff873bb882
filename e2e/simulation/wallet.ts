import type { Fake } from '../phones/runtime/launch.ts';
import type { Dice } from './dice.ts';

interface WalletConfiguration {
  amount: { value: number };
}

interface WalletUser {
  dice: Dice;
  onOpen: (cents: number) => void;
  /** Nothing has happened for a while. */
  onSilence: () => void;
}

const SILENCE_MS = 15_000;

/** Google Pay or Apple Pay, on which a customer pays, cancels, or finds that nothing happens. */
export const fakeWallet =
  ({ dice, onOpen, onSilence }: WalletUser): Fake =>
  (device) => {
    const name = device.isIos ? 'AdyenApplePay' : 'AdyenGooglePay';
    let close: (() => void) | undefined;
    const answer = (reaction: string) => {
      if (reaction === 'cancels') {
        device.emit('didFailCallback', { errorCode: 'canceledByShopper', message: 'Cancelled' });
        return;
      }
      const token = btoa(`{"signature":"${dice.between(0, 1e9)}"}`);
      const paymentMethod = { applePayToken: token, googlePayToken: token };
      device.emit('didSubmitCallback', { paymentData: { paymentMethod } });
    };
    device.addNativeModule(name, {
      isAvailable: async () => true,
      open: (_methods: unknown, { amount }: WalletConfiguration) => {
        onOpen(amount.value);
        const reaction = dice.pick(['pays', 'pays', 'pays', 'pays', 'cancels', 'no sheet']);
        if (reaction === 'no sheet') return void device.timers.setTimeout(onSilence, SILENCE_MS);
        close = device.presentNatively(name);
        device.timers.setTimeout(() => answer(reaction), dice.between(200, 4000));
      },
      hide: () => close?.(),
    });
  };
