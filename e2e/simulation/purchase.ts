/*
 * Leads a customer from wherever the app is to paid orders. Each round of `buy` asks for the
 * current place and runs its entry in `steps`, which does a little and returns, so that the next
 * round looks afresh. The steps share state through the customer: `expected` holds the choices
 * they count on, where a deleted key means that they can't be sure, and `needsProducts` sends them
 * shopping. Once `isInHurry` is set, checkout steps stop causing detours and incidents. Timeouts
 * and empty choices are part of the story and lead one step back.
 */
import { runCommand } from '../../server/control/createControlHandler.ts';
import { testCards } from '../../server/seeds/testCards.ts';
import { paySession, sessionOf } from '../../server/world/clickToPay.ts';
import { advanceOrder } from '../../server/world/orderLifecycle.ts';
import type { Order } from '../../server/world/orders.ts';
import { sentCode } from '../orders.ts';
import { TimedOut } from '../phones/Phone.ts';
import { sleep } from '../phones/runtime/clock.ts';
import { enterCode } from '../phones/steps.ts';
import { choices } from './choices.ts';
import type { Customer } from './Customer.ts';
import { detours } from './detours.ts';
import { NothingToChoose } from './dice.ts';
import { incidents } from './incidents.ts';
import { CONTINUE, PAY, PROVIDER_PAGE, type Place } from './places.ts';
import { ownChoices, untouched } from './rules.ts';

/** Steps for each order. After the first number nothing disturbs customers any more. */
const PATIENT_STEPS = 60;
/**
 * Steps are counted over all orders together. For three orders, `buy` calms things down at step
 * 180 and gives up with a complaint at step 450.
 */
const MAX_STEPS = 150;

/**
 * `Object.keys` is typed as plain strings. The cast holds for tables whose type names all their
 * keys, like the literals here.
 */
const namesIn = <T extends object>(table: T) => Object.keys(table) as (keyof T & string)[];

const CLOSED = 'We’re currently closed. Please see store hours in the Menu, or click here.';

async function changeChoice(customer: Customer, key: keyof typeof choices) {
  customer.say(`changes ${ownChoices[key].name}`);
  // Should the customer give up, they can't be sure what has become of it.
  delete customer.expected[key];
  const ways: ((customer: Customer) => Promise<string | number | boolean | undefined>)[] =
    choices[key] ?? [];
  // Stores undefined as well, if that is the result: the key is then present again, unlike after
  // the delete above. If the change throws, the key stays deleted.
  const value = await customer.dice.pick(ways)(customer);
  // The server has refused it.
  if (!customer.server.world.sessions.size) return;
  Object.assign(customer.expected, { [key]: value });
  if (value !== undefined) customer.say(`  to ${value}`);
}

async function takeDetour(customer: Customer) {
  const detour = customer.dice.pick(namesIn(detours));
  customer.say(detour);
  await detours[detour]?.(customer);
}

function letSomethingHappen(customer: Customer) {
  // Maps keep the order of insertion, so this is the order that was added last.
  const order = [...customer.server.world.orders.values()].at(-1);
  const incident = customer.dice.pick(namesIn(incidents));
  // The bank already has the amount of an order that is being paid.
  const isBeingPaid = customer.payments.some(({ orderId }) => orderId === order?.id);
  // Leaves an order alone between the request to pay and the payment's record. The incident has
  // been thrown by then, so the dice move on either way.
  if (!order || (isBeingPaid && !order.payment)) return;
  customer.say(`* ${incident}`);
  incidents[incident]?.(customer, order);
}

/** What the checkout asks for, and what the customer then fills in. */
const missing = {
  'Missing identification information!': 'document',
  'Select a delivery time': 'delivery',
  'Please select a payment method!': 'method',
  "Enter your card's security code (CVV)": 'method',
} as const;

/** Nobody in a hurry tries them again. */
const hopelessCards = testCards.filter(({ behaviour }) =>
  ['declined', 'staysPending'].includes(behaviour),
);

async function continueCheckout(customer: Customer) {
  const { phone, dice, t } = customer;
  const { method } = customer.checkChoices();
  // If several demands are on screen, the order of `missing` decides: the document first, then the
  // delivery, then the way to pay.
  const demand = namesIn(missing).find((text) => phone.findAll(t(text)).length);
  if (demand) return changeChoice(customer, missing[demand]);
  if (customer.isInHurry) {
    // The dash stands in for an unknown method. An empty string would match every card.
    if (hopelessCards.some(({ number }) => number.endsWith(method ?? '-')))
      return changeChoice(customer, 'method');
  } else {
    // Each line is reached only if those before it didn't happen. Half of the visits change a
    // choice, about 7.5% cause an incident, 13% take a detour, and the remaining 30% go on to pay.
    if (dice.happens(0.5)) return changeChoice(customer, dice.pick(namesIn(choices)));
    if (dice.happens(0.15)) return letSomethingHappen(customer);
    if (dice.happens(0.3)) return takeDetour(customer);
  }
  await phone.tap(PAY);
  return sleep(dice.between(300, 1500));
}

