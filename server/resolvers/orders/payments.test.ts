// @vitest-environment node
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { createAsk } from '../../testing/ask.ts';
import { encryptedCard } from '../../testing/cards.ts';
import { openSession } from '../../testing/customers.ts';
import { shippingAddresses } from '../../testing/orders.ts';
import { stockShelf } from '../../testing/shelf.ts';
import { MINUTE_MS } from '../../world/clock.ts';
import { abortOrder } from '../../world/orderLifecycle.ts';
import type { Person } from '../../world/people.ts';
import { hubOf } from '../../world/shop.ts';
import { slotsOf } from '../../world/slots.ts';
import { type World, createWorld } from '../../world/world.ts';

const SAO_PAULO = 'hub-br-sao-paulo';
const MEXICO = 'hub-mx-ciudad-de-mexico';
const CODE = encryptedCard.securityCode;
const SAVED_CARD = `paymentMethodId: 5001, paymentEncryptedSecurityCode: "${CODE}"`;
const PIX = 'starkBankPix: { execute: true }';
const wallet = (kind = 'googlepay') => `adyenDigital: { kind: "${kind}", token: "token" }`;
const card = ({ number = encryptedCard.number, cpf = '52998224725' } = {}) => `adyenCard: {
  encryptedNumber: "${number}", holderDocument: "${cpf}", encryptedSecurityCode: "${CODE}"
}`;

let world: World;
let ana: Person;
let ask: ReturnType<typeof createAsk>;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-03-10T15:00:00Z') });
  world = createWorld();
  ana = actAs('Ana');
  for (const hubId of world.hubs.keys()) {
    stockShelf(world, hubId, [{ sku: 'wine', name: 'Vinho', amount: 20, quantity: 9 }]);
  }
  Object.assign(world.products.get('wine') ?? {}, { alcohol: 13 });
});
afterEach(() => void vi.useRealTimers());

function actAs(name: string): Person {
  const { person } = openSession(world, name);
  ask = createAsk(world, person.id);
  return person;
}

/** The result of one field; rejects with the server's error. */
async function send(field: string, operation = 'mutation') {
  const { data, errors } = await ask(`${operation} { result: ${field} }`);
  if (errors) throw new Error(errors[0]?.message);
  return data.result;
}

async function addOrder(
  hubId = SAO_PAULO,
  address = shippingAddresses[hubOf(world, hubId).country],
) {
  const { order } = await send(`addOrder(
    products: [{ sku: "wine", quantity: 1 }], order: { hubId: "${hubId}" },
    shippingAddress: ${address}, hubAddress: {}
  ) { order { id } }`);
  return order.id as string;
}

const change = (name: string, id: string, args = '') =>
  send(`${name}(orderId: "${id}", ${args}) { status order { totalPrice } }`);
const pay = (id: string, method = SAVED_CARD) =>
  send(`initiateTovuPayment(payload: { orderId: "${id}", ${method} }) { status }`);
const addMethod = async (input: string) =>
  `paymentMethodId: ${(await send(`addPaymentMethod(request: { ${input} }) { id }`)).id}`;
const deleteCard = (id: string) => send(`deleteStoredCard(request: { paymentId: "${id}" })`);
const confirm = (id: string, result: string) =>
  send(`submitAdditionalDetails(payload: {
    orderId: "${id}", details: { redirectResult: "${result}" }
  }) { resultCode }`);
const setBirthdate = (date: string) =>
  send(`updateUserBirthdate(birthdate: "${date}") { birthdate }`);
const offer = () => world.offers.get(SAO_PAULO)?.get('wine');

async function paidOrder(hubId = SAO_PAULO) {
  const id = await addOrder(hubId);
  await pay(id);
  return id;
}

async function cancelledOrder(hubId = SAO_PAULO) {
  const id = await paidOrder(hubId);
  await confirm(id, 'ok');
  const order = world.orders.get(id);
  if (order) abortOrder(world, order);
  return id;
}

test('an order keeps the prices at which it was created', async () => {
  const id = await addOrder();
  Object.assign(offer() ?? {}, { amount: 35, compareAtPrice: 40 });
  await change('validateOrder', id);
  await pay(id);
  const fields = 'totalPrice products { unitPrice compareAtPrice }';
  expect(await send(`order(orderId: "${id}") { ${fields} }`, 'query')).toEqual({
    totalPrice: '29.90',
    products: [{ unitPrice: '20.00', compareAtPrice: null }],
  });
});

