/*
 * Changes the choices of an order before it is placed, such as voucher, tip, points, slot or tax
 * details. Most mutations share one wrapper, which finds the open order, records the kind of
 * choice, applies a small change function and returns the whole updated order. A change function
 * refuses by throwing a `GraphQLError`. Delivery notes take their own path, because they may
 * arrive again after the order is placed.
 */
import { isDeepStrictEqual } from 'node:util';
import { GraphQLError } from 'graphql';
import { isValidCpf } from '../../rules/identity.ts';
import type {
  MutationAddAttributesArgs,
  MutationAddPointsArgs,
  MutationAddVoucherArgs,
  MutationSetScheduledDeliveryArgs,
  MutationSetTipArgs,
  MutationUpdateTaxDetailsArgs,
  MutationUseRefundWalletArgs,
  Resolvers,
} from '../../schema/types.generated.ts';
import type { OrderChoice } from '../../world/lostChoices.ts';
import { type Order, billOf, personOf } from '../../world/orders.ts';
import { findOpenOrder, findOwnOrder } from '../../world/ownOrders.ts';
import { hasWalletAt } from '../../world/people.ts';
import { hubOf } from '../../world/shop.ts';
import { holdSlot } from '../../world/slots.ts';
import type { World } from '../../world/world.ts';
import type { ServerContext } from '../context.ts';
import { toOrderResponse } from './orderRecords.ts';

/** Makes a resolver that applies `change` to an open order and returns the updated order. */
function orderMutation<Args>(
  choice: OrderChoice | undefined,
  change: (order: Order, args: Args, world: World) => void,
) {
  // The order id arrives either as a direct argument or inside `payload`, as it does for
  // `setScheduledDelivery`.
  return (
    _parent: unknown,
    args: Args & { orderId?: string | null; payload?: { orderId: string } },
    context: ServerContext,
  ) => {
    const order = findOpenOrder(context, args.orderId ?? args.payload?.orderId);
    // The choice is recorded before the change runs, so it stays recorded even when the change is
    // refused.
    if (choice) order.requestedChoices.add(choice);
    change(order, args, context.world);
    return toOrderResponse(context.world, order);
  };
}

/** A refused voucher throws an error whose message is the refusal as JSON. */
function addVoucher(order: Order, { voucherCode }: MutationAddVoucherArgs, world: World) {
  // The bill is computed from the order, so the new code has to be set before it can be judged.
  // This copy restores the former voucher after a refusal.
  const previous = order.voucherCode;
  // A space makes an empty code fail as unknown; '' would mean no voucher.
  order.voucherCode = voucherCode?.trim().toUpperCase() || ' ';
  const { refusal } = billOf(world, order);
  if (!refusal) return;
  order.voucherCode = previous;
  throw new GraphQLError(JSON.stringify(refusal));
}

function setTip(order: Order, { tipAmount, tipOption }: MutationSetTipArgs, world: World) {
  // An empty amount falls through to the option, and with neither the tip becomes 0 percent.
  const text = tipAmount || tipOption || '0';
  // The app sends what was typed, so "5." and ".5" are amounts too.
  if (!/^(\d{1,5}(\.\d*)?|\.\d+)$/.test(text)) {
    throw new GraphQLError(`"${text}" is no amount for a tip`);
  }
  // The pattern above has to come first, since `Number` alone would read "0x10" as 16 and accept
  // "-5".
  const value = Number(text);
  const offered = hubOf(world, order.hubId).hubConfiguration.tipPercentageOptions;
  // A percentage must be one the hub offers, except 0, which means no tip. An amount the customer
  // typed is not compared with that list.
  if (!tipAmount && value && !offered?.includes(value)) {
    throw new GraphQLError(`A tip of ${value} % is not offered`);
  }
  order.tip = tipAmount ? { amount: value } : { percent: value };
}

function addPoints(order: Order, { points }: MutationAddPointsArgs, world: World) {
  // This checks the balance and notes the wish on the order, but deducts nothing. With 1250 points
  // owned, 1250 is accepted and 1251 refused.
  const owned = personOf(world, order).points;
  if (points < 1 || points > owned) {
    throw new GraphQLError(`${points} points cannot be spent: the customer has ${owned}`);
  }
  order.points = points;
}

