// @vitest-environment node
import { describe, expect, test } from 'vitest';
import { activateBundles } from './bundleRules.ts';
import { priceCart } from './cartPricing.ts';
import { pricingBundles, pricingCases, pricingProducts } from './pricingCases.ts';

const shelf = new Map(pricingProducts.map((product) => [product.sku, product]));
const productOf = (sku: string) => shelf.get(sku);

describe('the price of a cart', () => {
  test.each(pricingCases)('$name', ({ cart, activations, ...expected }) => {
    const units = cart.flatMap(({ units: count, ...unit }) =>
      Array.from({ length: count }, () => unit),
    );
    const activated = [...activateBundles(units, pricingBundles, productOf)];
    expect(Object.fromEntries(activated.filter(([, count]) => count))).toEqual(activations);
    expect(priceCart(units, pricingBundles, productOf)).toMatchObject({
      originalCartPrice: expected.originalCartPrice,
      internalDiscountAmount: expected.internalDiscountAmount,
      bundleDiscountedSubtotal: expected.total,
    });
  });

  test('units of products that the hub does not sell cost nothing', () => {
    const units = [{ sku: 'soap' }, { sku: 'unknown', bundleId: 'three-juices' }];
    expect(priceCart(units, pricingBundles, productOf).bundleDiscountedSubtotal).toBe(4.99);
  });
});
