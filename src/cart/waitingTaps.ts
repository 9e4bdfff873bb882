/** A stepper sends a burst of taps to the cart as one change. These changes wait for their burst to end. */
const waiting = new Set<() => void>();

export const addWaitingTaps = (send: () => void): void => void waiting.add(send);

/** For the end of a burst; does nothing when an order has sent the taps already. */
export function sendTaps(send: () => void): void {
  if (waiting.delete(send)) send();
}

/** Call it before the cart is read for an order, which would lack the customer's last taps. */
export const sendWaitingTaps = (): void => waiting.forEach(sendTaps);