/**
 * Marks the order as using a token without lowering the customer's count.
 */
function useDeliveryToken(order: Order, _args: object, world: World) {
  if (!personOf(world, order).deliveryTokens) {
    throw new GraphQLError('The customer has no free delivery left');
  }
  order.usesDeliveryToken = true;
}

function schedule(order: Order, { payload }: MutationSetScheduledDeliveryArgs, world: World) {
  if (!holdSlot(world, order, payload.slotId)) {
    throw new GraphQLError(`The delivery slot "${payload.slotId ?? ''}" is not available`);
  }
}

function setWalletUse(
  order: Order,
  { useRefundWallet }: MutationUseRefundWalletArgs,
  world: World,
) {
  // The currency matters when the wallet is switched on; switching it off passes without this
  // check.
  if (useRefundWallet && !hasWalletAt(personOf(world, order), hubOf(world, order.hubId))) {
    throw new GraphQLError('The wallet credit is in another currency');
  }
  order.usesWallet = useRefundWallet;
}

function setTaxDetails(order: Order, details: MutationUpdateTaxDetailsArgs, world: World) {
  const { entityType, idType, identificationData } = details;
  // A `cpf` number must pass its own validation, while other document types just have to be
  // non-blank.
  if (idType === 'cpf' ? !isValidCpf(identificationData) : !identificationData.trim()) {
    throw new GraphQLError('The document number is not valid');
  }
  order.taxDetails = { entityType, idType, identificationData };
  // The document is also kept on the person, so it outlasts this order.
  personOf(world, order).taxDocument = { type: idType, number: identificationData };
}

/** The app sends its delivery notes again on every retry of checkout, even once the order is placed. */
function addAttributes(_parent: unknown, args: MutationAddAttributesArgs, context: ServerContext) {
  // `findOwnOrder` also accepts a placed order, which `findOpenOrder` would refuse.
  const order = findOwnOrder(context, args.orderId);
  order.requestedChoices.add('notes');
  // Merging by name keeps attributes that the request leaves out. With a stored note "A", sending
  // note "B" and door "2" gives note "B", then door "2". A null value is stored as an empty
  // string.
  const values = new Map(order.attributes.map(({ name, value }) => [name, value]));
  for (const attribute of args.attributes ?? []) {
    if (attribute) values.set(attribute.name, attribute.value ?? '');
  }
  const attributes = [...values].map(([name, value]) => ({ name, value }));
  // A repeat that changes nothing skips the open-order check and succeeds. A real difference needs
  // an open order, so it throws once the order is placed.
  if (!isDeepStrictEqual(attributes, order.attributes)) {
    findOpenOrder(context, order.id).attributes = attributes;
  }
  return toOrderResponse(context.world, order);
}

/**
 * The voucher mutations pass `undefined` and therefore record no choice. `addAttributes` is not
 * wrapped, because the wrapper would reject its retries on a placed order.
 */
export const orderChangeResolvers: Resolvers = {
  Mutation: {
    addVoucher: orderMutation(undefined, addVoucher),
    removeVoucher: orderMutation(undefined, (order) => {
      order.voucherCode = undefined;
    }),
    setTip: orderMutation('tip', setTip),
    addPoints: orderMutation('points', addPoints),
    removePoints: orderMutation('points', (order) => {
      order.points = 0;
    }),
    addFreeDeliveryToken: orderMutation('deliveryToken', useDeliveryToken),
    removeFreeDeliveryToken: orderMutation('deliveryToken', (order) => {
      order.usesDeliveryToken = false;
    }),
    useRefundWallet: orderMutation('wallet', setWalletUse),
    updateTaxDetails: orderMutation('document', setTaxDetails),
    addAttributes,
    setInstantDelivery: orderMutation('slot', (order) => {
      order.slot = undefined;
    }),
    setScheduledDelivery: orderMutation('slot', schedule),
  },
};
