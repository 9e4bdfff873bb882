import { readFileSync } from 'node:fs';
import { pickBy } from 'es-toolkit';
import type { RunningServer } from '../../server/http/listen.ts';
import { toDecimalText } from '../../server/rules/money.ts';
import { billOf } from '../../server/world/orders.ts';
import type { Phone } from '../phones/Phone.ts';
import { sleep } from '../phones/runtime/clock.ts';
import type { DeviceOptions } from '../phones/runtime/Device.ts';
import { launch } from '../phones/runtime/launch.ts';
import type { PhoneRequest } from '../phones/runtime/network.ts';
import { type CheckoutContents, digitsIn, readCheckout } from './checkoutContents.ts';
import { type Dice, createDice } from './dice.ts';
import { type Network, networks } from './networks.ts';
import { type Place, isBusy, isReady, placeOf, textsIn } from './places.ts';
import {
  FAILURE,
  LONGEST_WAIT_MS,
  type OwnChoice,
  type Payment,
  brokenPromises,
  ownChoices,
  untouched,
} from './rules.ts';
import { fakeWallet } from './wallet.ts';

const LOOK_MS = 250;
const MINUTE_MS = 60_000;

/** How many minutes a phone's clock is ahead. */
const clocks = { 'right clock': 0, 'slow clock': -60, 'fast clock': 7 };

const habits = ['presses once', 'presses twice'] as const;

/** The products of an order that was never paid are in the cart again, with what was chosen for them. */
const RETURNS = [
  "An earlier order wasn't paid, so we won't deliver it. Its products are in your {appName} cart.",
  "This order wasn't paid, so we won't deliver it. Its products are in your {appName} cart.",
];

/** Who buys, where, on which phone and network. */
export interface Traits {
  os: DeviceOptions['os'];
  language: 'pt' | 'en' | 'es';
  city: 'São Paulo' | 'Mexico City';
  assortment: 'core' | 'plus';
  network: Network;
  clock: keyof typeof clocks;
  habit: (typeof habits)[number];
}

const traitsFor = ({ pick }: Dice): Traits => ({
  os: pick(['android', 'ios']),
  language: pick(['pt', 'en', 'es']),
  city: pick(['São Paulo', 'São Paulo', 'Mexico City']),
  assortment: pick(['core', 'core', 'plus']),
  network: pick(Object.keys(networks) as Network[]),
  clock: pick(['right clock', 'right clock', 'slow clock', 'fast clock']),
  habit: pick(habits),
});

/** Somebody who buys, with everything they remember. */
export class Customer {
  readonly server: RunningServer;
  readonly traits: Traits;
  readonly dice: Dice;
  phone!: Phone;
  /** What happened, line by line. */
  readonly story: string[] = [];
  /** The rules that were broken. */
  readonly complaints: string[] = [];
  readonly payments: Payment[] = [];
  /** What the checkout was like at the press of the button that pays, until that has led to a payment. */
  confirmed?: CheckoutContents;
  /** What the checkout is to show; a choice is missing while the customer can't be sure of it. */
  expected: Partial<CheckoutContents> = {};
  /** The one that the customer has chosen last, until the app names another address. */
  street?: string;
  /** The last coupon that the customer has tried in this purchase; a response may be late. */
  triedCoupon?: string;
  /** The notices and dialogs that have appeared since the customer last looked at the checkout. */
  readonly told = new Set<string>();
  /** Those on screen that explain no further change. */
  private oldNews: string[] = [];
  needsProducts = false;
  /** Whether the customer has begun a purchase in both assortments. */
  hasMoved = false;
  /** Takes no detours, and changes nothing without need. */
  isInHurry = false;
  paidCount = 0;
  private readonly texts: Record<string, string>;
  private readonly checkedOrders = new Set<string>();

  constructor(seed: number, server: RunningServer, traits: Partial<Traits>) {
    this.server = server;
    this.dice = createDice(`customer ${seed}`);
    this.traits = { ...traitsFor(this.dice), ...traits };
    const messages = readFileSync(`src/i18n/messages/${this.traits.language}.json`, 'utf8');
    this.texts = JSON.parse(messages);
    this.say(Object.values(this.traits).join(', '));
  }

  /** An English text of the app in the customer's language. */
  t = (text: string): string => {
    const english = this.traits.language === 'en' && text.replace(/ @\w+$/, '');
    const shown = this.texts[text] ?? english;
    if (!shown) throw new Error(`The app has no text "${text}"`);
    return shown;
  };

  say(line: string): void {
    const time = new Date().toISOString().slice(11, 21);
    this.story.push(`${time} ${line}`);
  }

