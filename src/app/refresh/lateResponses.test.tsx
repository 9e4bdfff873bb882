import { act } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { selectCurrentUserSurvey } from '@/catalog/editorials/editorialsSelectors';
import { selectHubId } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { moveTo, openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { Bootstrap } from './Bootstrap';

type Shop = Awaited<ReturnType<typeof openShop>>;

const changes = {
  'a move': ({ store }: Shop) => moveTo(store, 'Mexico City'),
  'a switch to plus': async ({ store }: Shop) =>
    store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus })),
  'a sign-in': ({ world, store }: Shop) => signIn(world, store),
};

/** Responses that would empty the shop. */
const empty = {
  dynamicProductFields: { availableCategories: { products: [] } },
  allCategories: { availableCategories: { categories: [] } },
  GetBundles: { getBundlesV2: { results: [] } },
  GetCurrentNewUserHomeSchedule: { getCurrentNewUserHomeSchedule: [] },
};

const settle = () => act(() => vi.advanceTimersByTimeAsync(3000));
afterEach(() => void vi.useRealTimers());

test.each<[keyof typeof empty, keyof typeof changes]>([
  ['dynamicProductFields', 'a move'],
  ['allCategories', 'a move'],
  ['GetBundles', 'a move'],
  ['GetBundles', 'a switch to plus'],
  ['GetBundles', 'a sign-in'],
  ['GetCurrentNewUserHomeSchedule', 'a move'],
  ['GetCurrentNewUserHomeSchedule', 'a switch to plus'],
  ['GetCurrentNewUserHomeSchedule', 'a sign-in'],
])('a response to %s that arrives after %s changes nothing', async (operation, change) => {
  const shop = await openShop();
  const { store, intercept, variablesOf } = shop;
  const hubId = selectHubId(store.getState());
  store.dispatch(updateHubState({ inactiveHub: { hubId: `${hubId}-plus`, timeZone: 'UTC' } }));
  const late = Promise.withResolvers<Response>();
  const stopHolding = intercept(operation, () => late.promise);
  vi.useFakeTimers();
  await renderWithApp(<Bootstrap hubId={hubId} />, { store });
  await settle();
  expect(variablesOf(operation)).not.toEqual([]);

  stopHolding();
  await act(async () => {
    await changes[change](shop);
  });
  await settle();
  const { products, bundles, editorials } = store.getState();
  expect(Object.keys(bundles.bundleRewards)).not.toEqual([]);
  expect(editorials.editorialGroupsData.containers).not.toEqual([]);

  late.resolve(Response.json({ data: empty[operation] }));
  await settle();
  const after = store.getState();
  expect(after.products === products).toBe(true);
  expect(after.bundles === bundles).toBe(true);
  expect(after.editorials === editorials).toBe(true);
});

test("home's survey is only asked for where it is shown, and stays with its hub", async () => {
  const { store, intercept, variablesOf } = await openShop({ customer: 'Ana' });
  const survey = () => selectCurrentUserSurvey(store.getState()).survey;
  vi.useFakeTimers();
  await renderWithApp(<Bootstrap hubId={selectHubId(store.getState())} />, { store });
  await settle();
  expect(variablesOf('GetCurrentUserSurvey')).toEqual([]);

  const flags = { showProgressiveProfiling_Home: { isEnabled: true } };
  act(() => void store.dispatch(updateFeatureFlags(flags)));
  await settle();
  expect(survey()).toBeDefined();

  intercept('GetCurrentUserSurvey', () => new Promise(() => {}));
  await act(async () => {
    await moveTo(store, 'Mexico City');
  });
  await settle();
  expect(survey()).toBeUndefined();
});
