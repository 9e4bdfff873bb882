// @vitest-environment node
import { beforeEach, describe, expect, test } from 'vitest';
import { pricingBundles, pricingProducts } from '../../rules/pricingCases.ts';
import { createAsk } from '../../testing/ask.ts';
import { stockShelf } from '../../testing/shelf.ts';
import { type World, createWorld } from '../../world/world.ts';

const hubId = 'hub-br-sao-paulo';

const ADD_CART = /* GraphQL */ `
  mutation AddCartState($lineItems: [LineItemInput], $voucherCode: String) {
    addCartState(
      hubId: "${hubId}"
      lineItems: $lineItems
      voucherCode: $voucherCode
      options: { version: 7 }
    ) {
      cart {
        lineItems { sku quantity bundleId properties { name value } }
        grossDiscountedSubtotal
        totalGrossDiscountAmount
        voucher
        version
        discounts { type totalDiscountAmount }
      }
      messages { type title details externalErrorMessages }
    }
  }
`;

let world: World;
let ask: ReturnType<typeof createAsk>;

beforeEach(() => {
  world = createWorld();
  ask = createAsk(world);
  stockShelf(world, hubId, pricingProducts);
  const shared = { hubId, discount: null, discounts: null, userSegments: [] };
  world.bundles.push(
    ...pricingBundles.map((bundle) => ({ ...shared, ...bundle }) as (typeof world.bundles)[0]),
  );
});

async function addCart(lineItems: object[], voucherCode?: string) {
  const { data } = await ask(ADD_CART, { lineItems, voucherCode });
  return data.addCartState;
}

describe('the server cart', () => {
  test('returns one line per unit with the fields that were sent', async () => {
    const properties = [{ name: 'sourceScreen', value: 'HomeScreen' }];
    const juice = { sku: 'juice', bundleId: 'three-juices', properties };
    const { cart, messages } = await addCart([{ ...juice, quantity: 3 }]);
    const line = { ...juice, quantity: 1 };
    expect(cart).toMatchObject({
      lineItems: [line, line, line],
      grossDiscountedSubtotal: 24,
      version: 7,
    });
    expect(messages).toEqual([]);
  });

  test('drops a product that the hub does not sell, with a warning', async () => {
    const answer = await addCart([
      { sku: 'soap', quantity: 1 },
      { sku: 'gone', quantity: 2 },
    ]);
    expect(answer.cart.lineItems).toMatchObject([{ sku: 'soap' }]);
    expect(answer.messages).toMatchObject([{ title: 'line item not found', details: 'gone' }]);
  });

  test('takes a voucher off the total and counts it as a discount', async () => {
    const { cart } = await addCart(
      [{ sku: 'juice', quantity: 3, bundleId: 'three-juices' }],
      'TOVU10',
    );
    expect(cart).toMatchObject({
      grossDiscountedSubtotal: 21.6,
      totalGrossDiscountAmount: 8.4,
      voucher: 'TOVU10',
      discounts: [{ type: 'VOUCHER', totalDiscountAmount: 2.4 }],
    });
  });

  test('gives the reason for a refused voucher and keeps the total', async () => {
    const { cart, messages } = await addCart([{ sku: 'juice', quantity: 1 }], 'NOWHERE');
    expect(cart).toMatchObject({ grossDiscountedSubtotal: 10, voucher: null, discounts: [] });
    expect(messages).toMatchObject([{ type: 'fail' }]);
    expect(JSON.parse(messages[0].externalErrorMessages)).toEqual([
      { type: 'internal error', title: 'CouponNotFound', details: '' },
    ]);
  });

  test('names an unknown hub in the error', async () => {
    const { errors } = await ask(ADD_CART.replace(hubId, 'moon'));
    expect(errors?.[0]?.message).toBe('No hub has the id "moon"');
  });
});
