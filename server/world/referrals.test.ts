// @vitest-environment node
import { expect, test } from 'vitest';
import { openSession } from '../testing/customers.ts';
import { abortOrder, advanceOrder, startPayment } from './orderLifecycle.ts';
import { billOf, makeOrder } from './orders.ts';
import { referralCodeOf } from './referrals.ts';
import { hubOf } from './shop.ts';
import { createWorld } from './world.ts';

const hubId = 'hub-br-sao-paulo';

/** Nobody has ordered yet, and Ana has shared her code with Bruno. */
function setUp() {
  const world = createWorld();
  world.orders.clear();
  hubOf(world, hubId).doors = 'open';
  const ana = openSession(world, 'Ana').person;
  const bruno = openSession(world, 'Bruno').person;
  const [sku = '', offer = {}] = [...(world.offers.get(hubId) ?? [])][0] ?? [];

  function orderWithCode({ person = bruno, amount = 100 } = {}) {
    Object.assign(offer, { amount, compareAtPrice: null, quantity: 10 });
    const order = makeOrder(world, {
      personId: person.id,
      hubId,
      appVersion: '1.0.0',
      shippingAddress: {},
      units: [{ sku }],
      voucherCode: referralCodeOf(ana),
    });
    world.orders.set(order.id, order);
    return order;
  }
  return { world, ana, orderWithCode };
}

const card = { method: 'Visa', provider: 'adyen' };

test('a friend saves on the first order, and the owner of the code earns points on delivery', () => {
  const { world, ana, orderWithCode } = setUp();
  const { points } = ana;
  const order = orderWithCode();
  startPayment(world, order, card);
  expect(order.bill?.voucherDiscount).toBe(30);

  while (order.stage !== 'delivered') {
    expect(ana.points).toBe(points);
    advanceOrder(world, order);
  }
  expect(ana.points).toBe(points + 1500);
});

test('a second order is refused the code, unless the first was cancelled', () => {
  const { world, orderWithCode } = setUp();
  const first = orderWithCode();
  const second = orderWithCode();
  startPayment(world, first, card);
  expect(billOf(world, second).refusal).toMatchObject([{ title: 'CouponLimitReached' }]);

  advanceOrder(world, first);
  abortOrder(world, first);
  expect(billOf(world, second).voucherDiscount).toBe(30);
});

test("a code is refused to its owner, below the hub's minimum, and once its account is deleted", () => {
  const { world, ana, orderWithCode } = setUp();
  const refusalOf = (options?: Parameters<typeof orderWithCode>[0]) =>
    billOf(world, orderWithCode(options)).refusal?.[0]?.title;
  expect(refusalOf({ person: ana })).toBe('CouponNotFound');
  expect(refusalOf({ amount: 59 })).toBe('CouponRejectedByCondition');
  ana.accountStatus = 'DISABLED';
  expect(refusalOf()).toBe('CouponNotFound');
});
