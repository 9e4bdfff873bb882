/*
 * Plays one customer's story and judges its outcome. `play` sets up the clock, the server and the
 * network, `begin` fills the store and opens the app, and `buy` goes on until the orders are paid.
 * Then everything calms down, late payments get time to arrive, and the final rules are checked
 * against the server's world. An error during the story becomes a complaint on the returned
 * customer, so callers have to look there.
 */
import { runCommand } from '../../server/control/createControlHandler.ts';
import { unitLimit } from '../../server/rules/bundleRules.ts';
import { exampleAddress, openSession } from '../../server/testing/customers.ts';
import { createPhone } from '../phones/createPhone.ts';
import { sleep } from '../phones/runtime/clock.ts';
import { network, startServer } from '../phones/runtime/network.ts';
import { simulate } from '../phones/runtime/simulate.ts';
import { Customer, type Traits } from './Customer.ts';
import { createDice } from './dice.ts';
import { isPayment, networks } from './networks.ts';
import type { Place } from './places.ts';
import { buy, calmDown, steps } from './purchase.ts';
import { finalRules } from './rules.ts';

/** A Monday morning. */
const START = Date.parse('2026-12-28T14:05:00Z');
const ORDER_COUNT = 3;
/** By then the slowest bank has carried out everything. */
const BANK_MS = 90_000;
/**
 * At this pace `BANK_MS` leaves time for about 45 looks, fewer if steps take long.
 */
const LOOK_MS = 2000;

const LOCALES = { pt: 'pt-BR', en: 'en-US', es: 'es-MX' };

/** The simulation provokes much of what the app logs. */
const LOGGED = /\| (WARN|ERROR) \|/;

/** Prepares the store and the account, and opens the app with some products in the cart. */
async function begin(customer: Customer): Promise<void> {
  // Every throw moves the customer's dice on. Adding, dropping or reordering one here changes the
  // rest of the story for a given seed.
  const { server, dice, traits } = customer;
  const { world } = server;
  const { person } = openSession(world, 'Ana');
  person.points = dice.pick([0, 30, 1250, 9000]);
  person.refundWallet = dice.pick([0, 18.5, 200]);
  person.deliveryTokens = dice.pick([0, 1, 3]);

  runCommand(world, 'set-doors', { doors: 'open' });
  const mode = dice.pick(['INSTANT_OR_SCHEDULED', 'INSTANT_OR_SCHEDULED', 'INSTANT']);
  runCommand(world, 'set-delivery-mode', { mode });
  runCommand(world, 'set-hub-settings', {
    settings: { enableIdentificationInfo: dice.happens(0.3), POS_EnablePayment: dice.happens(0.6) },
  });

  const country = traits.city === 'Mexico City' ? 'MX' : 'BR';
  const hub = [...world.hubs.values()].find(
    (one) => one.country === country && one.assortment === traits.assortment,
  );
  if (!hub) throw new Error(`There is no such store: ${country} ${traits.assortment}`);
  // The cart starts with at most four units of a product, so a limit of six or more leaves room to
  // add some.
  const offers = [...(world.offers.get(hub.id)?.values() ?? [])].filter(
    (offer) => unitLimit(offer) >= 6 && !offer.product.alcohol,
  );
  const units = () => Array.from({ length: dice.between(1, 4) }, () => ({}));
  // `units()` serves twice: its length first says how many products to pick, then how many units
  // each gets. A product picked twice keeps only its last entry, so three picks can give a cart of
  // two products.
  const cart = Object.fromEntries(units().map(() => [dice.pick(offers).sku, units()]));
  const livesThere = country === 'BR' && dice.happens(0.5);

  const phone = createPhone(server, {
    os: traits.os,
    customer: 'Ana',
    path: 'cart',
    settings: { ADYEN_CLIENT_KEY: 'test_key' },
    expectedErrors: [LOGGED],
    storage: {
      localeConfigKey: { locale: LOCALES[traits.language], languageCode: traits.language },
      hasTovuPlusModalBeenShown: true,
      appData: {
        deliveryAddress: livesThere ? person.addresses[0] : exampleAddress(traits.city),
        hubId: hub.id,
        hubCurrencyCode: hub.currencyCode,
        currentAssortment: traits.assortment.toUpperCase(),
      },
      [traits.assortment === 'plus' ? 'plusCart' : 'cart']: cart,
    },
  });
  await customer.openApp(phone);
}

/** Where the app asks for something before it tells any news. */
const QUESTIONS: Place[] = ['dialog', 'phone number', 'verification code'];

/** Lets the customer see what has become of the last orders, without another purchase. */
async function waitForNews(customer: Customer): Promise<void> {
  // The end is fixed at the start, so time spent in a step counts too. Errors from a step aren't
  // caught here and end the story in `play`.
  for (const end = Date.now() + BANK_MS; Date.now() < end; await sleep(LOOK_MS)) {
    const place = customer.look();
    if (QUESTIONS.includes(place)) await steps[place](customer);
  }
}

/** Plays one customer's purchases. The same seed and traits give the same story. */
export async function play(seed: number, traits: Partial<Traits>): Promise<Customer> {
  // Comes before the server and the customer are created, so that both begin at the simulated
  // time.
  simulate({ seed, startAt: START });
  const customer = new Customer(seed, await startServer(), traits);
  // The network has its own dice. The number of requests therefore doesn't shift the customer's
  // throws.
  const weather = createDice(`network of ${seed}`);
  // Runs for each request and reads the trait anew, which is how `calmDown` can change the network
  // in the middle of a story. Payments are noted before their trip is decided, so even one that
  // gets lost is on record.
  network.plan = (request) => {
    if (isPayment(request)) customer.notePayment(request);
    return networks[customer.traits.network](request, weather);
  };
  try {
    await begin(customer);
    await buy(customer, ORDER_COUNT);
    calmDown(customer);
    await waitForNews(customer);
    // If the customer hasn't learned the outcome of some payment, the app starts once more and
    // gets another 90 seconds to tell.
    if (customer.payments.some(({ isKnown }) => !isKnown)) {
      await customer.restart();
      await waitForNews(customer);
    }
  } catch (error) {
    customer.complain(`The app failed: ${error instanceof Error ? error.stack : String(error)}`);
  }
  // Also runs after a failure, so a story can end with complaints of both kinds.
  for (const [rule, findOffences] of Object.entries(finalRules)) {
    // An order can have several payments.
    const offences = new Set(findOffences(customer.server.world, customer.payments));
    if (offences.size) customer.complain(`${rule}: ${[...offences].join(', ')}`);
  }
  customer.phone.device.timers.stop();
  return customer;
}
