import { toCents } from '../rules/money.ts';
import { nextStage } from '../rules/orderStages.ts';
import { exampleAddresses } from '../seeds/addresses.ts';
import { abortOrder, canAbort, advanceOrder } from '../world/orderLifecycle.ts';
import { type Order, billOf, personOf } from '../world/orders.ts';
import { hasOrdered } from '../world/ownOrders.ts';
import { type Offer, hubOf } from '../world/shop.ts';
import { type World, createWorld } from '../world/world.ts';
import type { Handler } from './createApp.ts';

/** A command that makes no sense; the answer says why. */
class Misuse extends Error {}

type Input = Record<string, unknown>;

function oneOf<Choice extends string>(value: unknown, ...choices: Choice[]): Choice {
  const choice = choices.find((known) => known === value);
  if (!choice) throw new Misuse(`"${String(value)}" is none of ${choices.join(', ')}`);
  return choice;
}

function flag(value: unknown): boolean {
  if (typeof value !== 'boolean') throw new Misuse(`"${String(value)}" is neither true nor false`);
  return value;
}

function orderNamed(world: World, id: unknown): Order {
  const order = world.orders.get(String(id));
  if (!order) throw new Misuse(`There is no order "${String(id)}"`);
  return order;
}

const RAIN_MINUTES = 20;
const rainText = {
  BR: 'Chove forte: as entregas estão demorando mais',
  MX: 'Llueve fuerte: las entregas están tardando más',
};

function setRain(world: World, isRaining: boolean): void {
  for (const { eta, country } of world.hubs.values()) {
    if ((eta.type === 'SEVERE_WEATHER') === isRaining) continue;
    eta.type = isRaining ? 'SEVERE_WEATHER' : 'DEFAULT';
    eta.comment = isRaining ? rainText[country] : '';
    eta.mins += isRaining ? RAIN_MINUTES : -RAIN_MINUTES;
  }
}

/** A product at every hub that sells it. */
function offersOf(world: World, sku: unknown): Offer[] {
  const offers = [...world.offers.values()].flatMap((shelf) => shelf.get(String(sku)) ?? []);
  if (!offers.length) throw new Misuse(`No hub sells "${String(sku)}"`);
  return offers;
}

function numberBetween(least: number, most: number, value: unknown): number {
  if (Number.isInteger(value) && Number(value) >= least && Number(value) <= most) {
    return Number(value);
  }
  throw new Misuse(`"${String(value)}" is no whole number from ${least} to ${most}`);
}

function setStock(world: World, { sku, quantity }: Input): void {
  const units = numberBetween(0, 10_000, quantity);
  for (const offer of offersOf(world, sku)) offer.quantity = units;
}

function setDiscount(world: World, { sku, percent }: Input): void {
  const share = numberBetween(0, 90, percent) / 100;
  for (const offer of offersOf(world, sku)) {
    const fullPrice = offer.compareAtPrice ?? offer.amount;
    offer.amount = toCents(fullPrice * (1 - share));
    offer.compareAtPrice = share ? fullPrice : null;
  }
}

/** What can happen to the app from outside, by the last part of the path. */
const commands: Record<string, (world: World, input: Input) => void> = {
  'move-order': (world, { orderId }) => advanceOrder(world, orderNamed(world, orderId)),
  'break-order': (world, { orderId }) => abortOrder(world, orderNamed(world, orderId)),
  'set-doors': (world, { doors }) => {
    const choice = oneOf(doors, 'clock', 'open', 'closed');
    for (const hub of world.hubs.values()) hub.doors = choice;
  },
  'set-rain': (world, { isRaining }) => setRain(world, flag(isRaining)),
  'set-stock': setStock,
  'set-discount': setDiscount,
  'set-payments': (world, { isAccepted }) => {
    world.acceptsPayments = flag(isAccepted);
  },
  'set-network': (world, { isOnline }) => {
    world.isOnline = flag(isOnline);
  },
  'set-toggle': (world, { name, enabled, payload }) => {
    const toggle = world.toggles.get(String(name));
    if (!toggle) throw new Misuse(`There is no toggle "${String(name)}"`);
    toggle.enabled = flag(enabled);
    if (payload !== undefined) toggle.payload = payload;
  },
  reset: (world) => {
    Object.assign(world, createWorld());
  },
};

function describeOrder(world: World, order: Order) {
  const { currencyCode: currency } = hubOf(world, order.hubId);
  const money = new Intl.NumberFormat('en', { style: 'currency', currency });
  return {
    id: order.id,
    customer: personOf(world, order).profile?.firstName ?? '',
    total: money.format(billOf(world, order).total),
    stage: order.stage,
    canAbort: canAbort(order),
    nextStage: order.payment && nextStage(order.stage, Boolean(order.payment.isAtDoor)),
  };
}

/** Everything that the page beside the phone shows. */
export type ControlState = ReturnType<typeof describe>;

function describe(world: World) {
  const [hub] = world.hubs.values();
  const orders = [...world.orders.values()].filter(({ createdAt, stage, payment }) => {
    return createdAt >= world.startedAt && (payment || stage === 'paymentFailed');
  });
  return {
    isOnline: world.isOnline,
    acceptsPayments: world.acceptsPayments,
    doors: hub?.doors,
    isRaining: hub?.eta.type === 'SEVERE_WEATHER',
    textMessages: world.textMessages.slice(-3),
    orders: orders.toReversed().map((order) => describeOrder(world, order)),
    people: [...world.people.values()]
      .filter(({ profile }) => profile)
      .map(({ id, profile, phoneNumber }) => ({
        name: profile?.firstName ?? '',
        phoneNumber,
        hasOrdered: hasOrdered(world, id),
      })),
    vouchers: [...world.vouchers.keys()],
    toggles: [...world.toggles].map(([name, { enabled }]) => ({ name, enabled })),
    addresses: exampleAddresses,
  };
}

const MAX_FOUND = 8;

function findProducts(world: World, text: string) {
  const wanted = text.trim().toLowerCase();
  return [...world.products.values()]
    .filter(({ title }) => wanted && title.toLowerCase().includes(wanted))
    .slice(0, MAX_FOUND)
    .map(({ sku, title }) => ({ sku, title }));
}

/**
 * The outside world's controls, for the page beside the phone and for journeys. GET /control tells
 * how things stand, GET /control/products?name= finds products, and POST /control/<command> changes
 * something and answers with the new state.
 */
export function createControlHandler(world: World): Handler {
  return async (request) => {
    const { pathname, searchParams } = new URL(request.url);
    const name = pathname.slice('/control/'.length);
    if (request.method === 'GET') {
      const isSearch = name === 'products';
      return Response.json(
        isSearch ? findProducts(world, searchParams.get('name') ?? '') : describe(world),
      );
    }
    const command = Object.hasOwn(commands, name) ? commands[name] : undefined;
    if (!command) return Response.json({ message: `Nobody can "${name}"` }, { status: 404 });
    try {
      command(world, Object(await request.json().catch(() => ({}))) as Input);
      return Response.json(describe(world));
    } catch (error) {
      if (!(error instanceof Misuse)) throw error;
      return Response.json({ message: error.message }, { status: 400 });
    }
  };
}