test('an order whose credit another one has used up is not paid until it is validated again', async () => {
  const orders = [await addOrder(), await addOrder()];
  for (const id of orders) {
    await change('useRefundWallet', id, 'useRefundWallet: true');
    await change('validateOrder', id);
  }
  const [first = '', second = ''] = orders;
  await pay(first);
  await expect(pay(second)).rejects.toThrow('amount to pay has changed');
  await change('validateOrder', second);
  await pay(second);
  expect(world.orders.get(second)?.charges).toEqual([29.9]);
});

test.each([
  ['useRefundWallet', 'useRefundWallet: true'],
  ['addPoints', 'points: 9000'],
])(
  'an order that %s covers is not paid once its delivery costs more, until it is validated again',
  async (name, args) => {
    Object.assign(ana, { refundWallet: 100, points: 9000 });
    const id = await addOrder();
    await change(name, id, args);
    await change('validateOrder', id);
    Object.assign(hubOf(world, SAO_PAULO).deliveryConfiguration, { value: 15 });
    const place = () =>
      name === 'addPoints'
        ? change('updateStatus', id, 'status: PAID')
        : pay(id, 'paymentMethodId: 0');
    await expect(place()).rejects.toThrow('amount to pay has changed');
    expect([ana.refundWallet, ana.points]).toEqual([100, 9000]);
    await change('validateOrder', id);
    await place();
  },
);

describe('a repeated request gets the same response and takes no stock, points or card', () => {
  test.each([0, 1])('the whole checkout, %d minutes after the payment started', async (minutes) => {
    const id = await addOrder();
    await change('addPoints', id, 'points: 250');
    const checkOut = async () => [
      await change('addAttributes', id, 'attributes: [{ name: "note", value: "Ring twice" }]'),
      await change('validateOrder', id),
      await pay(id),
    ];
    const first = await checkOut();
    vi.advanceTimersByTime(minutes * MINUTE_MS);
    expect(await checkOut()).toEqual(first);
    expect([offer()?.quantity, ana.points]).toEqual([8, 1000]);
  });

  test('two payments at once, both of which the bank charges', async () => {
    const id = await addOrder();
    await Promise.all([pay(id), pay(id)]);
    expect(offer()?.quantity).toBe(8);
    expect(world.orders.get(id)?.charges).toEqual([29.9, 29.9]);
  });

  test('placing a free order', async () => {
    ana.points = 9000;
    const id = await addOrder();
    await change('addPoints', id, 'points: 2990');
    const first = await change('updateStatus', id, 'status: PAID');
    expect(await change('updateStatus', id, 'status: PAID')).toEqual(first);
    expect([offer()?.quantity, ana.points]).toEqual([8, 6010]);
  });

  test('deleting a card, whose id is not reused', async () => {
    expect(await addMethod(card())).toContain('5004');
    expect([await deleteCard('5004'), await deleteCard('5004')]).toEqual([true, true]);
    expect(await addMethod(card())).toContain('5005');
  });
});

describe('a slot with two places left', () => {
  const slot = () =>
    slotsOf(world, hubOf(world, SAO_PAULO)).find(({ remaining }) => remaining === 2);
  let slotId: string | undefined;
  const schedule = (id: string) =>
    send(`setScheduledDelivery(payload: { orderId: "${id}", slotId: "${slotId}" }) { status }`);

  /** Bruno takes one place and Ana, who stays signed in, the last one. */
  async function fillSlot() {
    slotId = slot()?.id;
    actAs('Bruno');
    const first = await addOrder();
    await schedule(first);
    await pay(first, await addMethod(card()));
    actAs('Ana');
    const id = await addOrder();
    await schedule(id);
    return id;
  }

  async function scheduleAsSofia() {
    actAs('Sofía');
    await schedule(await addOrder());
    actAs('Ana');
  }

  test('is held for the order that chose it', async () => {
    const id = await fillSlot();
    await expect(scheduleAsSofia()).rejects.toThrow('not available');
    actAs('Ana');
    expect(await schedule(id)).toEqual({ status: 'SUCCESS' });
    expect(await change('validateOrder', id)).toMatchObject({ status: 'SUCCESS' });
    expect(await pay(id)).toEqual({ status: 'PENDING' });
  });

  test.each<[string, (id: string) => unknown]>([
    ['the customer starts a new order', () => addOrder()],
    ['the order is abandoned', () => vi.advanceTimersByTime(30 * MINUTE_MS)],
    [
      'its PIX code expires',
      async (id) => {
        await pay(id, await addMethod(PIX));
        vi.advanceTimersByTime(10 * MINUTE_MS);
      },
    ],
  ])('is released when %s, and then cannot be overbooked', async (_name, release) => {
    const id = await fillSlot();
    await release(id);
    await scheduleAsSofia();
    await expect(pay(id)).rejects.toThrow('slot is full');
    expect(await change('validateOrder', id)).toMatchObject({ status: 'SLOT_UNAVAILABLE' });
  });
});

