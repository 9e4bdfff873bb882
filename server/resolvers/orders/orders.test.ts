// @vitest-environment node
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { createAsk } from '../../testing/ask.ts';
import { encryptedCard } from '../../testing/cards.ts';
import { shippingAddresses } from '../../testing/orders.ts';
import { stockShelf } from '../../testing/shelf.ts';
import { abortOrder } from '../../world/orderLifecycle.ts';
import type { Person } from '../../world/people.ts';
import { type World, createWorld } from '../../world/world.ts';

const hubId = 'hub-br-sao-paulo';
const SECOND = 1000;

/**
 * Products and voucher are variables, while address and hub are fixed. The selected fields are the
 * ones that the tests read through `addOrder`.
 */
const ADD_ORDER = /* GraphQL */ `
  mutation ($products: [ProductInput]!, $voucher: String) {
    addOrder(
      products: $products
      voucher: $voucher
      shippingAddress: ${shippingAddresses.BR}
      hubAddress: {}
      order: { hubId: "${hubId}" }
    ) {
      status
      order { id totalPrice lastStatus lastMessage products { sku quantity } }
    }
  }
`;

/**
 * The method is an `Int`, so a test that gets its id as text must convert it first.
 */
const PAY = /* GraphQL */ `
  mutation ($orderId: ID!, $method: Int!) {
    initiateTovuPayment(
      payload: {
        orderId: $orderId
        paymentMethodId: $method
        paymentEncryptedSecurityCode: "${encryptedCard.securityCode}"
      }
    ) {
      status
    }
  }
`;

/**
 * Asks for the order texts and the payment state in one request, so both describe the same moment.
 * `statusOf` depends on the order of the four text fields.
 */
const STATUS = /* GraphQL */ `
  query ($orderId: String!, $uuid: ID!) {
    getOrderStatus(orderId: $orderId) {
      financialStatus
      fulfillmentStatus
      deliveryStatus
      pickedStatus
    }
    paymentStatus(uuid: $uuid) {
      paymentStatus
      qrCode {
        code
      }
    }
  }
`;

/**
 * These are replaced before each test, so changes to stock, points or hubs do not leak into the
 * next one.
 */
let world: World;
let ana: Person;
let ask: ReturnType<typeof createAsk>;

beforeEach(() => {
  // Just `Date` is faked, so promises and real timers keep working while a test moves the clock by
  // hand.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-03-10T15:00:00Z') });
  world = createWorld();
  [ana] = [...world.people.values()] as [Person];
  ask = createAsk(world, ana.id);
  // Many expected numbers rest on this shelf: five coffees at 20 and a single bread at 10.
  stockShelf(world, hubId, [
    { sku: 'coffee', name: 'Café', amount: 20, quantity: 5 },
    { sku: 'bread', name: 'Pão', amount: 10, quantity: 1 },
  ]);
});
afterEach(() => void vi.useRealTimers());

/**
 * Returns the live offer, so tests can change price or stock by assigning to it.
 */
const offerOf = (sku: string) => world.offers.get(hubId)?.get(sku);
const stockOf = (sku: string) => offerOf(sku)?.quantity;

/**
 * Puts errors and order fields in one object. When the order is refused, the order fields are
 * missing and `errors` says why.
 */
async function addOrder(products: object[], voucher?: string) {
  const { data, errors } = await ask(ADD_ORDER, { products, voucher });
  return { errors, ...data?.addOrder?.order };
}

/**
 * The order id also serves as the payment's uuid. `join` turns null into an empty string, so
 * 'Waiting|Open||' means that delivery and picking have no text yet.
 */
async function statusOf(orderId: string) {
  const { data } = await ask(STATUS, { orderId, uuid: orderId });
  const texts = Object.values(data.getOrderStatus[0]).join('|');
  return { texts, bill: data.paymentStatus.paymentStatus, pix: data.paymentStatus.qrCode };
}

