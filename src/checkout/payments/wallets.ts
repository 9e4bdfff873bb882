import { IS_ANDROID, IS_IOS, IS_PRODUCTION } from '@/platform/constants';
import {
  ApplePayErrors,
  ENVIRONMENT_PRODUCTION,
  ENVIRONMENT_TEST,
  GPayErrors,
  type GooglePayRequest,
} from '@/platform/payments/paymentTypes';
import {
  applePayBridge,
  giveUpWalletSheet,
  googlePayBridge,
} from '@/platform/payments/walletSheets';
import type { PaymentConfiguration } from '../state/checkoutRecords';

export { ApplePayErrors, GPayErrors, giveUpWalletSheet };

export const gPayCardNetworks = ['AMEX', 'DISCOVER', 'MASTERCARD', 'VISA'];
export const gPayCardAuthMethods = ['PAN_ONLY', 'CRYPTOGRAM_3DS'];
const gPayEnvironment = IS_PRODUCTION ? ENVIRONMENT_PRODUCTION : ENVIRONMENT_TEST;
const applePayNetworks = ['AmEx', 'Discover', 'MasterCard', 'Visa'];

export const isGPayAvailable = (configuration?: PaymentConfiguration | null): boolean =>
  Boolean(configuration?.GooglePay_EnablePayment) && IS_ANDROID;

export const isApplePayAvailable = (configuration?: PaymentConfiguration | null): boolean =>
  Boolean(configuration?.ApplePay_EnablePayment) && IS_IOS;

/** False only for a wallet sheet that the customer closed, which is not shown as an error. */
export const isCriticalCheckoutError = (message?: string): boolean =>
  message !== GPayErrors.CANCELLED_BY_USER && message !== ApplePayErrors.USER_CANCELLED;

export async function isGPayReadyToPay(): Promise<boolean> {
  googlePayBridge.setEnvironment(gPayEnvironment);
  return googlePayBridge.isReadyToPay(gPayCardNetworks, gPayCardAuthMethods);
}

export async function requestGPay(request: GooglePayRequest): Promise<{ token: string }> {
  const { token } = await googlePayBridge.requestPayment(request);
  if (!token) throw new Error('No GPay token returned');
  return { token };
}

export const isApplePayReady = (): Promise<boolean> =>
  applePayBridge.canMakePayments(applePayNetworks);

interface ApplePayPayment {
  countryCode: string;
  currencyCode: string;
  merchantId: string;
  amount: number;
}

/** The token of the result is Base64 text. */
export const requestApplePay = (
  { countryCode, currencyCode, merchantId, amount }: ApplePayPayment,
  label: string,
) =>
  applePayBridge.requestPayment(
    {
      countryCode,
      currencyCode,
      merchantIdentifier: merchantId,
      supportedNetworks: applePayNetworks,
    },
    { total: { amount, label } },
  );
