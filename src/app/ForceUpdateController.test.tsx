import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { updateHubState } from '@/state/hub/hubSlice';
import { AppProviders } from './AppProviders';
import { ForceUpdateController } from './ForceUpdateController';
import { setupStore } from './store';

vi.mock('@/platform/device/device', async (original) => ({
  ...(await original<object>()),
  VERSION_NAME: '2.9.3',
}));

const STORE_PAGE = 'https://store.test';
let versions: { min: string | null; updateUrl: string | null };
let asked: unknown[];

beforeEach(() => {
  vi.useFakeTimers();
  asked = [];
  vi.stubGlobal('fetch', async (_url: string, { body }: RequestInit) => {
    const { operationName, variables } = JSON.parse(body as string);
    if (operationName.startsWith('version')) asked.push(variables);
    const data = { versionByPlatformAndCode: { max: null, ...versions }, hubByCoordinates: null };
    return new Response(JSON.stringify({ data }));
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

async function setup() {
  const client = await createGraphqlClient();
  const store = setupStore();
  render(
    <Provider store={store}>
      <AppProviders client={client}>
        <ForceUpdateController />
      </AppProviders>
    </Provider>,
  );
  const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  const deliverTo = (countryCode: string) =>
    act(() => void store.dispatch(updateHubState({ deliveryAddress: { countryCode } })));
  return { pass, deliverTo };
}

const dialog = () => screen.queryByText('An update to Tovu is available');

test('an outdated app is closed for good once the splash has had its time', async () => {
  versions = { min: '2.10.0', updateUrl: STORE_PAGE };
  const { pass, deliverTo } = await setup();
  await pass(10_000);
  deliverTo('BR');
  await pass(3999);
  expect(asked).toEqual([]);
  await pass(100);
  expect(asked).toEqual([{ platform: 'android', isoCode: 'BR' }]);
  expect(dialog()).toBeTruthy();

  versions.min = '1.0.0';
  deliverTo('MX');
  await pass(5000);
  expect(asked).toHaveLength(2);
  expect(dialog()).toBeTruthy();
});

test.each([
  ['the oldest allowed version', '2.9.3', STORE_PAGE],
  ['no page to get a newer one from', '3.0.0', null],
  ['a rule that is no version', 'latest', STORE_PAGE],
  ['no rule', null, STORE_PAGE],
])('with %s the app stays open', async (_case, min, updateUrl) => {
  versions = { min, updateUrl };
  const { pass, deliverTo } = await setup();
  deliverTo('BR');
  await pass(5000);
  expect(asked).toHaveLength(1);
  expect(dialog()).toBeNull();
});