async function confirm(customer: Customer) {
  const { phone, dice, t } = customer;
  if (dice.happens(0.1)) return customer.goBack();
  if (dice.happens(0.3)) {
    const notes = `Leave it at door ${dice.between(10, 99)}`;
    await phone.type({ name: t('Rider Notes'), component: /TextInput/ }, notes);
    // Set only after typing has succeeded, so that notes that never got into the field aren't
    // expected.
    customer.expected.notes = notes;
  }
  // Has to be read before the tap, while the choices are still on screen. `confirmed` keeps what
  // the customer agreed to pay for.
  const seen = customer.checkChoices();
  customer.confirmed = seen;
  const parts = namesIn(seen).filter((key) => seen[key]);
  customer.say(`pays: ${parts.map((key) => `${key} ${seen[key]}`).join(', ')}`);
  await phone.tap(PAY);
  // A double tap.
  const [button] = phone.findAll(PAY);
  // Touches again only if the button is still there after the first tap. Otherwise the dice aren't
  // even thrown.
  if (button && dice.happens(0.4)) await phone.touch(button);
  if (!customer.isInHurry && dice.happens(0.25)) {
    // The varying delay lets the disturbance fall before, during or after the server's work on the
    // payment.
    await sleep(dice.between(10, 2500));
    if (dice.happens(0.5)) await takeDetour(customer);
    else letSomethingHappen(customer);
  }
  return sleep(500);
}

/** Call it when the cart is empty. The choices of an order that is never paid return with its products. */
function beginPurchase(customer: Customer) {
  const { payments, server } = customer;
  const last = payments.at(-1);
  const order = server.world.orders.get(last?.orderId ?? '');
  // Without any payment so far, or with the last one settled, the next purchase starts from a copy
  // of `untouched`; a copy, because steps assign and delete keys. While the last order is unpaid
  // or pending, its choices may come back, so nothing is expected.
  const isOver = !last || (order?.payment && order.stage !== 'paymentPending');
  customer.expected = isOver ? { ...untouched } : {};
  customer.triedCoupon = undefined;
}

/** Pays while this app is in the background. Back here, the order must soon know. */
async function payAtBank(customer: Customer, order: Order) {
  const { phone, server, dice } = customer;
  const awayMs = dice.pick([10_000, 40_000, 200_000]);
  // Scheduled before `leaveApp`, which lasts for the whole absence. Someone away for 40 seconds
  // has paid after 20, while the app can't see it.
  setTimeout(() => advanceOrder(server.world, order), awayMs / 2);
  await phone.leaveApp(awayMs);
  await expectPaid(customer);
}

const expectPaid = (customer: Customer) =>
  customer.phone.waitUntilGone({ testID: /^pay-via-/ }).catch((error: unknown) => {
    // Only a timeout means that the app still asks for the money. Other errors are passed on.
    if (!(error instanceof TimedOut)) throw error;
    customer.complain('The app still asks for what has been paid');
  });

const lastOrderOf = ({ server, payments }: Customer) =>
  server.world.orders.get(payments.at(-1)?.orderId ?? '');

/** Most pay there. The others close the page, and may still pay later. */
async function useProviderPage(customer: Customer) {
  const { phone, server, dice } = customer;
  const order = lastOrderOf(customer);
  const session = order && sessionOf(order);
  await sleep(dice.between(2000, 20_000));
  const [page] = phone.findAll(PROVIDER_PAGE);
  // Also goes back if the page has closed during the wait or the order has no session.
  if (!page || !session || dice.happens(0.4)) return customer.goBack();
  customer.say("pays on the provider's page");
  // The server has to know of the payment before the page's message reaches the app. Otherwise the
  // app could ask about the order and still find it unpaid.
  paySession(server.world, session);
  const { uri: url } = page.props.newSource as { uri: string };
  phone.device.views.send(page, 'topMessage', { url, data: '{"status":"success"}' });
  await phone.find({ testID: 'order-screen' });
  await expectPaid(customer);
}

async function lookAtOrder(customer: Customer) {
  const { phone, server, dice } = customer;
  // The order's number may have to load.
  const landmarks = [/[\da-f]{12}$/, PROVIDER_PAGE];
  const hasLoaded = () => landmarks.some((landmark) => phone.findAll(landmark).length > 0);
  await phone.waitFor(() => "the order's number", hasLoaded);
  await sleep(1000);
  // The provider page may have opened on top in the meantime. The next round of `buy` then deals
  // with it.
  if (customer.look() !== 'order') return;
  const order = lastOrderOf(customer);
  if (order?.stage === 'paymentPending' && order.payment?.payBefore) {
    const pays = dice.happens(0.7);
    customer.say(pays ? 'pays at the bank' : 'lets the time for the payment pass');
    if (pays) await payAtBank(customer, order);
    else runCommand(server.world, 'advance-clock', { minutes: 11 });
  }
  // Comes after the payment above, because it reads the order's stage to tell whether the purchase
  // is over.
  beginPurchase(customer);
  await customer.goBack();
}

