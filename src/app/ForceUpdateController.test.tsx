import { act, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { updateHubState } from '@/state/hub/hubSlice';
import { connectServer } from '@/testing/connectServer';
import { renderWithApp } from '@/testing/renderWithApp';
import { ForceUpdateController } from './ForceUpdateController';

vi.mock('@/platform/device/device', async (original) => ({
  ...(await original<object>()),
  VERSION_NAME: '2.9.3',
}));

const STORE_PAGE = 'https://store.test';
let versions: { min: string | null; updateUrl: string | null };
let server: ReturnType<typeof connectServer>;

const OPERATION = 'versionByPlatformAndCodeFromHubConfig';
const requests = () => server.variablesOf(OPERATION);

beforeEach(() => {
  vi.useFakeTimers();
  server = connectServer();
  server.intercept(OPERATION, () =>
    Response.json({ data: { versionByPlatformAndCode: { max: null, ...versions } } }),
  );
});
afterEach(() => {
  vi.useRealTimers();
});

async function setup() {
  const { store } = await renderWithApp(<ForceUpdateController />);
  const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  const deliverTo = (countryCode: string) =>
    act(() => void store.dispatch(updateHubState({ deliveryAddress: { countryCode } })));
  return { pass, deliverTo };
}

const dialog = () => screen.queryByText('An update to Tovu is available');

test('an outdated app is blocked permanently after the splash', async () => {
  versions = { min: '2.10.0', updateUrl: STORE_PAGE };
  const { pass, deliverTo } = await setup();
  await pass(10_000);
  deliverTo('BR');
  await pass(3999);
  expect(requests()).toEqual([]);
  await pass(100);
  expect(requests()).toEqual([{ platform: 'android', isoCode: 'BR' }]);
  await pass(100);
  expect(dialog()).toBeTruthy();

  versions.min = '1.0.0';
  deliverTo('MX');
  await pass(5000);
  expect(requests()).toHaveLength(2);
  expect(dialog()).toBeTruthy();
});

test.each([
  ['the oldest allowed version', '2.9.3', STORE_PAGE],
  ['no page to get a newer one from', '3.0.0', null],
  ['an invalid minimum version', 'latest', STORE_PAGE],
  ['no rule', null, STORE_PAGE],
])('with %s the app stays open', async (_case, min, updateUrl) => {
  versions = { min, updateUrl };
  const { pass, deliverTo } = await setup();
  deliverTo('BR');
  await pass(5000);
  expect(requests()).toHaveLength(1);
  expect(dialog()).toBeNull();
});

test('the app beneath the dialog is inert, even a part that mounts later', async () => {
  versions = { min: '3.0.0', updateUrl: STORE_PAGE };
  const app = (...names: string[]) => (
    <>
      <ForceUpdateController />
      {names.map((name) => (
        <button key={name}>{name}</button>
      ))}
    </>
  );
  const state = { hub: { deliveryAddress: { countryCode: 'BR' } } };
  const { rerender } = await renderWithApp(app('Home'), { state });
  const isInert = (text: string) => Boolean(screen.getByText(text).closest('[inert]'));
  expect(isInert('Home')).toBe(false);
  await act(() => vi.advanceTimersByTimeAsync(5000));
  rerender(app('Home', 'Menu'));
  await act(() => vi.advanceTimersByTimeAsync(10));
  expect(['Home', 'Menu', 'Update'].map(isInert)).toEqual([true, true, false]);
});
