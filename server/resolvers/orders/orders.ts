import { GraphQLError } from 'graphql';
import type { AddressInput, Resolvers } from '../../schema/types.generated.ts';
import { DAY_MS, nowOf } from '../../world/clock.ts';
import { billOf, fitToStock, makeOrder, paymentOf } from '../../world/orders.ts';
import {
  findOwnOrder,
  findUncancelledOrder,
  hasOrdered,
  isInHistory,
  ordersOf,
} from '../../world/ownOrders.ts';
import { signedInPerson } from '../../world/people.ts';
import { type Hub, hubOf } from '../../world/shop.ts';
import { cutOffOf, holdSlot, isAvailable, slotsOf } from '../../world/slots.ts';
import { toUnits } from '../../world/units.ts';
import { type World, findHub } from '../../world/world.ts';
import {
  isoText,
  sortProducts,
  toHistoryRecord,
  toOrderResponse,
  toOrderRecord,
  toStatusRecord,
} from './orderRecords.ts';

function checkAddress(world: World, hub: Hub, { address1, latitude, longitude }: AddressInput) {
  if (!address1?.trim() || !latitude || !longitude) {
    throw new GraphQLError('An order needs a delivery address with its coordinates');
  }
  if (findHub(world, [Number(latitude), Number(longitude)], hub.assortment) !== hub) {
    throw new GraphQLError("The address is outside the store's delivery area");
  }
}

export const orderResolvers: Resolvers = {
  Order: { products: ({ products }, { sortBy }) => sortProducts(products ?? [], sortBy) },
  Query: {
    order: (_parent, { orderId }, context) =>
      toOrderRecord(context.world, findOwnOrder(context, orderId)),
    getOrderStatus: (_parent, { orderId }, context) => [
      toStatusRecord(findOwnOrder(context, orderId)),
    ],
    getUserActiveOrders: (_parent, _args, context) => {
      const { world } = context;
      return ordersOf(world, signedInPerson(context).id)
        .filter((order) => order.payment && !isInHistory(world, order))
        .toSorted((a, b) => b.createdAt - a.createdAt)
        .map((order) => ({
          orderId: order.id,
          totalAmount: billOf(world, order).total,
          ...toStatusRecord(order),
        }));
    },
    orderHistories: (_parent, { first, filter }, context) => {
      const { world } = context;
      const since = filter?.lastNrOfDays ? nowOf(world) - filter.lastNrOfDays * DAY_MS : 0;
      return ordersOf(world, signedInPerson(context).id)
        .filter((order) => isInHistory(world, order))
        .filter(({ createdAt }) => createdAt >= since)
        .toSorted((a, b) => b.createdAt - a.createdAt)
        .map((order) => toHistoryRecord(world, order))
        .filter(({ status }) => !filter?.status || status === filter.status)
        .slice(0, Math.max(0, first ?? Infinity));
    },
    myProducts: (_parent, _args, context) => {
      const skus = ordersOf(context.world, signedInPerson(context).id)
        .filter(({ stage }) => stage === 'fulfilled')
        .toSorted((a, b) => b.createdAt - a.createdAt)
        .flatMap(({ units }) => units.map(({ sku }) => sku));
      return [...new Set(skus)].map((sku) => ({ sku }));
    },
    hasUserOrderHistory: (_parent, _args, context) =>
      hasOrdered(context.world, signedInPerson(context).id),
    shouldTriggerInAppReview: (_parent, _args, context) => {
      const latest = ordersOf(context.world, signedInPerson(context).id).findLast(
        ({ payment }) => payment,
      );
      return { triggerInAppReview: latest?.stage === 'delivered' };
    },
    slots: (_parent, args, { world }) =>
      slotsOf(world, hubOf(world, args.hubId))
        .filter((slot) => args.showUnavailable || isAvailable(world, slot))
        .map((slot) => ({
          id: slot.id,
          available: isAvailable(world, slot),
          begin_date: isoText(slot.begin),
          end_date: isoText(slot.end),
          cut_off_time: isoText(cutOffOf(slot)),
          limit: slot.limit,
          remaining: slot.remaining,
        })),
  },
  Mutation: {
    addOrder: (_parent, input, context) => {
      const { world } = context;
      const person = signedInPerson(context);
      if (!person.profile) throw new GraphQLError('Complete the profile first');
      const hub = hubOf(world, input.order.hubId);
      checkAddress(world, hub, input.shippingAddress);
      const order = makeOrder(world, {
        personId: person.id,
        hubId: hub.id,
        appVersion: input.order.appVersion ?? '',
        installationId: input.trackingDeviceDetails?.installationId ?? undefined,
        shippingAddress: input.shippingAddress,
        units: toUnits(input.products).map(({ sku, bundleId }) => ({ sku, bundleId })),
        voucherCode: input.voucher?.trim().toUpperCase() || undefined,
      });
      // The app searches the error message for this text.
      if (!fitToStock(world, order)) throw new GraphQLError('ORDER_WITHOUT_PRODUCTS');
      for (const earlier of ordersOf(world, person.id)) earlier.slotHeldUntil = undefined;
      world.orders.set(order.id, order);
      return toOrderResponse(world, order);
    },
    validateOrder: (_parent, { orderId }, context) => {
      const { world } = context;
      const order = findUncancelledOrder(context, orderId);
      if (order.payment) return toOrderResponse(world, order);
      fitToStock(world, order);
      order.validatedPayment = paymentOf(billOf(world, order));
      if (!order.slot || holdSlot(world, order, order.slot.id))
        return toOrderResponse(world, order);
      order.slot = undefined;
      return toOrderResponse(world, order, 'SLOT_UNAVAILABLE');
    },
  },
};
