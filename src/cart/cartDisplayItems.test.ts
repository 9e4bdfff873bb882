import { expect, test } from 'vitest';
import { type CartLines, fillCart, openPricingShop } from '@/testing/pricingShop';
import { pricingCases } from '../../server/rules/pricingCases';
import { type CartDisplayItem, selectCartItems } from './cartDisplayItems';
import { makeSelectCartSkuQuantityWithoutSecondaryProducts } from './cartSelectors';
import { selectCartTotalValue } from './cartTotalSelectors';

/** What a customer reads: "units × sku @ price", groups in brackets. */
function listCart(lines: CartLines) {
  const store = openPricingShop();
  fillCart(store, lines);
  const state = store.getState();
  const shownUnits = ({ sku, count, quantityAffectedByDiscount = 0 }: CartDisplayItem) =>
    count ??
    makeSelectCartSkuQuantityWithoutSecondaryProducts(sku)(state) + quantityAffectedByDiscount;
  const toText = (line: CartDisplayItem) =>
    `${shownUnits(line)} ${line.sku} @ ${Number(line.amount.toPrecision(6))}`;
  const items = selectCartItems(state);
  const price = items.flat().reduce((sum, line) => sum + shownUnits(line) * line.amount, 0);
  return {
    items: items.map((item) => (Array.isArray(item) ? item.map(toText) : toText(item))),
    price,
    total: selectCartTotalValue(state),
  };
}

test.each(pricingCases)('the lines add up to the total: $name', ({ cart }) => {
  const { price, total } = listCart(cart);
  expect(price).toBeCloseTo(total, 6);
});

test.each<[string, CartLines, unknown[]]>([
  [
    'units beyond the bundle stand on a line of their own, before it',
    [{ sku: 'juice', units: 5, bundleId: 'three-juices' }],
    ['2 juice @ 10', ['3 juice @ 8']],
  ],
  [
    'gifts come last and cost nothing',
    [{ sku: 'yogurt', units: 4, bundleId: 'yogurt-and-granola' }],
    [['4 yogurt @ 6.5', '2 granola @ 0']],
  ],
  [
    'a product that completes one bundle and is bought beside it',
    [
      { sku: 'charcoal', units: 1, bundleId: 'barbecue' },
      { sku: 'sausage', units: 2, bundleId: 'barbecue' },
      { sku: 'sausage', units: 1 },
    ],
    ['1 sausage @ 16', ['1 charcoal @ 16.915', '2 sausage @ 13.6']],
  ],
  [
    'a secondary product that its bundle can spare stays visible',
    [
      { sku: 'charcoal', units: 1, bundleId: 'barbecue' },
      { sku: 'sausage', units: 4, bundleId: 'barbecue' },
    ],
    ['2 sausage @ 16', ['1 charcoal @ 16.915', '2 sausage @ 13.6']],
  ],
  [
    'units in and outside of an inactive bundle share a line',
    [
      { sku: 'sausage', units: 1, bundleId: 'barbecue' },
      { sku: 'sausage', units: 1 },
    ],
    ['2 sausage @ 16'],
  ],
])('%s', (_case, cart, expected) => {
  expect(listCart(cart).items).toEqual(expected);
});