test('alcohol is sold from the 18th birthday on', async () => {
  const id = await addOrder();
  await setBirthdate('11/03/2008');
  await expect(pay(id)).rejects.toThrow('under 18');
  await setBirthdate('10/03/2008');
  expect(await pay(id)).toEqual({ status: 'PENDING' });
});

test('wallet credit is neither spent nor refunded in another currency', async () => {
  const id = await addOrder(MEXICO);
  await expect(change('useRefundWallet', id, 'useRefundWallet: true')).rejects.toThrow('currency');
  const order = await send(`order(orderId: "${id}") { refundWalletBalance }`, 'query');
  expect(order.refundWalletBalance).toBe('0.00');
  await cancelledOrder(MEXICO);
  expect(ana.refundWallet).toBe(18.5);
});

test('a wallet token pays for one order only', async () => {
  const method = await addMethod(wallet());
  await pay(await addOrder(), method);
  await expect(pay(await addOrder(), method)).rejects.toThrow('no payment method');
  await expect(addMethod(wallet())).rejects.toThrow('already been used');
});

test('an order that wallet credit covers is paid with method 0, not marked as paid', async () => {
  ana.refundWallet = 100;
  const id = await addOrder();
  await change('useRefundWallet', id, 'useRefundWallet: true');
  await expect(change('updateStatus', id, 'status: PAID')).rejects.toThrow('total of 0');
  expect(await pay(id, 'paymentMethodId: 0')).toEqual({ status: 'PAID' });
});

const setCpf = async (cpf: string) =>
  change(
    'updateTaxDetails',
    await addOrder(),
    `entityType: person, idType: cpf, identificationData: "${cpf}"`,
  );

test.each<[string, () => Promise<unknown>, string]>([
  ['an order without an address', () => addOrder(SAO_PAULO, '{}'), 'needs a delivery address'],
  [
    'an address outside every area',
    () => addOrder(SAO_PAULO, '{ address1: "Sea", latitude: "0", longitude: "0" }'),
    'outside',
  ],
  ["an address in another hub's area", () => addOrder(SAO_PAULO, shippingAddresses.MX), 'outside'],
  [
    'an order without a profile',
    () => {
      ana.profile = undefined;
      return addOrder();
    },
    'Complete the profile',
  ],
  [
    'paying in plus without a slot',
    () => paidOrder(hubOf(world, SAO_PAULO).pairedHubId),
    'only makes scheduled deliveries',
  ],
  [
    'a saved card without its code',
    async () => pay(await addOrder(), 'paymentMethodId: 5001'),
    'needs its security code',
  ],
  [
    'a clear security code',
    async () => pay(await addOrder(), SAVED_CARD.replace(CODE, '737')),
    'must be encrypted',
  ],
  [
    'a clear card number',
    () => addMethod(card({ number: '4111 1111 1111 1111' })),
    'must be encrypted',
  ],
  ['another field in place of the number', () => addMethod(card({ number: CODE })), 'not valid'],
  ['a card without a CPF', () => addMethod(card({ cpf: '' })), 'CPF is not valid'],
  ["deleting another customer's card", () => deleteCard('5003'), 'no card'],
  ['an unknown wallet', () => addMethod(wallet('coins')), 'not a known wallet'],
  [
    'PIX in Mexico',
    async () => pay(await addOrder(MEXICO), await addMethod(PIX)),
    'not accept PIX',
  ],
  ['an empty redirect result', async () => confirm(await paidOrder(), ''), 'is empty'],
  ['confirming a cancelled order', async () => confirm(await cancelledOrder(), 'ok'), 'cancelled'],
  ['paying a cancelled order', async () => pay(await cancelledOrder()), 'cancelled'],
  [
    'new notes on a placed order',
    async () => change('addAttributes', await paidOrder(), 'attributes: [{ name: "note" }]'),
    'can no longer change',
  ],
  ['a birth date that does not exist', () => setBirthdate('31/02/1990'), 'no date of birth'],
  ['a birth date in month 13', () => setBirthdate('01/13/1990'), 'no date of birth'],
  ['a birth date in another form', () => setBirthdate('1991-03-14'), 'no date of birth'],
  ['a birth date in the future', () => setBirthdate('01/01/2030'), 'no date of birth'],
  ['an empty CPF', () => setCpf(''), 'not valid'],
  ['a CPF with a wrong check digit', () => setCpf('529.982.247-26'), 'not valid'],
])('refuses %s', async (_name, request, reason) => {
  await expect(request()).rejects.toThrow(reason);
});
