// @vitest-environment node
import { expect, test } from 'vitest';
import { openSession } from '../testing/customers.ts';
import { findLostChoices } from './lostChoices.ts';
import { makeOrder } from './orders.ts';
import { createWorld } from './world.ts';

const hubId = 'hub-br-sao-paulo';

/**
 * Each call builds its own world, so no orders leak between tests. Two `order()` calls with the
 * defaults share person, hub, phone and sku, which makes the earlier one an attempt at the same
 * purchase.
 */
function setUp() {
  const world = createWorld();
  const { person } = openSession(world, 'Ana');
  const skus = [...(world.offers.get(hubId)?.keys() ?? [])];
  return {
    world,
    order: (installationId = 'phone', sku = skus[0] ?? '') => {
      const order = makeOrder(world, {
        personId: person.id,
        hubId,
        appVersion: '',
        installationId,
        shippingAddress: {},
        units: [{ sku }],
      });
      // `makeOrder` only returns the order; `findLostChoices` finds earlier attempts through
      // `world.orders`.
      world.orders.set(order.id, order);
      return order;
    },
    otherSku: skus[1],
  };
}

test('a tip that no request has taken off is missed, also after an attempt without it', () => {
  const { world, order } = setUp();
  const first = order();
  first.tip = { amount: 5 };
  first.requestedChoices.add('tip');
  // This attempt never requested a tip, so the search passes over it and reaches `first`.
  order();
  const last = order();
  expect(findLostChoices(world, last)).toEqual(['tip']);
  // The request alone settles it: the tip of `last` is still 0.
  last.requestedChoices.add('tip');
  expect(findLostChoices(world, last)).toEqual([]);
});

test('another purchase owes nothing to the last', () => {
  const { world, order, otherSku } = setUp();
  const first = order();
  first.usesWallet = true;
  first.requestedChoices.add('wallet');
  expect(findLostChoices(world, order('other phone'))).toEqual([]);
  // `first` holds none of this order's skus, so the list of attempts ends before it.
  expect(findLostChoices(world, order('phone', otherSku))).toEqual([]);
  first.payment = { method: 'PIX', provider: '' };
  expect(findLostChoices(world, order())).toEqual([]);
});
