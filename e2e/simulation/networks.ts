import type { PhoneRequest, Trip } from '../phones/runtime/network.ts';
import type { Dice } from './dice.ts';

/** The last one is for orders that cost nothing. */
const PAYS = /^(initiateTovuPayment|initTransactionPOS|UpdateOrderStatus)$/;

export const isPayment = ({ name }: PhoneRequest) => PAYS.test(name);

/** Pictures, settings and the sign-in are not what this is about. */
const isGraphql = ({ name }: PhoneRequest) => !name.startsWith('/');

const calm = (_request: PhoneRequest, dice: Dice): Trip => ({
  toServerMs: dice.between(3, 20),
  toPhoneMs: dice.between(20, 100),
});

function slow(request: PhoneRequest, dice: Dice): Trip {
  if (!isGraphql(request)) return calm(request, dice);
  return {
    toServerMs: dice.between(5, dice.happens(0.3) ? 2500 : 50),
    toPhoneMs: dice.between(50, dice.happens(0.6) ? 5000 : 300),
  };
}

const troubles = [
  'drop-before',
  'drop-after',
  'drop-after',
  'no-response',
  'http-500',
  'graphql-error',
  'empty',
] as const;

/** One request in five gets lost on the way there or back, or fails. */
function lossy(request: PhoneRequest, dice: Dice): Trip {
  const trip = dice.happens(0.3) ? slow(request, dice) : calm(request, dice);
  if (!isGraphql(request) || !dice.happens(0.2)) return trip;
  const fault = dice.pick(troubles);
  // The connection has died, and the server carries the request out all the same.
  const isLate = fault === 'drop-before' && dice.happens(0.4);
  return { ...trip, fault, ...(isLate && { actsAfterMs: dice.between(500, 15_000) }) };
}

/** The bank takes up to a minute. Some connections don't last as long, and some gateways give up. */
function slowBank(request: PhoneRequest, dice: Dice): Trip {
  const trip = calm(request, dice);
  if (!isPayment(request)) return trip;
  const bankMs = dice.between(2000, 60_000);
  const fault = dice.pick([
    undefined,
    undefined,
    'drop-before',
    'http-500',
    'graphql-error',
  ] as const);
  // A server that gives up with an error has waited for the bank first.
  const givesUpMs = dice.between(fault === 'graphql-error' ? 10_000 : 1000, 30_000);
  if (!fault || givesUpMs >= bankMs) return { ...trip, toServerMs: bankMs };
  return { ...trip, toServerMs: givesUpMs, fault, actsAfterMs: bankMs - givesUpMs };
}

export const networks = { calm, slow, lossy, 'slow bank': slowBank };
export type Network = keyof typeof networks;
