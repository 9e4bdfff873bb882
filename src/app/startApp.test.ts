import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { connectServer } from '@/testing/connectServer';
import { signIn } from '@/testing/signIn';
import { findMissedUser, startApp } from './startApp';
import { store } from './store';

const appData = {
  hubId: 'hub-br-sao-paulo',
  deliveryAddress: { formattedAddress: 'Rua Augusta, 1500', lat: -23.5563, lng: -46.6582 },
};

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('a signed-in customer starts offline in their shop, and is known once back online', async () => {
  const { world } = connectServer();
  await signIn(world);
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
