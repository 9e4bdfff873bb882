/*
 * Measures, without a browser or React, what one tap on "+" costs in the store. `openShop` fills a
 * real store with products, bundles and a cart, and `mount` subscribes the selectors of the
 * product cards and the cart to it. `measureCartTap` then dispatches additions, timing each one
 * and counting the cards whose selected data changed. Because the subscriptions stay for the whole
 * run, they must exist before the first tap.
 */
import type { ServerBundle } from '@/api/parsers/bundles/bundleRecords';
import { setupStore } from '@/app/store';
import { setBundlesAction } from '@/cart/bundles/bundleActions';
import { makeSelectProductBundleData, selectBundleIdBySku } from '@/cart/bundles/bundleSelectors';
import { addToCartAction } from '@/cart/cartActions';
import { selectCartItems } from '@/cart/cartDisplayItems';
import {
  makeSelectCartSkuQuantity,
  makeSelectCartSkuQuantityWithoutSecondaryProducts,
  selectCartTotalQuantityWithGifts,
} from '@/cart/cartSelectors';
import { setCart } from '@/cart/cartSlice';
import { selectCartTotalValue } from '@/cart/cartTotalSelectors';
import { selectProduct } from '@/catalog/inventorySelectors';
import type { RootState } from '@/state/rootState';
import { fillShelves, product } from '../../src/testing/products.ts';
import type { Measurement } from '../bench.ts';

const PRODUCTS = 1500;
const LINES = 60;
const BUNDLES = 40;
const TAPS = 200;
/** Product cards on the screens that are open. */
const CARDS = 100;
/** How much slower a cheap phone is than the machine that measures. */
const SLOWDOWN = 4;
const FRAME_MS = 16;

const skus = Array.from({ length: PRODUCTS }, (_, index) => `BR-${index}`);
const skuAt = (index: number) => skus[index] ?? '';

/** Cycles through the bundle rules; each bundle has its own main product. */
function makeBundle(index: number): ServerBundle {
  // Five bundles in a row cover the five rules: index 0 gets rule 1, index 4 gets rule 6, and
  // index 5 starts over.
  const ruleId = [1, 2, 3, 4, 6][index % 5] ?? 1;
  const isGift = ruleId === 2 || ruleId === 4;
  const item = (position: number, quantity: number, isSecondary = false) => ({
    sku: skuAt(position),
    quantity,
    isSecondary,
  });
  // The positions are chosen to fit the cart and cards. Main products are 0 to 39 and the second
  // products of rule 3 are 40 to 59, so all of them are among the 60 cart lines. Gifts are 100 and
  // up, outside both the cart and the 100 cards.
  return {
    id: `bundle-${index}`,
    rule: { id: ruleId, rewardType: isGift ? 'PRODUCTS_GIFT' : 'GENERAL_DISCOUNT' },
    maxActivationCount: 20,
    items: [item(index, 2), ...(ruleId === 3 ? [item(BUNDLES + (index % 20), 1, true)] : [])],
    rewardItems: isGift ? [{ sku: skuAt(100 + index), quantity: 1, discount: 100 }] : [],
    discount: isGift || ruleId === 6 ? null : 15,
    discounts: ruleId === 6 ? { '2': 10, '3': 15, '5': 20 } : null,
    userSegments: null,
  };
}

function openShop() {
  const store = setupStore();
  fillShelves(
    store.dispatch,
    skus.map((sku) => product(sku, { quantity: 500 })),
  );
  store.dispatch(
    setBundlesAction(Array.from({ length: BUNDLES }, (_, index) => makeBundle(index))),
  );
  // The bundles have to be in the store by now, since each line looks up the bundle of its product
  // there. A line has three entries, one for each unit.
  const lines = skus.slice(0, LINES).map((sku) => {
    const bundleId = selectBundleIdBySku(store.getState(), sku) || undefined;
    return [
      sku,
      Array.from({ length: 3 }, () => ({ bundleId, categories: [], subCategories: [] })),
    ];
  });
  store.dispatch(setCart(Object.fromEntries(lines)));
  return store;
}

type Select = (state: RootState) => unknown;

/** The selectors that one product card subscribes to. */
function makeCard(sku: string): Select[] {
  const selectBundleData = makeSelectProductBundleData();
  return [
    makeSelectCartSkuQuantityWithoutSecondaryProducts(sku),
    makeSelectCartSkuQuantity(sku),
    (state) => selectBundleData(state, sku),
    (state) => selectProduct(state, sku),
  ];
}

/**
 * Runs every selector after each dispatch, as `useSelector` does, and collects what would render.
 */
function mount({ getState, subscribe }: ReturnType<typeof openShop>) {
  // Shared by all watchers and returned to the caller, who clears it before each tap. Names are
  // kept once, so a card with several changed selectors counts as one.
  const rerendered = new Set<string>();
  const watch = (name: string, select: Select) => {
    let shown = select(getState());
    subscribe(() => {
      const next = select(getState());
      // Compares by identity, so a selector that builds a new but equal object on each call counts
      // as a rerender.
      if (!Object.is(next, shown)) rerendered.add(name);
      shown = next;
    });
  };
  for (const sku of skus.slice(0, CARDS)) makeCard(sku).forEach((select) => watch(sku, select));
  // These run so that their cost is part of the tap. They share one name, which is removed before
  // the cards are counted.
  for (const select of [selectCartTotalQuantityWithGifts, selectCartTotalValue, selectCartItems]) {
    watch('cart', select);
  }
  return rerendered;
}

/**
 * Sorts the given array in place. For 200 times it takes index 100, the upper of the two middle
 * values.
 */
const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1] ?? 0;

/** Times a tap on "+", including all listeners and selectors. */
export default async function measureCartTap(): Promise<Measurement[]> {
  const store = openShop();
  const rerendered = mount(store);
  const times: number[] = [];
  let mostCards = 0;
  // The taps cycle through the cart lines, so each one raises the quantity of a product already in
  // the cart: 20 products get four taps and the other 40 get three.
  for (let tap = 0; tap < TAPS; tap += 1) {
    const sku = skuAt(tap % LINES);
    rerendered.clear();
    const start = performance.now();
    // Dispatch is synchronous: when it returns, the subscribed selectors have run, so the time
    // includes them.
    store.dispatch(addToCartAction({ sku, location: { categories: [], subCategories: [] } }));
    times.push(performance.now() - start);
    rerendered.delete('cart');
    // Keeps the worst tap, as a single one that rerenders other products' cards should break the
    // bound of 1.
    mostCards = Math.max(mostCards, rerendered.size);
  }
  // With the factor of 4, the median tap may take at most 4 ms on this machine to fit into a 16 ms
  // frame.
  return [
    {
      name: `a tap on "+" with ${LINES} lines and ${BUNDLES} bundles, ${SLOWDOWN} times slower`,
      measured: median(times) * SLOWDOWN,
      bound: FRAME_MS,
      unit: 'ms',
    },
    { name: 'cards rerendered by that tap', measured: mostCards, bound: 1, unit: 'cards' },
  ];
}
