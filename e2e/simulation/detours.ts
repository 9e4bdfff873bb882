import { sleep } from '../phones/runtime/clock.ts';
import { typeTip } from './choices.ts';
import type { Customer } from './Customer.ts';
import { textsIn } from './places.ts';
import { untouched } from './rules.ts';

const SECOND_MS = 1000;
const MINUTE_MS = 60 * SECOND_MS;
const HOUR_MS = 60 * MINUTE_MS;

type Detour = (customer: Customer) => Promise<void>;

const STREETS = /Avenida Paulista|Oscar Freire|Rua Augusta/;

/** How a customer leaves the checkout; sooner or later they return to it. */
export const detours: Record<string, Detour> = {
  'goes back': (customer) => customer.goBack(),
  'changes the cart': async (customer) => {
    await customer.goBack();
    const { phone, dice } = customer;
    const steppers = phone.findAll({ testID: dice.pick(['btn-plus', 'btn-plus', 'btn-minus']) });
    await phone.touch(dice.pick(steppers));
    delete customer.expected.products;
  },
  'opens a link': async ({ phone, dice }) => {
    phone.openLink(`tovu://${dice.pick(['cart', 'home', 'orders'])}`);
    await sleep(1500);
  },
  'looks at another app': async (customer) =>
    customer.phone.leaveApp(
      customer.dice.pick([
        5 * SECOND_MS,
        25 * SECOND_MS,
        90 * SECOND_MS,
        20 * MINUTE_MS,
        3 * HOUR_MS,
      ]),
    ),
  'finds that the phone has ended the app': (customer) =>
    customer.restart(customer.dice.pick([undefined, 'tovu://cart'])),
  'opens the app again the next day': async (customer) => {
    await customer.restart(undefined, 26 * HOUR_MS);
    // The choices were meant for the day before, or for a delivery time that may still be to come.
    customer.expected = { products: customer.expected.products };
  },
  'is signed out by the server': async ({ server }) => server.world.sessions.clear(),
  'looks at the other assortment': async (customer) => {
    const { expected, hasMoved, traits } = customer;
    const isPlus = traits.assortment === 'plus';
    // Whoever gives up on the way buys there.
    const elsewhere = {};
    Object.assign(customer, { expected: elsewhere, hasMoved: true });
    await switchAssortment(customer, !isPlus);
    await switchAssortment(customer, isPlus);
    customer.hasMoved = hasMoved;
    // Unless an earlier order has changed the cart meanwhile.
    if (customer.expected === elsewhere) customer.expected = expected;
    if (!hasMoved) return;
    // Units that came from the other cart have returned to it, and the coupon with them.
    delete customer.expected.products;
    delete customer.expected.coupon;
  },
  'types a tip, and then buys from the other assortment': async (customer) => {
    customer.expected = {};
    await typeTip(customer);
    const isSplit = await switchAssortment(customer, customer.traits.assortment === 'core');
    // The purchase goes on if all of its units come along. Otherwise each assortment has its own.
    if (isSplit && !customer.hasMoved) customer.expected = { ...untouched };
    customer.hasMoved = true;
  },
  'sends the order to another address': async (customer) => {
    const { phone, dice, t } = customer;
    await goHome(customer);
    const current = phone.findAll({ testID: 'address-widget-text' }).flatMap(textsIn).join();
    await phone.tap({ role: 'button', name: t('Edit') });
    await sleep(2000);
    const others = phone
      .findAll({ role: 'button', name: STREETS })
      .filter((row) => textsIn(row).length && !textsIn(row).some((text) => current.includes(text)));
    const row = dice.pick(others);
    const text = textsIn(row).join(', ');
    customer.say(`  chooses ${text}`);
    await phone.touch(row);
    await sleep(4000);
    // The app stays on the list until it has found the store, and if that fails.
    const isChosen = !phone.findAll({ testID: 'address-screen' }).length;
    customer.street = isChosen ? STREETS.exec(text)?.[0] : undefined;
    customer.expected = {};
  },
};

async function goHome(customer: Customer) {
  await customer.goBack();
  customer.phone.openLink('tovu://home');
  await customer.phone.find({ testID: 'nav-tab-bar' });
  await sleep(1500);
}

/** Resolves to whether products have stayed behind, which only the former store sells. */
async function switchAssortment(customer: Customer, toPlus: boolean): Promise<boolean> {
  const { phone, t, traits } = customer;
  await goHome(customer);
  await phone.tap({ testID: 'address-widget' });
  await phone.tap({ testID: toPlus ? 'plus-selection-button' : 'core-selection-button' });
  traits.assortment = toPlus ? 'plus' : 'core';
  await sleep(9000);
  customer.look();
  const isSplit = phone.findAll(t('Cart Updated!')).length > 0;
  if (phone.findDialog()) await customer.answerDialog();
  return isSplit;
}
