import { SECOND_MS, nowOf } from './clock.ts';
import type { Order } from './orders.ts';
import type { World } from './world.ts';

const CONFIRMATION_DELAY_MS = 5 * SECOND_MS;

interface ClickToPaySession {
  sessionId: string;
  sessionData: string;
}

/** Exists only while the order waits for its Click to Pay payment. */
export function sessionOf({ id, stage, payment }: Order): ClickToPaySession | undefined {
  if (stage !== 'paymentPending' || !payment?.payBefore || payment.method === 'PIX')
    return undefined;
  // Like the provider's, the data has characters that a query parser would change.
  return { sessionId: id, sessionData: `Ab02+${id}/session==` };
}

export function findOrderOf(world: World, { sessionId, sessionData }: ClickToPaySession) {
  const order = world.orders.get(sessionId);
  return order && sessionOf(order)?.sessionData === sessionData ? order : undefined;
}

/** The provider confirms a few seconds after the customer has paid; paying again changes nothing. */
export function paySession(world: World, session: ClickToPaySession): boolean {
  const payment = findOrderOf(world, session)?.payment;
  if (payment) payment.confirmedAt ??= nowOf(world) + CONFIRMATION_DELAY_MS;
  return Boolean(payment);
}