async function shop(customer: Customer) {
  const { phone, dice } = customer;
  const add = { testID: 'add-to-cart-button' };
  if (customer.needsProducts) {
    if (!phone.findAll(add).length) phone.openLink('tovu://home');
    await phone.find(add);
    for (let count = dice.between(1, 3); count > 0; count -= 1) {
      // Searches anew for each touch, since the list may have changed. Without any button, `pick`
      // throws and the customer gives up.
      await phone.touch(dice.pick(phone.findAll(add).slice(0, 12)));
      await sleep(700);
      // The result of an earlier payment may have opened.
      if (customer.look() !== 'home') return;
    }
    // Reached only when all products were touched. After an early return the flag stays set, and
    // the next visit to the home screen shops again.
    customer.needsProducts = false;
    delete customer.expected.products;
  }
  phone.openLink('tovu://cart');
  await sleep(1200);
}

/** What a customer does at each place, to get to an order sooner or later. */
export const steps: Record<Place, (customer: Customer) => Promise<unknown>> = {
  home: shop,
  cart: ({ phone, server, t }) => {
    // A store without slots takes no orders until it opens.
    if (phone.findAll(t(CLOSED)).length) runCommand(server.world, 'set-doors', { doors: 'open' });
    return phone.tap(CONTINUE);
  },
  'empty cart': (customer) => {
    // Makes `shop` add products. Without it the customer would go straight back to the empty cart.
    customer.needsProducts = true;
    beginPurchase(customer);
    return customer.goBack();
  },
  recommendations: ({ phone }) => phone.tap(CONTINUE),
  checkout: continueCheckout,
  confirmation: confirm,
  processing: () => sleep(1000),
  'payment failed': async ({ phone, t, server }) => {
    // Undoes an incident that makes the bank decline, which would otherwise fail each new try as
    // well.
    runCommand(server.world, 'set-payments', { isAccepted: true });
    await phone.tap({ role: 'button', name: t('Try Again') });
    await sleep(1200);
  },
  'provider page': useProviderPage,
  order: lookAtOrder,
  dialog: (customer) => customer.answerDialog(),
  'phone number': async ({ phone, t }) => {
    await phone.type({ testID: 'phone-number-input' }, '+5511912345678');
    await phone.tap({ role: 'button', name: t('Continue') });
    await phone.find({ testID: 'verification-code-input' });
  },
  'verification code': async ({ phone, server, expected }) => {
    await enterCode(phone, sentCode(server));
    await phone.waitUntilGone({ testID: 'verification-code-input' });
    // The way to pay is signed out with the customer.
    delete expected.method;
  },
  elsewhere: async (customer) => {
    // A screen may still be on its way, so the customer goes back only if the place is unknown
    // after the wait too.
    await sleep(1500);
    if (customer.look() === 'elsewhere') await customer.goBack();
  },
};

/** From then on, everything works, and the customer does only what leads to an order. */
export function calmDown(customer: Customer) {
  customer.say('* The network is calm, and the store is open');
  // Read by the checkout steps, while the network trait is read at each request, so both work at
  // once. Another call sets the same values again.
  customer.isInHurry = true;
  customer.traits.network = 'calm';
  runCommand(customer.server.world, 'set-doors', { doors: 'open' });
  runCommand(customer.server.world, 'set-payments', { isAccepted: true });
}

/** Goes on until that many orders are paid. */
export async function buy(customer: Customer, orderCount: number): Promise<void> {
  let lastPlace: Place | undefined;
  for (let step = 0; customer.paidCount < orderCount; step += 1) {
    if (step === PATIENT_STEPS * orderCount) calmDown(customer);
    if (step === MAX_STEPS * orderCount) return customer.complain('There is no way to an order');
    // Looked up in every round, because a payment's result, a dialog or a detour can move the app
    // between steps.
    const place = await customer.arrive();
    if (place !== lastPlace) customer.say(`[${place}]`);
    lastPlace = place;
    try {
      await steps[place](customer);
    } catch (error) {
      // Anything else goes up to `play`, which records it as a failure of the app and ends the
      // purchases.
      if (!(error instanceof TimedOut || error instanceof NothingToChoose)) throw error;
      customer.say(`  gives up. ${error.message}`);
      await customer.goBack();
    }
  }
}