test('an order paid by card goes through its stages to delivered as time passes', async () => {
  const { id } = await addOrder([{ sku: 'coffee', quantity: 3 }]);
  // Making an order does not take stock; starting the payment does, which lowers the coffees from
  // 5 to 2.
  expect(stockOf('coffee')).toBe(5);
  await ask(PAY, { orderId: id, method: 5001 });
  expect(stockOf('coffee')).toBe(2);

  // The seconds are steps, not totals. Added up, the checks happen 0, 2, 22, 62, 122, 152 and 242
  // seconds after the payment starts.
  const road: [seconds: number, bill: string, texts: string][] = [
    [0, 'PENDING', 'Waiting|Open||'],
    [2, 'PAID', 'Paid|Open|Pending|'],
    [20, 'PAID', 'Paid|Open|Pending|Picked'],
    [40, 'PAID', 'Paid|Open|In Delivery|Picked'],
    [60, 'PAID', 'Paid|Open|Arrived|Picked'],
    [30, 'PAID', 'Paid|Open|Delivered|Picked'],
    [90, 'PAID', 'Paid|Fulfilled|Delivered|Picked'],
  ];
  for (const [seconds, bill, texts] of road) {
    vi.advanceTimersByTime(seconds * SECOND);
    expect(await statusOf(id)).toMatchObject({ bill, texts });
  }
  // The customer starts with 1250 points and earns 60 for three coffees at 20.
  expect(ana.points).toBe(1250 + 60);
});

// The number is how many seconds pass, once the card payment has settled, until the order moves to
// the history.
test.each([
  ['delivered', 4 * 60],
  ['cancelled', 90],
])('a %s order is active from its payment until it is in the history', async (end, seconds) => {
  const { id } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
  // Gives the names of the lists that mention the order, which also shows that it is not in both
  // at once.
  const listsWithOrder = async () => {
    const { data } = await ask(
      '{ active: getUserActiveOrders { orderId } history: orderHistories { orderId } }',
    );
    return Object.keys(data).filter((list) => JSON.stringify(data[list]).includes(id));
  };
  // An unpaid order is in neither list.
  expect(await listsWithOrder()).toEqual([]);
  await ask(PAY, { orderId: id, method: 5001 });
  // The card payment needs these two seconds to settle.
  vi.advanceTimersByTime(2 * SECOND);
  expect(await listsWithOrder()).toEqual(['active']);

  const order = world.orders.get(id);
  if (order && end === 'cancelled') abortOrder(world, order);
  // Stopping one second early pins the exact moment: the order is still active here and in the
  // history a second later.
  vi.advanceTimersByTime((seconds - 1) * SECOND);
  expect(await listsWithOrder()).toEqual(['active']);
  vi.advanceTimersByTime(SECOND);
  expect(await listsWithOrder()).toEqual(['history']);
});

test('a PIX code waits for the customer, and its expiry releases stock and discounts', async () => {
  const { id } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
  await ask('mutation ($id: ID!) { addPoints(orderId: $id, points: 500) { status } }', { id });
  // The id of the new payment method comes back from the server, and `PAY` needs it as a number.
  const added = await ask(
    'mutation { addPaymentMethod(request: { starkBankPix: { execute: true } }) { id } }',
  );
  await ask(PAY, { orderId: id, method: Number(added.data.addPaymentMethod.id) });
  // Nine minutes is still within the life of the code.
  vi.advanceTimersByTime(9 * 60 * SECOND);
  const { bill, pix } = await statusOf(id);
  expect([bill, pix]).toEqual(['WAITING', { code: expect.any(String) }]);
  // Stock and points are taken while the payment is still waiting: one coffee of 5, and 500 points
  // of 1250.
  expect([stockOf('coffee'), ana.points]).toEqual([4, 750]);

  // At ten minutes the code has expired. The payment fails, and the coffee and the 500 points
  // return, though the code itself can still be read.
  vi.advanceTimersByTime(60 * SECOND);
  expect(await statusOf(id)).toEqual({ bill: 'FAILED', texts: 'Failed|Open||', pix });
  expect([stockOf('coffee'), ana.points]).toEqual([5, 1250]);
});

test('a null entry among an order’s attributes is skipped', async () => {
  const { id } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
  // The list holds a null beside a real attribute; the null must neither fail the request nor
  // create an entry.
  const { data } = await ask(`mutation {
    addAttributes(orderId: "${id}", attributes: [null, { name: "note", value: "Ring" }]) {
      order { attributes { name value } }
    }
  }`);
  expect(data.addAttributes.order.attributes).toEqual([{ name: 'note', value: 'Ring' }]);
});

test('a cancelled order is refunded into the wallet', async () => {
  const { id } = await addOrder([{ sku: 'coffee', quantity: 2 }]);
  await ask(PAY, { orderId: id, method: 5001 });
  vi.advanceTimersByTime(30 * SECOND);
  // The result is not needed. Moving a faked `Date` fires no timers, so this request lets the
  // server bring the order up to date before it is aborted directly.
  await statusOf(id);
  const order = world.orders.get(id);
  if (order) abortOrder(world, order);
  expect(await statusOf(id)).toMatchObject({ texts: 'Paid|Cancelled|Cancelled|' });
  // Both coffees are back on the shelf. The wallet held 18.5 and gains the 49.9 that was paid,
  // which is 40 for the coffees and 9.90 on top.
  expect([stockOf('coffee'), ana.refundWallet]).toEqual([5, 18.5 + 49.9]);
});

