import {
  AdyenApplePay,
  AdyenGooglePay,
  type Configuration,
  ErrorCode,
  Event,
  type PaymentMethod,
} from '@adyen/react-native';
import { NativeEventEmitter } from 'react-native';
import { buildSettings } from '../buildSettings';
import { IS_PRODUCTION } from '../constants';
import { runOnceScreensRest } from '../navigation/interactions';
import {
  type ApplePayBridge,
  ApplePayErrors,
  ENVIRONMENT_TEST,
  GPayErrors,
  type GooglePayBridge,
} from './paymentTypes';

const { ADYEN_CLIENT_KEY, APP_SCHEME } = buildSettings;

/** The provider counts every currency of the shop in hundredths. */
const MINOR_UNITS = 100;

/** What both wallet modules have, although the SDK's types do not declare it. */
interface WalletModule {
  eventEmitterTarget: ConstructorParameters<typeof NativeEventEmitter>[0];
  open: (methods: { paymentMethods: PaymentMethod[] }, configuration: Configuration) => void;
  hide: (isSuccessful: boolean) => void;
}

interface Submission {
  paymentData?: { paymentMethod?: { googlePayToken?: string; applePayToken?: string } };
}

/** The SDK requires a country and an amount even to check readiness, hence the defaults. */
const configure = (countryCode = 'BR', currency = 'BRL', amount = 1): Configuration => ({
  environment: IS_PRODUCTION ? 'live-eu' : 'test',
  clientKey: ADYEN_CLIENT_KEY,
  returnUrl: `${APP_SCHEME}://checkout`,
  countryCode,
  amount: { currency, value: Math.round(amount * MINOR_UNITS) },
  analytics: { enabled: false },
});

let giveUpSheet: (() => void) | undefined;

/** Fails the request whose sheet has not answered yet. Without its token nothing is paid. */
export const giveUpWalletSheet = (): void => giveUpSheet?.();

/** The sheet only fetches the token; the server makes the payment. */
function openSheet(
  sdkModule: unknown,
  method: PaymentMethod,
  configuration: Configuration,
  cancellation: string,
): Promise<{ token?: string }> {
  const wallet = sdkModule as WalletModule;
  const events = new NativeEventEmitter(wallet.eventEmitterTarget);
  return new Promise((resolve, reject) => {
    const subscriptions = [
      events.addListener(Event.onSubmit, (event) => {
        const { googlePayToken, applePayToken } =
          (event as Submission).paymentData?.paymentMethod ?? {};
        close(true);
        resolve({ token: googlePayToken ?? applePayToken });
      }),
      events.addListener(Event.onError, (event) => {
        const { errorCode, message } = event as { errorCode?: string; message?: string };
        fail(new Error(errorCode === ErrorCode.canceled ? cancellation : message));
      }),
    ];
    const cancelOpening = runOnceScreensRest(() => {
      try {
        wallet.open({ paymentMethods: [method] }, configuration);
      } catch (error) {
        fail(error as Error);
      }
    });
    function close(isSuccessful: boolean) {
      giveUpSheet = undefined;
      cancelOpening();
      for (const subscription of subscriptions) subscription.remove();
      wallet.hide(isSuccessful);
    }
    function fail(error: Error) {
      close(false);
      reject(error);
    }
    giveUpSheet = () => fail(new Error(`No answer from ${method.name}`));
  });
}

type GooglePayOptions = NonNullable<Configuration['googlepay']>;

const googlePayMethod = { type: 'googlepay', name: 'Google Pay' };
let googlePayEnvironment: number = ENVIRONMENT_TEST;

const googlePayOptions = (networks: string[], authMethods: string[]): GooglePayOptions => ({
  googlePayEnvironment,
  allowedCardNetworks: networks,
  allowedAuthMethods: authMethods as GooglePayOptions['allowedAuthMethods'],
});

/** Without a client key neither wallet is ready, so neither is offered. */
export const googlePayBridge: GooglePayBridge = {
  setEnvironment(environment) {
    googlePayEnvironment = environment;
  },
  isReadyToPay: async (networks, authMethods) =>
    Boolean(ADYEN_CLIENT_KEY) &&
    AdyenGooglePay.isAvailable(googlePayMethod, {
      ...configure(),
      googlepay: {
        ...googlePayOptions(networks, authMethods),
        merchantAccount: buildSettings.MERCHANT_NAME,
      },
    }),
  requestPayment: ({ cardPaymentMethod: card, transaction }) =>
    openSheet(
      AdyenGooglePay,
      googlePayMethod,
      {
        ...configure(
          transaction.countryCode,
          transaction.currencyCode,
          Number(transaction.totalPrice),
        ),
        googlepay: {
          ...googlePayOptions(card.allowedCardNetworks, card.allowedCardAuthMethods),
          merchantAccount: card.tokenizationSpecification.gatewayMerchantId,
          totalPriceStatus: transaction.totalPriceStatus,
        },
      },
      GPayErrors.CANCELLED_BY_USER,
    ),
};

/** The SDK takes Apple's networks as its own brand codes. */
const applePayMethod = (networks: string[]) => ({
  type: 'applepay',
  name: 'Apple Pay',
  brands: networks.map((network) => (network === 'MasterCard' ? 'mc' : network.toLowerCase())),
});

export const applePayBridge: ApplePayBridge = {
  canMakePayments: async (networks) =>
    Boolean(ADYEN_CLIENT_KEY) &&
    AdyenApplePay.isAvailable(applePayMethod(networks), {
      ...configure(),
      applepay: {
        merchantID: buildSettings.APPLE_PAY_MERCHANT_IDS.split(',')[0] ?? '',
        merchantName: buildSettings.MERCHANT_NAME,
      },
    }),
  requestPayment({ countryCode, currencyCode, merchantIdentifier, supportedNetworks }, { total }) {
    const { eventEmitterTarget } = AdyenApplePay as unknown as WalletModule;
    // The sheet hangs until its authorization request is answered.
    const authorization = new NativeEventEmitter(eventEmitterTarget).addListener(
      Event.onApplePayAuthorization,
      () => AdyenApplePay.provideAuthorizationResult({ status: 'success' }),
    );
    return openSheet(
      AdyenApplePay,
      applePayMethod(supportedNetworks),
      {
        ...configure(countryCode, currencyCode, total.amount),
        applepay: { merchantID: merchantIdentifier, merchantName: total.label },
      },
      ApplePayErrors.USER_CANCELLED,
    ).finally(() => authorization.remove());
  },
};
