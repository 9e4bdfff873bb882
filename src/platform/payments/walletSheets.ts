import { recordCall } from '../browser/recorder';
import { showSystemDialog } from '../browser/system/systemDialog';
import { getSystemLabels } from '../browser/system/systemLabels';
import { uuid } from '../device/uuid';
import {
  type ApplePayBridge,
  ApplePayErrors,
  GPayErrors,
  type GooglePayBridge,
} from './paymentTypes';

interface Sheet {
  wallet: string;
  merchant: string;
  amount: number;
  currency: string;
  cancellation: string;
}

/** Plays a wallet's sheet, and resolves to a new payment token. */
async function showSheet({ wallet, merchant, amount, currency, cancellation }: Sheet) {
  const labels = getSystemLabels();
  const locale = document.documentElement.lang || undefined;
  const total = amount.toLocaleString(locale, { style: 'currency', currency });
  const isPaid = await showSystemDialog<boolean>({
    layout: 'sheet',
    title: wallet,
    message: `Visa •••• 1111\n${merchant}: ${total}`,
    buttons: [
      { label: labels.pay, result: true },
      { label: labels.cancel, result: false, style: 'cancel' },
    ],
    dismissal: { result: false },
  });
  if (!isPaid) throw new Error(cancellation);
  return JSON.stringify({ signature: uuid() });
}

/** The played sheet covers the whole app until it is answered, so there is nothing to give up. */
export const giveUpWalletSheet = (): void => {};

export const googlePayBridge: GooglePayBridge = {
  setEnvironment: (environment) => recordCall('googlePay', 'setEnvironment', environment),
  isReadyToPay: async () => true,
  async requestPayment(request) {
    recordCall('googlePay', 'requestPayment', request);
    const token = await showSheet({
      wallet: 'Google Pay',
      merchant: request.merchantName,
      amount: Number(request.transaction.totalPrice),
      currency: request.transaction.currencyCode,
      cancellation: GPayErrors.CANCELLED_BY_USER,
    });
    return { token };
  },
};

export const applePayBridge: ApplePayBridge = {
  canMakePayments: async () => true,
  async requestPayment(method, details) {
    recordCall('applePay', 'requestPayment', method, details);
    const token = await showSheet({
      wallet: 'Apple Pay',
      merchant: details.total.label,
      amount: details.total.amount,
      currency: method.currencyCode,
      cancellation: ApplePayErrors.USER_CANCELLED,
    });
    return { token: btoa(token) };
  },
};