test('a free delivery is not spent on a delivery that costs nothing anyway', async () => {
  ana.deliveryTokens = 1;
  // At 120 the bread order gets its delivery for nothing, while the order of one coffee at 20
  // still pays a fee.
  Object.assign(offerOf('bread') ?? {}, { amount: 120 });
  const canChange = async (id: string) => {
    const { data } = await ask(
      'mutation ($id: ID) { validateOrder(orderId: $id) { order { deliveryProperties { freeDeliveryCanChange } } } }',
      { id },
    );
    return data.validateOrder.order.deliveryProperties.freeDeliveryCanChange;
  };
  const { id: cheap } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
  const { id } = await addOrder([{ sku: 'bread', quantity: 1 }]);
  // A token can be chosen for the order with a fee, but not for the one that is delivered free.
  expect([await canChange(cheap), await canChange(id)]).toEqual([true, false]);

  // As when a voucher is removed after the choice, and the order is worth more again.
  Object.assign(world.orders.get(id) ?? {}, { usesDeliveryToken: true });
  // A token already chosen must stay changeable, or the customer could not take it back.
  expect(await canChange(id)).toBe(true);
  await ask(PAY, { orderId: id, method: 5001 });
  // Payment leaves the token with the customer, even though the order was marked as using it.
  expect(ana.deliveryTokens).toBe(1);
});

describe('an order is fitted to the stock', () => {
  test('when it is made', async () => {
    // Two breads are requested but one is in stock, so the order is made with one and names the
    // bread in its message.
    const order = await addOrder([
      { sku: 'coffee', quantity: 1 },
      { sku: 'bread', quantity: 2 },
    ]);
    expect(order).toMatchObject({
      lastStatus: 'INVENTORY_CHANGED',
      lastMessage: 'Your order has been updated: Pão',
      products: [
        { sku: 'coffee', quantity: 1 },
        { sku: 'bread', quantity: 1 },
      ],
    });
  });

  test('when it is validated, and loses a voucher that no longer applies', async () => {
    const { id } = await addOrder([{ sku: 'coffee', quantity: 4 }], 'MENOS20');
    // The stock shrinks after the order was made, so the change comes to light at validation. Four
    // coffees worth 80 become one worth 20, and the voucher no longer holds.
    Object.assign(offerOf('coffee') ?? {}, { quantity: 1 });
    const { data } = await ask(
      `mutation ($id: ID) {
        validateOrder(orderId: $id) { order { voucher lastStatus subtotalPrice messages { key } } }
      }`,
      { id },
    );
    expect(data.validateOrder.order).toEqual({
      voucher: null,
      lastStatus: 'INVENTORY_CHANGED',
      subtotalPrice: '20.00',
      messages: [{ key: 'INVALID_COUPON' }],
    });
  });

  test('and refused when nothing is left of it', async () => {
    // This sku is not on the shelf, so no unit remains and the mutation fails instead of making an
    // empty order.
    const { errors } = await addOrder([{ sku: 'gone', quantity: 1 }]);
    expect(errors?.[0]?.message).toContain('ORDER_WITHOUT_PRODUCTS');
  });
});

