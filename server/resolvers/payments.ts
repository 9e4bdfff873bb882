/*
 * Answers the payment queries and mutations by reading and changing the world held in the
 * request's context. Stored methods live on the signed-in person, while an order carries its own
 * payment, which is built from one of those methods. Paying goes through pay, which settles a zero
 * bill at once and otherwise starts a payment whose status paymentStatusOf derives from the
 * order's stage and payBefore. A started card or wallet payment is later settled or aborted by
 * submitAdditionalDetails.
 */
import { GraphQLError } from 'graphql';
import type { Resolvers } from '../http/graphql.ts';
import { MINUTE_MS, nowOf } from '../world/clock.ts';
import { abortOrder, advanceOrder, startPayment } from '../world/orderLifecycle.ts';
import { type Order, type Payment, billOf } from '../world/orders.ts';
import { findOpenOrder, findOwnOrder } from '../world/ownOrders.ts';
import { type StoredPaymentMethod, countryOf, signedInPerson } from '../world/people.ts';
import type { World } from '../world/world.ts';
import type { ServerContext } from './context.ts';
import { isoText, toOrderResponse } from './orderRecords.ts';

/**
 * One of the four kinds is expected. If several are filled in, toPaymentMethod takes the first
 * usable one in the order card, wallet, PIX, Click to Pay.
 */
interface PaymentMethodInput {
  nickname?: string | null;
  adyenCard?: { encryptedNumber: string; holderName?: string | null } | null;
  adyenDigital?: { kind: string; token: string } | null;
  starkBankPix?: { execute: boolean } | null;
  adyenClickToPay?: { execute: boolean } | null;
}

/** A card's number is encrypted for the payment service, so its last digits are made up here. */
function toPaymentMethod(input: PaymentMethodInput, id: string): StoredPaymentMethod {
  const { nickname, adyenCard, adyenDigital, starkBankPix, adyenClickToPay } = input;
  // Empty strings stand for details that a kind lacks. toPayment later turns an empty lastFour
  // into undefined.
  const plain = { id, nickname: nickname ?? '', brand: '', lastFour: '' };
  // The id doubles as the last digits. Ids issued by addPaymentMethod start at 5001, so a card
  // with the id "5001" shows 5001.
  if (adyenCard) return { ...plain, kind: 'card', name: 'Visa', brand: 'visa', lastFour: id };
  // An object alone does not choose a kind: a wallet without a token, or PIX or Click to Pay with
  // execute set to false, falls through to the next check and finally to the error.
  if (adyenDigital?.token) return { ...plain, kind: 'wallet', name: adyenDigital.kind };
  if (starkBankPix?.execute) return { ...plain, kind: 'pix', name: 'PIX' };
  if (adyenClickToPay?.execute) return { ...plain, kind: 'clickToPay', name: 'Click to Pay' };
  throw new GraphQLError('Name one payment method: a card, a wallet, PIX or Click to Pay');
}

/**
 * Shapes a stored method for the API, where kind is called type. Only a card asks for its security
 * code again.
 */
const toMethodRecord = ({ id, nickname, name, kind, brand, lastFour }: StoredPaymentMethod) => ({
  id,
  nickname,
  name,
  type: kind,
  brand,
  lastFour,
  requestSecurityCode: kind === 'card',
});

/** PIX codes and Click to Pay wait for the customer; cards and wallets complete without them. */
function toPayment(world: World, { kind, name, lastFour }: StoredPaymentMethod): Payment {
  // payBefore is set for the waiting kinds alone, and paymentStatusOf relies on that to tell
  // WAITING from PENDING. The deadline is ten minutes after the world's clock, not the system's.
  const isWaiting = kind === 'pix' || kind === 'clickToPay';
  return {
    method: name,
    provider: kind === 'pix' ? 'starkbank' : 'adyen',
    cardDigits: lastFour || undefined,
    payBefore: isWaiting ? nowOf(world) + 10 * MINUTE_MS : undefined,
  };
}

/**
 * paymentMethodId is a number here, although stored methods keep their ids as strings, so pay
 * converts before it compares.
 */
interface InitiationInput {
  orderId: string;
  paymentMethodId: number;
  paymentEncryptedSecurityCode?: string | null;
}

