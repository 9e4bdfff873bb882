// @vitest-environment node
import { expect, test } from 'vitest';
import { createAsk } from '../../testing/ask.ts';
import { shippingAddresses } from '../../testing/orders.ts';
import { stockShelf } from '../../testing/shelf.ts';
import { hubOf } from '../../world/shop.ts';
import { createWorld } from '../../world/world.ts';

const hubId = 'hub-br-sao-paulo';

test('an order lists its lines by name, with what a gift is worth and the tax included', async () => {
  const world = createWorld();
  const giftBundle = world.bundles.find(({ rule }) => rule.id === 2);
  // Stops with a clear message if the seed data changes, before the spread below would build a
  // bundle without a rule.
  if (!giftBundle) throw new Error('No seeded bundle has a gift');
  stockShelf(world, hubId, [
    { sku: 'bread', name: 'Pão', amount: 58, quantity: 5 },
    { sku: 'water', name: 'Água', amount: 3, quantity: 5 },
  ]);
  // The copy keeps the id and rule of the seeded bundle but moves it to this hub: two breads earn
  // two waters at a discount of 100 percent.
  world.bundles.push({
    ...giftBundle,
    hubId,
    items: [{ sku: 'bread', quantity: 2, isSecondary: false }],
    rewardItems: [{ sku: 'water', quantity: 2, discount: 100 }],
  });
  // The tax is part of the price, not added to it: 2 × 58 + 4.90 = 120.90, and 120.90 × 0.16 /
  // 1.16 = 16.68.
  hubOf(world, hubId).taxRate = 0.16;

  // The waters are not requested. They must appear as a line of their own, worth 2 × 3 = 6.00 with
  // the same discount, and leave the total unchanged.
  const { data } = await createAsk(
    world,
    [...world.people.keys()][0],
  )(/* GraphQL */ `
    mutation {
      addOrder(
        products: [{ sku: "bread", quantity: 2, bundleId: "${giftBundle.id}" }]
        shippingAddress: ${shippingAddresses.BR}
        hubAddress: {}
        order: { hubId: "${hubId}" }
      ) {
        order {
          totalPrice
          totalTax
          products(sortBy: NAME_ASC) { name unitPrice price totalDiscount }
        }
      }
    }
  `);
  // The total has a delivery fee of 4.90.
  expect(data.addOrder.order).toEqual({
    totalPrice: '120.90',
    totalTax: '16.68',
    products: [
      { name: 'Água', unitPrice: '0.00', price: '6.00', totalDiscount: '6.00' },
      { name: 'Pão', unitPrice: '58.00', price: '116.00', totalDiscount: '0.00' },
    ],
  });
});