describe('invalid requests are refused', () => {
  // Each row is a mutation field, sent for a fresh order, with a part of the expected error. 1251
  // points is one more than the customer owns, "0x10" is a number to JavaScript but not a valid
  // tip, and a null voucher code must fail as unknown instead of removing the voucher.
  test.each<[string, string]>([
    ['addPoints(orderId: $id, points: 1251)', 'the customer has 1250'],
    ['setTip(orderId: $id, tipAmount: "-5")', 'no amount for a tip'],
    ['setTip(orderId: $id, tipAmount: "0x10")', 'no amount for a tip'],
    ['setTip(orderId: $id, tipOption: "99")', 'not offered'],
    ['setScheduledDelivery(payload: { orderId: $id, slotId: "x" })', 'not available'],
    ['updateStatus(orderId: $id, status: PAID)', 'total of 0'],
    ['addVoucher(orderId: $id, voucherCode: "VERAO")', '"title":"CouponExpired"'],
    ['addVoucher(orderId: $id, voucherCode: null)', '"title":"CouponNotFound"'],
  ])('%s', async (field, reason) => {
    const { id } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
    const { errors } = await ask(`mutation ($id: ID!) { ${field} { status } }`, { id });
    expect(errors?.[0]?.message).toContain(reason);
  });

  test('another customer’s order', async () => {
    const { id } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
    // The second seeded person is signed in here, while the order belongs to the first.
    const bruno = [...world.people.keys()][1];
    const { errors } = await createAsk(world, bruno)(
      'query ($id: ID) { order(orderId: $id) { id } }',
      { id },
    );
    expect(errors?.[0]?.message).toBe(`You have no order "${id}"`);
  });

  test('a payment while the store is closed, unless a slot is chosen', async () => {
    // All hubs are closed, so the same payment fails without a slot and passes with one.
    for (const hub of world.hubs.values()) hub.doors = 'closed';
    const { id } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
    const { errors } = await ask(PAY, { orderId: id, method: 5001 });
    expect(errors?.[0]?.message).toContain('The store is closed');

    const { data } = await ask(`{ slots(hubId: "${hubId}") { id remaining } }`);
    const [slot] = data.slots;
    const schedule =
      'mutation ($p: ScheduledDeliveryPayload!) { setScheduledDelivery(payload: $p) { status } }';
    await ask(schedule, { p: { orderId: id, slotId: slot.id } });
    expect((await ask(PAY, { orderId: id, method: 5001 })).errors).toBeUndefined();
    const after = await ask(`{ slots(hubId: "${hubId}") { id remaining } }`);
    // The scheduled order takes exactly one place in its slot.
    expect(after.data.slots[0]).toEqual({ id: slot.id, remaining: slot.remaining - 1 });
  });

  test('an invalid quantity', async () => {
    // The last value is the largest GraphQL `Int`, so the schema lets it through and the server's
    // own limit has to refuse it. Each error must name the quantity.
    for (const quantity of [0, -1, 1001, 2 ** 31 - 1]) {
      const { errors } = await addOrder([{ sku: 'coffee', quantity }]);
      expect(errors?.[0]?.message).toContain(String(quantity));
    }
  });

  test('a discount that another order has used up, until the order is validated', async () => {
    // One token is shared by two orders. Both may choose it, because choosing does not spend it.
    ana.deliveryTokens = 1;
    const takeToken = 'mutation ($id: ID!) { addFreeDeliveryToken(orderId: $id) { status } }';
    const [first, second] = [
      await addOrder([{ sku: 'coffee', quantity: 1 }]),
      await addOrder([{ sku: 'coffee', quantity: 1 }]),
    ];
    for (const { id } of [first, second]) await ask(takeToken, { id });
    // Paying the first order spends the token, so the second must not be charged at a price that
    // still counts on it.
    await ask(PAY, { orderId: first.id, method: 5001 });
    const { errors } = await ask(PAY, { orderId: second.id, method: 5001 });
    expect(errors?.[0]?.message).toContain('used up a discount');

    // Validation drops the lost discount from the second order, after which it can be paid.
    await ask('mutation ($id: ID) { validateOrder(orderId: $id) { status } }', { id: second.id });
    expect((await ask(PAY, { orderId: second.id, method: 5001 })).errors).toBeUndefined();
    expect(ana.deliveryTokens).toBe(0);
  });

  test('confirming a card payment that is no longer open', async () => {
    const { id } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
    await ask(PAY, { orderId: id, method: 5001 });
    // The payment has settled by now, as it takes two seconds.
    vi.advanceTimersByTime(5 * SECOND);
    // New payments would be refused from here on. Confirming the settled one must still report its
    // success and must not judge it again.
    world.acceptsPayments = false;
    const confirm = `mutation ($id: ID!) {
      submitAdditionalDetails(payload: { orderId: $id, details: { redirectResult: "x" } }) { resultCode }
    }`;
    expect((await ask(confirm, { id })).data.submitAdditionalDetails.resultCode).toBe('Authorised');
    expect((await statusOf(id)).bill).toBe('PAID');
  });

  test('a change of an order that is placed', async () => {
    const { id } = await addOrder([{ sku: 'coffee', quantity: 1 }]);
    // Starting the payment places the order, so the tip is refused at once, without any time
    // passing.
    await ask(PAY, { orderId: id, method: 5001 });
    const { errors } = await ask(
      'mutation ($id: ID!) { setTip(orderId: $id, tipAmount: "5") { status } }',
      { id },
    );
    expect(errors?.[0]?.message).toContain('can no longer change');
  });
});
