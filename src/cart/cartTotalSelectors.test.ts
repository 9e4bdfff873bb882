import { describe, expect, test } from 'vitest';
import type { ServerBundle } from '@/api/parsers/bundleRecords';
import { localizer } from '@/i18n/currency';
import { setupStore } from '@/state/store';
import { fillShelves, product } from '../../scripts/testing/products';
import { pricingBundles, pricingCases, pricingProducts } from '../../server/rules/pricingCases';
import { getUpdatedSkus } from './addableBundles';
import {
  recalculateActivatedBundles,
  setActivatedBundlesAction,
  setBundlesAction,
} from './bundleActions';
import { selectActivatedBundles } from './bundleSelectors';
import { addToCart, setCart } from './cartSlice';
import {
  selectCartInternalDiscountAmount,
  selectCartOriginalCartPrice,
  selectCartTotalValue,
} from './cartTotalSelectors';

const inMoney = (amount?: number | null) => localizer('BRL', amount);

type Store = ReturnType<typeof setupStore>;
type Lines = (typeof pricingCases)[number]['cart'];

function openShop(): Store {
  const store = setupStore();
  fillShelves(
    store.dispatch,
    pricingProducts.map(({ sku, ...fields }) => product(sku, fields)),
  );
  store.dispatch(setBundlesAction(pricingBundles as ServerBundle[]));
  return store;
}

function fillAtOnce({ dispatch }: Store, lines: Lines): void {
  const entries = lines.map(({ sku, units, bundleId }) => [sku, Array(units).fill({ bundleId })]);
  dispatch(setCart(Object.fromEntries(entries)));
  dispatch(recalculateActivatedBundles());
}

function addOneByOne({ dispatch, getState }: Store, lines: Lines): void {
  for (const { sku, units, bundleId } of lines) {
    for (let unit = 0; unit < units; unit += 1) {
      dispatch(addToCart({ sku, location: { bundleId } }));
      const updatedSkus = [getUpdatedSkus(getState(), sku, bundleId)];
      dispatch(setActivatedBundlesAction({ updatedSkus }));
    }
  }
}

describe.each([
  ['filled at once', fillAtOnce],
  ['filled one by one', addOneByOne],
])('a cart %s costs what the server asks for it', (_way, fill) => {
  test.each(pricingCases)('$name', ({ cart, activations, ...expected }) => {
    const store = openShop();
    fill(store, cart);
    const state = store.getState();
    const activated = Object.entries(selectActivatedBundles(state));
    expect(
      Object.fromEntries(
        activated.flatMap(([id, { quantity }]) => (quantity ? [[id, quantity]] : [])),
      ),
    ).toEqual(activations);
    const figures = [
      selectCartTotalValue(state),
      selectCartInternalDiscountAmount(state),
      selectCartOriginalCartPrice(state),
    ];
    expect(figures.map(inMoney)).toEqual(
      [expected.total, expected.internalDiscountAmount, expected.originalCartPrice].map(inMoney),
    );
  });
});