/** Places an order for which the customer has nothing left to pay. */
function placeFree(world: World, order: Order): void {
  // The payment is recorded before the order advances, because paymentStatusOf reports INITIATED
  // for an order without one, whatever its later stage.
  startPayment(world, order, { method: '0_Amount', provider: '' });
  advanceOrder(world, order);
}

/**
 * Returns the status text for the client. The checks run in a fixed order: a free order needs
 * neither a stored method nor a world that accepts payments, and an unknown method is an error
 * even when payments are being refused.
 */
function pay(payload: InitiationInput, context: ServerContext): string {
  const { world } = context;
  const order = findOpenOrder(context, payload.orderId);
  // Only the part left to pay in cash counts, so an order whose bill is fully covered in other
  // ways is placed without a payment method.
  if (billOf(world, order).cashPayment === 0) {
    placeFree(world, order);
    return 'PAID';
  }
  const methods = signedInPerson(context).paymentMethods;
  // The stored id "5001" matches the number 5001.
  const method = methods.find(({ id }) => Number(id) === payload.paymentMethodId);
  if (!method) throw new GraphQLError(`There is no payment method ${payload.paymentMethodId}`);
  // Leaves before startPayment, so the refusal is only reported and no payment is recorded on the
  // order.
  if (!world.acceptsPayments) return 'FAILED';
  startPayment(world, order, toPayment(world, method));
  // Read after startPayment, so the answer reflects the order's new state: WAITING for PIX and
  // Click to Pay while the stage is paymentPending, PENDING for cards and wallets.
  return paymentStatusOf(order);
}

/** The value of `paymentStatus` for an order. */
function paymentStatusOf({ stage, payment }: Order): string {
  // The order of these checks matters. A failed order may still carry its payment, so failure is
  // tested first, and the stage can mean PAID only once a payment is known to exist.
  if (stage === 'paymentFailed') return 'FAILED';
  if (!payment) return 'INITIATED';
  if (stage !== 'paymentPending') return 'PAID';
  // A PIX payment has a payBefore and gives WAITING, a card payment has none and gives PENDING.
  return payment.payBefore ? 'WAITING' : 'PENDING';
}

