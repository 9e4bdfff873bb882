const MESSAGES = {
  storeClosed: 'Checkout Validation Failed',
  orderChanged: 'The order differs from the one that was confirmed',
  methodLost: 'The confirmed payment method is no longer offered',
  /** The payment may have succeeded, or still succeed. */
  resultUnknown: 'The result of the payment is unknown',
};

/**
 * A failure that the checkout shows in a way of its own. The store keeps the `code` of a rejected async
 * action, but not the error's class.
 */
export class CheckoutError extends Error {
  readonly code: keyof typeof MESSAGES;

  constructor(code: keyof typeof MESSAGES) {
    super(MESSAGES[code]);
    this.code = code;
  }
}
