import { GraphQLError } from 'graphql';
import type { InitiateTovuPaymentInput, Resolvers } from '../../schema/types.generated.ts';
import { decryptCardField } from '../../world/cardCipher.ts';
import { finishChallenge } from '../../world/challenges.ts';
import { sessionOf } from '../../world/clickToPay.ts';
import { MINUTE_MS, nowOf } from '../../world/clock.ts';
import { abortOrder, advanceOrder, charge, startPayment } from '../../world/orderLifecycle.ts';
import { type Order, type Payment, billOf, pixCodeOf } from '../../world/orders.ts';
import { findOpenOrder, findOwnOrder, findUncancelledOrder } from '../../world/ownOrders.ts';
import {
  addPaymentMethod,
  findUsableMethod,
  markAsUsed,
  removePaymentMethod,
} from '../../world/paymentMethods.ts';
import { type StoredPaymentMethod, countryOf, signedInPerson } from '../../world/people.ts';
import { hubOf } from '../../world/shop.ts';
import type { World } from '../../world/world.ts';
import type { ServerContext } from '../context.ts';
import { isoText, toOrderResponse } from './orderRecords.ts';

const FREE_METHOD = '0_Amount';

const toMethodRecord = ({ kind, ...method }: StoredPaymentMethod) => ({ ...method, type: kind });

/** PIX codes and Click to Pay wait for the customer; cards and wallets complete without them. */
const waitsForCustomer = ({ kind }: StoredPaymentMethod) => kind === 'pix' || kind === 'clickToPay';

function toPayment(world: World, method: StoredPaymentMethod): Payment {
  const { kind, name, lastFour, behaviour } = method;
  return {
    method: name,
    provider: kind === 'pix' ? 'starkbank' : 'adyen',
    cardDigits: lastFour || undefined,
    payBefore: waitsForCustomer(method) ? nowOf(world) + 10 * MINUTE_MS : undefined,
    staysPending: behaviour === 'staysPending',
  };
}

/** Places an order for which the customer has nothing left to pay. */
function placeFree(world: World, order: Order): void {
  startPayment(world, order, { method: FREE_METHOD, provider: '' });
  advanceOrder(world, order);
}

function pay(payload: InitiateTovuPaymentInput, context: ServerContext): Payment | undefined {
  const { world } = context;
  const order = findUncancelledOrder(context, payload.orderId);
  const person = signedInPerson(context);
  const { paymentMethodId, paymentEncryptedSecurityCode: code } = payload;
  if (order.payment) {
    const repeated = person.paymentMethods.find(({ id }) => Number(id) === paymentMethodId);
    // Nobody pays a second code.
    if (!repeated || !waitsForCustomer(repeated)) charge(order);
    return order.payment;
  }
  if (billOf(world, order).cashPayment === 0) {
    placeFree(world, order);
    return order.payment;
  }
  const method = findUsableMethod(person, hubOf(world, order.hubId), paymentMethodId, code);
  startPayment(world, order, toPayment(world, method));
  charge(order);
  if (!world.acceptsPayments || method.behaviour === 'declined') abortOrder(world, order);
  else markAsUsed(world, person, method);
  return order.payment;
}

/** Depends only on the payment, so that a repeated request gets the same response. */
function initiationStatusOf(payment?: Payment): string {
  if (!payment) return 'FAILED';
  if (payment.method === FREE_METHOD) return 'PAID';
  return payment.payBefore ? 'WAITING' : 'PENDING';
}

/** The value of `paymentStatus` for an order. */
function paymentStatusOf({ stage, payment }: Order): string {
  if (stage === 'paymentFailed') return 'FAILED';
  if (!payment) return 'INITIATED';
  if (payment.isAtDoor && stage !== 'delivered' && stage !== 'fulfilled') return 'PAY_AT_DOOR';
  if (stage !== 'paymentPending') return 'PAID';
  return initiationStatusOf(payment);
}

export const paymentResolvers: Resolvers = {
  Query: {
    paymentMethodsForCountryV2: (_parent, _args, context) => {
      const { phoneNumber, paymentMethods } = signedInPerson(context);
      const country = countryOf(phoneNumber);
      const configuration = {
        merchantId: `Tovu${country}`,
        merchantName: 'Tovu',
        gatewayMerchantId: `merchant.app.tovu.${country.toLowerCase()}`,
      };
      const offered = [
        { name: 'card', type: 'adyen_card', brands: ['visa', 'mc', 'amex', 'maestro'] },
        { name: 'googlepay', type: 'adyen_digital', brands: ['visa', 'mc', 'amex'] },
        { name: 'applepay', type: 'adyen_digital', brands: ['visa', 'mc', 'amex'] },
        { name: 'clicktopay', type: 'adyen_click_to_pay', brands: ['visa', 'mc'] },
        ...(country === 'BR' ? [{ name: 'pix', type: 'stark_bank_pix', brands: [] }] : []),
      ];
      return {
        paymentMethods: offered.map((method) => ({ ...method, configuration })),
        storedPaymentMethods: paymentMethods
          .filter(({ kind }) => kind === 'card')
          .map(toMethodRecord),
      };
    },
    paymentStatus: (_parent, { uuid }, context) => {
      const order = findOwnOrder(context, uuid);
      const { method, provider, payBefore } = order.payment ?? {};
      const isWaiting = payBefore && order.stage === 'paymentPending';
      const pix = pixCodeOf(order);
      const expires = isWaiting ? isoText(payBefore) : undefined;
      const session = sessionOf(order);
      return {
        orderId: order.id,
        paymentServiceProvider: provider,
        paymentMethod: method,
        paymentStatus: paymentStatusOf(order),
        qrCode: pix ? { code: pix.code, expires: isoText(pix.payBefore ?? 0) } : null,
        adyenSession: session && { ...session, expires },
      };
    },
  },
  Mutation: {
    addPaymentMethod: async (_parent, { request }, context) =>
      toMethodRecord(await addPaymentMethod(context.world, signedInPerson(context), request)),
    deleteStoredCard: (_parent, { request }, context) => {
      removePaymentMethod(context.world, signedInPerson(context), request.paymentId);
      return true;
    },
    initiateTovuPayment: async (_parent, { payload }, context) => {
      // Before `pay`, which must not await: two requests at once would both find the order unpaid.
      const code = payload.paymentEncryptedSecurityCode;
      if (code) await decryptCardField('cvc', code);
      return { id: payload.orderId, status: initiationStatusOf(pay(payload, context)) };
    },
    updateStatus: (_parent, { orderId, status }, context) => {
      const { world } = context;
      const order = findUncancelledOrder(context, orderId);
      const { total } = billOf(world, order);
      if (status !== 'PAID' || total > 0) {
        throw new GraphQLError('Only an order with a total of 0 can be marked as paid');
      }
      if (!order.payment) placeFree(world, order);
      return toOrderResponse(world, order);
    },
    submitAdditionalDetails: (_parent, { payload }, context) => {
      const order = findUncancelledOrder(context, payload?.orderId);
      if (!payload?.details.redirectResult.trim()) {
        throw new GraphQLError('The redirect result is empty');
      }
      const result = finishChallenge(context.world, order, payload.details.redirectResult);
      return { ...result, pspReference: order.id, merchantReference: order.id };
    },
    initTransactionPOS: (_parent, { orderId }, context) => {
      const order = findOpenOrder(context, orderId);
      startPayment(context.world, order, { method: 'POS', provider: 'pos', isAtDoor: true });
      return { status: 'SUCCESS', message: '' };
    },
  },
};