export const paymentResolvers: Resolvers = {
  Query: {
    paymentMethodsForCountryV2: (_parent, _args, context) => {
      const { phoneNumber, paymentMethods } = signedInPerson(context);
      const country = countryOf(phoneNumber);
      // One configuration is shared by all offered methods. The country follows from the person's
      // phone number and appears unchanged in merchantId but in lower case in gatewayMerchantId,
      // so BR ends the latter with "br".
      const configuration = {
        merchantId: `Tovu${country}`,
        merchantName: 'Tovu',
        gatewayMerchantId: `merchant.app.tovu.${country.toLowerCase()}`,
      };
      // PIX is offered in Brazil alone. The other four are the same for each country.
      const offered = [
        { name: 'card', type: 'adyen_card', brands: ['visa', 'mc', 'amex', 'maestro'] },
        { name: 'googlepay', type: 'adyen_digital', brands: ['visa', 'mc', 'amex'] },
        { name: 'applepay', type: 'adyen_digital', brands: ['visa', 'mc', 'amex'] },
        { name: 'clicktopay', type: 'adyen_click_to_pay', brands: ['visa', 'mc'] },
        ...(country === 'BR' ? [{ name: 'pix', type: 'stark_bank_pix', brands: [] }] : []),
      ];
      // Stored wallets, PIX and Click to Pay entries are left out here, though initiateTovuPayment
      // still accepts their ids.
      return {
        paymentMethods: offered.map((method) => ({ ...method, configuration })),
        storedPaymentMethods: paymentMethods
          .filter(({ kind }) => kind === 'card')
          .map(toMethodRecord),
      };
    },
    paymentStatus: (_parent, { uuid }: { uuid: string }, context) => {
      const order = findOwnOrder(context, uuid);
      // An order that has not started a payment yields undefined for all three, and its status is
      // INITIATED.
      const { method, provider, payBefore } = order.payment ?? {};
      // payBefore alone is not enough, since it can remain on the payment after the order has
      // moved on. The stage check stops a code or session from being offered for a settled order.
      const isWaiting = payBefore && order.stage === 'paymentPending';
      const expires = isWaiting ? isoText(payBefore) : undefined;
      // At most one of qrCode and adyenSession is filled: the code for a waiting PIX payment, the
      // session for any other waiting one. Both are null when nothing is awaited.
      return {
        orderId: order.id,
        paymentServiceProvider: provider,
        paymentMethod: method,
        paymentStatus: paymentStatusOf(order),
        qrCode: isWaiting && method === 'PIX' ? { code: `tovu-pix-${order.id}`, expires } : null,
        adyenSession:
          isWaiting && method !== 'PIX'
            ? { sessionId: order.id, sessionData: `session-${order.id}`, expires }
            : null,
      };
    },
  },
  Mutation: {
    addPaymentMethod: (_parent, { request }: { request: PaymentMethodInput }, context) => {
      const { world } = context;
      // Gathers the methods of all people, not just the signed-in one, so that a new id is unique
      // in the whole world.
      const known = [...world.people.values()].flatMap(({ paymentMethods }) => paymentMethods);
      // The floor of 5000 makes the first id 5001 when no higher one exists; if the highest is
      // 5003, the next is 5004. Each stored id must be numeric, because a single NaN would make
      // the maximum NaN.
      const id = String(1 + Math.max(5000, ...known.map((method) => Number(method.id))));
      const method = toPaymentMethod(request, id);
      // toPaymentMethod throws for unusable input before this point, so nothing incomplete is
      // stored.
      signedInPerson(context).paymentMethods.push(method);
      return toMethodRecord(method);
    },
    deleteStoredCard: (_parent, { request }: { request: { paymentId: string } }, context) => {
      const person = signedInPerson(context);
      // Matches by id alone, so a stored method of another kind can be removed too. An unchanged
      // length means that nothing matched, and the person's list is then left as it was.
      const others = person.paymentMethods.filter(({ id }) => id !== request.paymentId);
      if (others.length === person.paymentMethods.length) {
        throw new GraphQLError(`There is no card "${request.paymentId}"`);
      }
      person.paymentMethods = others;
      return true;
    },
    initiateTovuPayment: (_parent, { payload }: { payload: InitiationInput }, context) => ({
      id: payload.orderId,
      status: pay(payload, context),
    }),
    updateStatus: (_parent, { orderId, status }: { orderId: string; status: string }, context) => {
      const { world } = context;
      const order = findOpenOrder(context, orderId);
      const { cashPayment } = billOf(world, order);
      // The client's word is accepted only for an order with nothing left to pay. Any other
      // status, or an amount above zero, is an error and changes nothing.
      if (status !== 'PAID' || cashPayment > 0) {
        throw new GraphQLError(`An order of ${cashPayment} is not paid by saying so`);
      }
      placeFree(world, order);
      return toOrderResponse(world, order);
    },
    submitAdditionalDetails: (
      _parent,
      { payload }: { payload?: { orderId: string } | null },
      context,
    ) => {
      const order = findOwnOrder(context, payload?.orderId);
      if (order.payment?.provider !== 'adyen') {
        throw new GraphQLError('No card payment of this order is under way');
      }
      // For a pending order the world's acceptsPayments switch decides: true advances it and
      // answers Authorised, false aborts it and answers Refused. Both values are taken before the
      // order changes, since the answer below still depends on them.
      const isPending = order.stage === 'paymentPending';
      const isPaid = !isPending || context.world.acceptsPayments;
      // Only a pending order is advanced, so a repeated call does not push it a further stage.
      if (isPending && isPaid) advanceOrder(context.world, order);
      if (!isPaid) abortOrder(context.world, order);
      return {
        pspReference: order.id,
        resultCode: isPaid ? 'Authorised' : 'Refused',
        refusalReason: isPaid ? null : 'Refused by the bank',
        refusalReasonCode: isPaid ? null : '2',
        merchantReference: order.id,
      };
    },
    // Records a payment to be made at the door. It neither looks at the bill nor consults
    // acceptsPayments, and it does not call advanceOrder itself.
    initTransactionPOS: (_parent, { orderId }: { orderId: string }, context) => {
      const order = findOpenOrder(context, orderId);
      startPayment(context.world, order, { method: 'POS', provider: 'pos', isAtDoor: true });
      return { status: 'SUCCESS', message: '' };
    },
  },
};
