import { ApolloClient, ApolloLink, InMemoryCache, Observable } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { setupStore } from '@/app/store';
import { updateHubState } from '@/state/hub/hubSlice';
import { setIsLoggedIn, updateFeatureFlags } from '@/state/session/sessionSlice';
import { fillShelves, product } from '@/testing/products';
import { pricingBundles } from '../../../server/rules/pricingCases';
import { useGetBundles } from './useGetBundles';

const POLL = 1_200_000;

/** What the hub offers now; nothing while it is down. */
let offered: typeof pricingBundles | undefined;
let requests: unknown[];

const link = new ApolloLink(({ variables }) => {
  requests.push(variables);
  return new Observable((observer) => {
    if (!offered) return observer.error(new Error('down'));
    observer.next({ data: { getBundlesV2: { results: offered } } });
    observer.complete();
  });
});

const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

function openApp() {
  const store = setupStore();
  const client = new ApolloClient({ link, cache: new InMemoryCache() });
  renderHook(useGetBundles, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>
        <ApolloProvider client={client}>{children}</ApolloProvider>
      </Provider>
    ),
  });
  return { ...store, held: () => Object.keys(store.getState().bundles.bundleRewards).length };
}

beforeEach(() => {
  vi.useFakeTimers();
  offered = pricingBundles;
  requests = [];
});

test('bundles come with hub, time zone and catalogue, and stay until the hub says otherwise', async () => {
  const app = openApp();
  act(() => fillShelves(app.dispatch, [product('juice')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub' })));
  await wait(10);
  expect(requests).toEqual([]);
  act(() => void app.dispatch(updateHubState({ timeZone: 'America/Sao_Paulo' })));
  await wait(10);
  expect(requests).toEqual([
    { includedHubs: ['hub'], timeZone: 'America/Sao_Paulo', isActive: true },
  ]);
  expect(app.held()).toBe(pricingBundles.length);

  const { bundleRequirements } = app.getState().bundles;
  act(() => void app.dispatch(setIsLoggedIn(true)));
  await wait(10);
  expect(requests).toHaveLength(2);
  expect(app.getState().bundles.bundleRequirements).toBe(bundleRequirements);

  offered = undefined;
  await wait(POLL);
  expect(requests).toHaveLength(3);
  expect(app.held()).toBe(pricingBundles.length);

  offered = [];
  await wait(POLL);
  expect(app.held()).toBe(0);
});

test('where bundles are switched off nothing is asked, and nobody waits for them', async () => {
  const app = openApp();
  act(() => void app.dispatch(updateFeatureFlags({ showBundles: { isEnabled: false } })));
  act(() => fillShelves(app.dispatch, [product('juice')]));
  act(() => void app.dispatch(updateHubState({ hubId: 'hub', timeZone: 'America/Sao_Paulo' })));
  await wait(POLL);
  expect(requests).toEqual([]);
  expect(app.getState().bundles.bundleLoaded).toBe(true);
});