  complain(complaint: string): void {
    this.complaints.push(complaint);
    this.say(`✗ ${complaint}`);
  }

  /** Starts the app on a phone with this storage and session. */
  async openApp(phone: Phone): Promise<void> {
    this.phone = phone;
    phone.device.options.clockErrorMs = clocks[this.traits.clock] * MINUTE_MS;
    if (this.traits.habit === 'presses twice') this.pressTwice(phone);
    const wallet = fakeWallet({
      dice: this.dice,
      onOpen: (cents) => {
        if (cents !== this.confirmed?.total)
          this.complain(`The wallet asks for ${cents}, the button said ${this.confirmed?.total}`);
      },
      onSilence: () => {
        const [button] = phone.findAll({ testID: 'back-button' });
        if (button) void phone.touch(button);
      },
    });
    await launch(phone.device, wallet);
  }

  /** Some do so with many buttons, unless the first press has removed them. */
  private pressTwice(phone: Phone): void {
    const { dice } = this;
    const touch = phone.touch.bind(phone);
    phone.touch = async (view, options) => {
      const isButton = () => phone.findAll({ role: 'button' }).some(({ tag }) => tag === view.tag);
      const isHasty = isButton() && dice.happens(0.35);
      await touch(view, options);
      if (!isHasty) return;
      await sleep(dice.between(50, 280));
      if (isButton()) await touch(view, options);
    };
  }

  /** Leaves the app, which the phone ends meanwhile, and opens it again. */
  async restart(launchLink?: string, closedMs = 0): Promise<void> {
    this.phone.device.emit('appStateDidChange', { app_state: 'background' });
    await sleep(2000);
    const phone = this.phone.endApp(launchLink);
    await sleep(closedMs);
    await this.openApp(phone);
    await sleep(3000);
  }

  /** By the phone's own gesture or button, or by the button on screen where that doesn't work. */
  async goBack(): Promise<void> {
    const { phone } = this;
    this.look();
    const before = phone.texts().join();
    await phone.goBack();
    await sleep(600);
    if (phone.texts().join() === before) {
      const button = phone.findAll({ testID: /^(back|close)-button$/ }).at(-1);
      if (button) await phone.touch(button);
      await sleep(600);
    }
    // An order that was being paid may have opened.
    this.look();
  }

  /** Like a person, who reads it first. */
  async answerDialog(): Promise<void> {
    const { phone, dice, t } = this;
    this.look();
    await sleep(500);
    // It may have closed by itself.
    if (!phone.findDialog()) return;
    const buttons = phone
      .findAll({ role: 'button' })
      .filter((button) => textsIn(button).length && isReady(phone, button));
    const insist = buttons.find((button) => textsIn(button).includes(t('Order anyway')));
    const button = insist && dice.happens(0.5) ? insist : buttons.at(-1);
    if (button) await phone.touch(button);
    await sleep(900);
  }

  /** Looks until the app isn't busy, and remembers what it tells. */
  async arrive(): Promise<Place> {
    const deadline = Date.now() + LONGEST_WAIT_MS;
    for (;;) {
      const { views } = this.phone.device;
      const { roots } = views;
      const place = this.look();
      if (!isBusy(this.phone, place)) return place;
      while (views.roots === roots && Date.now() < deadline) await sleep(LOOK_MS);
      if (Date.now() < deadline) continue;
      this.complain(
        `Nothing but waiting for more than a minute: ${this.phone.texts().join(' | ')}`,
      );
      await this.restart();
    }
  }

  look(): Place {
    const { phone } = this;
    phone.assertNoProblems();
    const notices = this.readNotices();
    this.oldNews = this.oldNews.filter((text) => notices.includes(text));
    for (const text of notices) {
      if (this.told.has(text) || this.oldNews.includes(text)) continue;
      this.told.add(text);
      this.say(`  the app says: ${text}`);
      if (text.includes(this.beginningOf('Delivery to {address}'))) {
        this.street = undefined;
        // An address has its own flat and notes, which only the confirmation shows.
        delete this.expected.apartment;
        delete this.expected.notes;
      }
    }
    const place = placeOf(phone, this.t);
    if (phone.findAll(this.t('Your last payment is still pending')).length) this.learn(() => true);
    // The products of a paid order have left the cart.
    if (place === 'empty cart') this.learn(({ orderId }) => this.isPaid(orderId));
    if (place === 'order') {
      // Without a number yet, they take it for their last one.
      const [number = this.payments.at(-1)?.orderId ?? ''] =
        /[\da-f]{12}/.exec(phone.texts().join()) ?? [];
      this.learn(({ orderId }) => orderId.endsWith(number));
      // Its products have left the cart, and the choices may have gone with them.
      this.expected = {};
    }
    if (phone.findAll(this.t('Rate your last order')).length) {
      const { world } = this.server;
      const amounts = phone.texts().map(digitsIn);
      // The sheet shows the order's total, not its number.
      this.learn(({ orderId }) => {
        const order = world.orders.get(orderId);
        if (!order?.payment) return false;
        return amounts.includes(digitsIn(toDecimalText(billOf(world, order).total)));
      });
    }
    if (RETURNS.some((text) => phone.findAll(RegExp(this.beginningOf(text))).length)) {
      this.expected = {};
      const last = this.payments.findLast(({ orderId }) => !this.isPaid(orderId));
      if (last) last.isCalledUnpaid = true;
    }
    this.checkOrders();
    return place;
  }

