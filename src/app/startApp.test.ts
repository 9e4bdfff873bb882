import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createApp } from '../../server/http/createApp.ts';
import { createWorld } from '../../server/world/world.ts';
import { findMissedUser, startApp } from './startApp';
import { store } from './store';

// The sign-in token leaves the phone encrypted only.
vi.mock('@/platform/services/serverOrigin', () => ({ SERVER_ORIGIN: 'https://tovu.test' }));

const appData = {
  hubId: 'hub-br-sao-paulo',
  deliveryAddress: { formattedAddress: 'Rua Augusta, 1500', lat: -23.5563, lng: -46.6582 },
};

const world = createWorld();
const answer = createApp(world);

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', (url: string, init: RequestInit) => answer(new Request(url, init)));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a signed-in customer starts offline in their shop, and is known once back online', async () => {
  const [person] = world.people.values();
  world.sessions.set('token', { personId: person?.id ?? '', endsAt: Date.now() + 1e9 });
  localStorage.setItem('signIn.token', 'token');
  localStorage.setItem('appData', JSON.stringify(appData));

  world.isOnline = false;
  const start = store.dispatch(startApp());
  await vi.advanceTimersByTimeAsync(20_000);
  await start;
  expect(store.getState()).toMatchObject({ hub: appData, session: { isLoggedIn: false } });

  world.isOnline = true;
  store.dispatch(findMissedUser());
  await vi.waitFor(() => expect(store.getState().session.isLoggedIn).toBe(true));
});
