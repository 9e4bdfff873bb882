/*
 * Maps the text that comes back from the bank's page to a payment result and moves the order on or
 * aborts it. The order changes only while its payment is pending; in other stages the answer is
 * derived from the stage.
 */
import { GraphQLError } from 'graphql';
import { abortOrder, advanceOrder } from './orderLifecycle.ts';
import type { Order } from './orders.ts';
import type { World } from './world.ts';

interface ChallengeResult {
  resultCode: string;
  refusalReason?: string;
  refusalReasonCode?: string;
}

const refused = { resultCode: 'Refused', refusalReason: 'Refused', refusalReasonCode: '2' };

/** By `redirectResult`; any other text authorises the payment. */
const refusals = new Map<string, ChallengeResult>([
  ['refused', refused],
  [
    'not-authenticated',
    { ...refused, refusalReason: '3D Not Authenticated', refusalReasonCode: '11' },
  ],
  ['cancelled', { resultCode: 'Cancelled' }],
  ['error', { resultCode: 'Error' }],
]);

/** Settles a card payment with the result of the bank's 3-D Secure page. It can be repeated. */
export function finishChallenge(
  world: World,
  order: Order,
  redirectResult: string,
): ChallengeResult {
  // A refusal named by the text comes first; otherwise the world's switch can still decline the
  // payment.
  const refusal = refusals.get(redirectResult) ?? (world.acceptsPayments ? undefined : refused);
  // A failed payment stays failed: a repeat with an authorising text is still answered with a
  // refusal.
  if (order.stage === 'paymentFailed') return refusal ?? refused;
  if (order.payment?.provider !== 'adyen') {
    throw new GraphQLError('No card payment of this order is under way');
  }
  if (order.stage !== 'paymentPending') return { resultCode: 'Authorised' };
  if (redirectResult === 'pending') return { resultCode: 'Pending' };
  if (refusal) abortOrder(world, order);
  else advanceOrder(world, order);
  return refusal ?? { resultCode: 'Authorised' };
}