  private readNotices(): string[] {
    const dialog = this.phone.findDialog();
    return [...this.phone.findAll({ role: 'alert' }), ...(dialog ? [dialog] : [])]
      .map((view) => textsIn(view).join(' | '))
      .filter(Boolean);
  }

  /**
   * Compares the checkout with what the customer remembers, and returns it. What has changed
   * meanwhile must have been told.
   */
  checkChoices(): CheckoutContents {
    const shown = readCheckout(this);
    let isChanged = false;
    for (const key of Object.keys(ownChoices) as OwnChoice[]) {
      const [was, is] = [this.expected[key], shown[key]];
      if (was === undefined || is === undefined || was === is) continue;
      if (key === 'coupon' && is === this.triedCoupon) continue;
      // With another total, an amount of their own may be that of a chip.
      if (key === 'tipOption' && shown.tip === this.expected.tip) continue;
      isChanged = true;
      const { name, news } = ownChoices[key];
      const change = `${name}: ${was} before, ${is} now`;
      const isChosen = was !== untouched[key];
      // Only a press that has failed excuses what nobody has chosen.
      if (this.isTold(isChosen ? news : [])) this.say(`  was told of ${change}`);
      else if (isChosen) this.complain(`Nobody told the customer about ${change}`);
      else this.complain(`The customer hasn't chosen ${change}`);
    }
    if (this.street && shown.address && !shown.address.includes(this.street)) {
      this.complain(
        `The customer has chosen ${this.street}, and the order goes to ${shown.address}`,
      );
      this.street = undefined;
    }
    if (!isChanged) this.oldNews = this.readNotices();
    this.told.clear();
    Object.assign(
      this.expected,
      pickBy(shown, (value) => value !== undefined),
    );
    return shown;
  }

  /** Whether a notice contains one of these texts of the app, or says that a press has failed. */
  private isTold(texts: string[]): boolean {
    const notices = [...this.told].join('\n').toLowerCase();
    return [...texts, FAILURE].some((text) =>
      notices.includes(this.beginningOf(text).toLowerCase()),
    );
  }

  private beginningOf(text: string): string {
    const [beginning = ''] = this.t(text).split('{');
    return beginning;
  }

  notePayment({ name, variables }: PhoneRequest): void {
    const { payload, orderId = payload?.orderId } = variables as {
      payload?: { orderId: string };
      orderId?: string;
    };
    const latest = this.payments.at(-1);
    // The app may ask once more for what the customer pays with, or to complete an order without charge.
    const mayRepeat =
      name === 'UpdateOrderStatus' || /PIX|Click to Pay/.test(latest?.seen.method ?? '');
    const isRepeated = latest?.orderId === orderId && mayRepeat;
    if (!this.confirmed && isRepeated) return;
    if (!orderId || !this.confirmed) return this.complain('The app pays without a press');
    const unknown = this.payments.filter(({ isKnown }) => !isKnown);
    this.payments.push({ orderId, seen: this.confirmed, unknown });
    this.confirmed = undefined;
  }

  private isPaid(orderId: string): boolean {
    return Boolean(this.server.world.orders.get(orderId)?.payment);
  }

  /** The customer knows what has become of these payments. */
  private learn(isMeant: (payment: Payment) => boolean): void {
    for (const payment of this.payments) payment.isKnown ||= isMeant(payment);
  }

  /** Compares each order with the screen as soon as it is paid. */
  private checkOrders(): void {
    const { world } = this.server;
    for (const { orderId, seen } of this.payments.toReversed()) {
      const order = world.orders.get(orderId);
      if (!order?.payment || this.checkedOrders.has(orderId)) continue;
      this.checkedOrders.add(orderId);
      this.paidCount += 1;
      this.say(
        `  order ${orderId.slice(-6)} is paid: ${order.payment.method} ${order.charges.join(' + ')}`,
      );
      for (const broken of brokenPromises(seen, order, world)) this.complain(broken);
    }
  }
}
