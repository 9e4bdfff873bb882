import type { PaymentStatusQuery } from '@/api/operations.generated';
import { currentIntl } from '@/i18n/currentIntl';
import { namesAsValues } from '@/lib/namesAsValues';
import type { OrderProcessingResult } from '../state/checkoutRecords';

/**
 * The statuses of an order's payment that the checkout need not wait for: "WAITING" waits for the
 * customer, as a PIX does, and "PAY_AT_DOOR" for the rider.
 */
export const BillStatus = namesAsValues('AUTHORIZED', 'WAITING', 'PAID', 'FAILED', 'PAY_AT_DOOR');

/** The payment method that requests and events name when nothing is left to pay. */
export const FREE_PAYMENT_METHOD = '0_Amount';

export const PaymentResultCodes = {
  AUTHORISED: 'Authorised',
  PENDING: 'Pending',
  RECEIVED: 'Received',
  REDIRECT_SHOPPER: 'RedirectShopper',
  REFUSED: 'Refused',
  ERROR: 'Error',
  CANCELLED: 'Cancelled',
} as const;

export const PaymentRefusalCodes = { NOT_AUTHENTICATED_3DS: '11' } as const;

export const toOrderScreen = (orderId: string): OrderProcessingResult => ({
  nextScreen: 'OrderScreen',
  paramsToBePassed: { orderId, fromScreen: 'Checkout' },
});

/** How far a payment has come. "waiting" waits for the customer, as a PIX code does. */
export type PaymentProgress = 'none' | 'pending' | 'waiting' | 'paid' | 'failed';

export type PaymentRecord = PaymentStatusQuery['paymentStatus'];

export function progressOf(record?: PaymentRecord): PaymentProgress {
  switch (record?.paymentStatus) {
    case BillStatus.FAILED:
      return 'failed';
    case BillStatus.WAITING:
      return 'waiting';
    case BillStatus.PAID:
    case BillStatus.AUTHORIZED:
    // Only the rider is left to wait for.
    case BillStatus.PAY_AT_DOOR:
      return 'paid';
    default:
      return record?.paymentMethod ? 'pending' : 'none';
  }
}

/** An unpaid PIX code counts too: its order is placed, and the order screen shows the code. */
export const isAccepted = (progress: PaymentProgress): progress is 'waiting' | 'paid' =>
  progress === 'waiting' || progress === 'paid';

/** Where an accepted or failed payment leads. */
export const resultOf = (orderId: string, progress: PaymentProgress): OrderProcessingResult =>
  isAccepted(progress) ? toOrderScreen(orderId) : { nextScreen: 'CheckoutPaymentFailedScreen' };

/** Empty for a refusal without a text of its own; the screen then shows its general one. */
const refusalText = (refusalCode?: string | null) =>
  refusalCode === PaymentRefusalCodes.NOT_AUTHENTICATED_3DS
    ? currentIntl.formatMessage({
        defaultMessage: "Your 3D Secure authentication wasn't finished successfully.",
      })
    : '';

interface PaymentResult {
  resultCode: string;
  /** The id of the order that was paid. */
  merchantReference: string;
  redirectUrl?: string;
  refusalCode?: string | null;
}

export function resolvePaymentResult(result: PaymentResult): OrderProcessingResult {
  switch (result.resultCode) {
    case PaymentResultCodes.AUTHORISED:
    case PaymentResultCodes.PENDING:
    case PaymentResultCodes.RECEIVED:
      return toOrderScreen(result.merchantReference);
    case PaymentResultCodes.REDIRECT_SHOPPER:
      return { redirectUrl3DS: result.redirectUrl };
    case PaymentResultCodes.REFUSED:
    case PaymentResultCodes.ERROR:
    case PaymentResultCodes.CANCELLED:
      return {
        nextScreen: 'CheckoutPaymentFailedScreen',
        paramsToBePassed: { message: refusalText(result.refusalCode) },
      };
    default:
      throw new Error(`Unknown payment result code recieved, result code: ${result.resultCode}`);
  }
}
