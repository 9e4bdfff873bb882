import { GraphQLError } from 'graphql';
import type { Resolvers } from '../http/graphql.ts';
import { type Order, billOf, personOf } from '../world/orders.ts';
import { findOpenOrder } from '../world/ownOrders.ts';
import { hubOf } from '../world/shop.ts';
import { isAvailable, slotsOf } from '../world/slots.ts';
import type { World } from '../world/world.ts';
import type { ServerContext } from './context.ts';
import { toOrderResponse } from './orderRecords.ts';

/** Makes a resolver that applies `change` to an open order and returns the updated order. */
function orderMutation<Args>(change: (order: Order, args: Args, world: World) => void) {
  return (
    _parent: unknown,
    args: Args & { orderId?: string; payload?: { orderId: string } },
    context: ServerContext,
  ) => {
    const order = findOpenOrder(context, args.orderId ?? args.payload?.orderId);
    change(order, args, context.world);
    return toOrderResponse(context.world, order);
  };
}

/** A refused voucher throws an error whose message is the refusal as JSON. */
function addVoucher(order: Order, { voucherCode }: { voucherCode?: string | null }, world: World) {
  const previous = order.voucherCode;
  // A space makes an empty code fail as unknown; '' would mean no voucher.
  order.voucherCode = voucherCode?.trim().toUpperCase() || ' ';
  const { refusal } = billOf(world, order);
  if (!refusal) return;
  order.voucherCode = previous;
  throw new GraphQLError(JSON.stringify(refusal));
}

interface TipArgs {
  tipAmount?: string | null;
  /** One of the percentages that the hub offers. */
  tipOption?: string | null;
}

function setTip(order: Order, { tipAmount, tipOption }: TipArgs, world: World) {
  const text = tipAmount || tipOption || '0';
  if (!/^\d{1,5}(\.\d+)?$/.test(text)) {
    throw new GraphQLError(`"${text}" is no amount for a tip`);
  }
  const value = Number(text);
  const offered = hubOf(world, order.hubId).hubConfiguration.tipPercentageOptions as number[];
  if (!tipAmount && value && !offered.includes(value)) {
    throw new GraphQLError(`A tip of ${value} % is not offered`);
  }
  order.tip = tipAmount ? { amount: value } : { percent: value };
}

function addPoints(order: Order, { points }: { points: number }, world: World) {
  const owned = personOf(world, order).points;
  if (points < 1 || points > owned) {
    throw new GraphQLError(`${points} points cannot be spent: the customer has ${owned}`);
  }
  order.points = points;
}

function useDeliveryToken(order: Order, _args: object, world: World) {
  if (!personOf(world, order).deliveryTokens) {
    throw new GraphQLError('The customer has no free delivery left');
  }
  order.usesDeliveryToken = true;
}

function schedule(order: Order, { payload }: { payload: { slotId?: string } }, world: World) {
  const slot = slotsOf(world, hubOf(world, order.hubId)).find(({ id }) => id === payload.slotId);
  if (!slot || (!isAvailable(world, slot) && order.slot?.id !== slot.id)) {
    throw new GraphQLError(`The delivery slot "${payload.slotId ?? ''}" is not available`);
  }
  order.slot = slot;
}

interface AttributeArgs {
  attributes?: ({ name: string; value?: string | null } | null)[] | null;
}

export const orderChangeResolvers: Resolvers = {
  Mutation: {
    addVoucher: orderMutation(addVoucher),
    removeVoucher: orderMutation((order) => {
      order.voucherCode = undefined;
    }),
    setTip: orderMutation(setTip),
    addPoints: orderMutation(addPoints),
    removePoints: orderMutation((order) => {
      order.points = 0;
    }),
    addFreeDeliveryToken: orderMutation(useDeliveryToken),
    removeFreeDeliveryToken: orderMutation((order) => {
      order.usesDeliveryToken = false;
    }),
    useRefundWallet: orderMutation((order, { useRefundWallet }: { useRefundWallet: boolean }) => {
      order.usesWallet = useRefundWallet;
    }),
    updateTaxDetails: orderMutation((order, details: NonNullable<Order['taxDetails']>) => {
      const { entityType, idType, identificationData } = details;
      order.taxDetails = { entityType, idType, identificationData };
    }),
    addAttributes: orderMutation((order, { attributes }: AttributeArgs) => {
      const values = new Map(order.attributes.map(({ name, value }) => [name, value]));
      for (const attribute of attributes ?? []) {
        if (attribute) values.set(attribute.name, attribute.value ?? '');
      }
      order.attributes = [...values].map(([name, value]) => ({ name, value }));
    }),
    setInstantDelivery: orderMutation((order) => {
      order.slot = undefined;
    }),
    setScheduledDelivery: orderMutation(schedule),
  },
};
