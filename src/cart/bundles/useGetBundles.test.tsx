import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { setProductDynamicFieldsPlus } from '@/catalog/productsSlice';
import { askAgain } from '@/lib/askAgain';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { setIsLoggedIn, updateFeatureFlags } from '@/state/session/sessionSlice';
import { connectServer } from '@/testing/connectServer';
import { fillShelves, product } from '@/testing/products';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { pricingBundles } from '../../../server/rules/pricingCases';
import { initializeCartSession } from '../cartActions';
import { setCart } from '../cartSlice';
import { storeCart } from '../sync/storedCart';
import { useGetBundles } from './useGetBundles';

const POLL_MS = 1_200_000;

/** What the hub offers now; nothing while it is down. */
let offered: typeof pricingBundles | undefined;
let server: ReturnType<typeof connectServer>;

const requests = () => server.variablesOf('GetBundles');

async function openApp() {
  const { store } = await renderHookWithApp(useGetBundles);
  return {
    ...store,
    storedCount: () => Object.keys(store.getState().bundles.bundleRewards).length,
  };
}

beforeEach(() => {
  vi.useFakeTimers();
  offered = pricingBundles;
  server = connectServer();
  server.intercept('GetBundles', () =>
    Response.json(
      offered
        ? { data: { getBundlesV2: { results: offered } } }
        : { errors: [{ message: 'Down' }] },
    ),
  );
});

test('bundles load once hub, time zone and catalogue are known, and survive a failed poll', async () => {
  const app = await openApp();
  act(() => fillShelves(app.dispatch, [product('juice')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub' })));
  await wait(10);
  expect(requests()).toEqual([]);
  act(() => void app.dispatch(updateHubState({ timeZone: 'America/Sao_Paulo' })));
  await wait(10);
  expect(requests()).toEqual([
    { includedHubs: ['hub'], timeZone: 'America/Sao_Paulo', isActive: true },
  ]);
  expect(app.storedCount()).toBe(pricingBundles.length);

  const { bundleRequirements } = app.getState().bundles;
  act(() => void app.dispatch(setIsLoggedIn(true)));
  await wait(10);
  expect(requests()).toHaveLength(2);
  expect(app.getState().bundles.bundleRequirements).toBe(bundleRequirements);

  offered = undefined;
  await wait(POLL_MS);
  expect(requests()).toHaveLength(3);
  expect(app.storedCount()).toBe(pricingBundles.length);

  offered = [];
  await wait(POLL_MS);
  expect(app.storedCount()).toBe(0);
});

test('the bundles of another hub go when those of this one fail to load', async () => {
  const app = await openApp();
  act(() => fillShelves(app.dispatch, [product('juice')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub', timeZone: 'America/Sao_Paulo' })));
  await wait(10);
  expect(app.storedCount()).toBe(pricingBundles.length);

  offered = undefined;
  act(() => void app.dispatch(updateHubState({ hubId: 'other' })));
  act(() => fillShelves(app.dispatch, [product('juice')]));
  await wait(10);
  expect(requests()).toHaveLength(2);
  expect(app.storedCount()).toBe(0);
});

test('a refresh of the current catalogue requests the bundles again, even when it changes nothing', async () => {
  const app = await openApp();
  act(() => fillShelves(app.dispatch, [product('juice')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub', timeZone: 'America/Sao_Paulo' })));
  await wait(10);

  offered = [];
  act(() => void app.dispatch(setProductDynamicFieldsPlus({})));
  await wait(10);
  expect(requests()).toHaveLength(1);

  act(() => fillShelves(app.dispatch, [product('juice')]));
  await wait(10);
  expect(requests()).toHaveLength(2);
  expect(app.storedCount()).toBe(0);
});

test('bundles that have not changed leave the cart as it is', async () => {
  const app = await openApp();
  act(() => fillShelves(app.dispatch, [product('juice')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub', timeZone: 'America/Sao_Paulo' })));
  act(() => void app.dispatch(setCart({ juice: [{}] })));
  await wait(10);
  const cart = app.getState().cart.productsMap;

  await wait(POLL_MS);
  expect(requests()).toHaveLength(2);
  expect(app.getState().cart.productsMap).toBe(cart);
});

test('with bundles switched off a cart carried to the other assortment is trimmed to its stock', async () => {
  storeCart({}, false);
  const app = await openApp();
  act(() => {
    app.dispatch(updateFeatureFlags({ showBundles: { isEnabled: false } }));
    app.dispatch(
      updateHubState({ hubId: 'plus', currentAssortment: 'PLUS', inactiveHub: { hubId: 'core' } }),
    );
    fillShelves(app.dispatch, [product('juice', { quantity: 1 })]);
    app.dispatch(setCart({ juice: [{}, {}], plusOnly: [{}] }));
  });
  await wait(1000);

  act(() => void app.dispatch(updateCurrentAssortment({ assortmentType: 'CORE' })));
  await wait(1000);
  expect(app.getState().cart.productsMap).toEqual({ juice: [{}] });
});

test.each<[string, typeof offered]>([
  ['that has no bundles', []],
  ['whose bundles fail to load', undefined],
])('in a store %s a product that has sold out leaves the cart', async (_case, response) => {
  offered = response;
  const app = await openApp();
  act(() => void app.dispatch(updateHubState({ hubId: 'hub', timeZone: 'America/Sao_Paulo' })));
  act(() => void app.dispatch(setCart({ juice: [{}], tea: [{}] })));
  act(() => fillShelves(app.dispatch, [product('juice')]));
  await wait(1000);
  expect(app.getState().cart.productsMap).toEqual({ juice: [{}] });
});

test('a cart that is restored after the bundles have failed to load has its deals once they are there', async () => {
  storeCart({ charcoal: [{ bundleId: 'barbecue' }], sausage: [{ bundleId: 'barbecue' }] }, false);
  offered = undefined;
  const app = await openApp();
  act(() => fillShelves(app.dispatch, [product('charcoal'), product('sausage')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub', timeZone: 'America/Sao_Paulo' })));
  await wait(10);
  await act(async () => {
    await app.dispatch(initializeCartSession());
  });
  offered = pricingBundles;
  await wait(POLL_MS);
  expect(app.getState().cart.productsMap.sausage).toEqual([{ bundleId: 'barbecue' }]);
});

test('with bundles switched off nothing is requested and they count as loaded', async () => {
  const app = await openApp();
  act(() => void app.dispatch(updateFeatureFlags({ showBundles: { isEnabled: false } })));
  act(() => fillShelves(app.dispatch, [product('juice')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub', timeZone: 'America/Sao_Paulo' })));
  await wait(POLL_MS);
  expect(requests()).toEqual([]);
  expect(app.getState().bundles.bundleLoaded).toBe(true);
});

test('after a failure the bundles are asked for again, after a success they are only polled', async () => {
  offered = undefined;
  const app = await openApp();
  act(() => fillShelves(app.dispatch, [product('juice')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub', timeZone: 'America/Sao_Paulo' })));
  await wait(10);
  expect(app.storedCount()).toBe(0);

  offered = pricingBundles;
  for (const sent of [2, 2]) {
    await act(() => Promise.all(askAgain()));
    expect(requests()).toHaveLength(sent);
  }
  expect(app.storedCount()).toBe(pricingBundles.length);
});
