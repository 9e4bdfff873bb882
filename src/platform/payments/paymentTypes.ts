interface CardToEncrypt {
  /** May contain blanks. */
  cardNumber: string;
  expiryMonth: string;
  expiryYear: string;
  cardHolderName: string;
  securityCode: string;
}

/** Each field is ciphertext that only the payment provider can read. */
export type EncryptedCardDetails = Omit<CardToEncrypt, 'cardHolderName'>;

/** `publicKey` is an RSA key in the provider's format: "exponent|modulus", both hexadecimal. */
export interface CardEncryptionBridge {
  encryptCard: (card: CardToEncrypt, publicKey: string) => Promise<EncryptedCardDetails>;
  encryptCvv: (securityCode: string, publicKey: string) => Promise<string>;
}

// The messages with which a sheet rejects when the customer closes it. Callers compare them exactly.
export const GPayErrors = { CANCELLED_BY_USER: 'Payment has been canceled' } as const;
export const ApplePayErrors = { USER_CANCELLED: 'USER_CANCELLED' } as const;

// Google Pay's own values.
export const ENVIRONMENT_PRODUCTION = 1;
export const ENVIRONMENT_TEST = 3;

export interface GooglePayRequest {
  cardPaymentMethod: {
    allowedCardAuthMethods: string[];
    allowedCardNetworks: string[];
    tokenizationSpecification: {
      type: 'PAYMENT_GATEWAY';
      gateway: string;
      gatewayMerchantId: string;
    };
  };
  merchantName: string;
  transaction: {
    checkoutOption: 'COMPLETE_IMMEDIATE_PURCHASE';
    currencyCode: string;
    totalPrice: string;
    totalPriceStatus: 'FINAL';
    countryCode: string;
  };
}

export interface GooglePayBridge {
  setEnvironment: (environment: typeof ENVIRONMENT_PRODUCTION | typeof ENVIRONMENT_TEST) => void;
  isReadyToPay: (networks: string[], authMethods: string[]) => Promise<boolean>;
  requestPayment: (request: GooglePayRequest) => Promise<{ token?: string }>;
}

export interface ApplePayBridge {
  canMakePayments: (networks: string[]) => Promise<boolean>;
  /** The token is Base64 text. */
  requestPayment: (
    method: {
      countryCode: string;
      currencyCode: string;
      merchantIdentifier: string;
      supportedNetworks: string[];
    },
    details: { total: { amount: number; label: string } },
  ) => Promise<{ token?: string }>;
}
