import { act } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import * as links from '@/platform/navigation/links';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { push } from '@/platform/push/push';
import * as assortment from '@/screens/address/useDisableAssortmentModeChange';
import { defaultFeatureFlags } from '@/state/flags/defaultFeatureFlags';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { useHomeModals } from './useHomeModals';

const SELECTION = 'TovuPlusSelectionModal';
const PUSH = 'PushNotificationRequestModal';
const NEWS = 'TovuV1NotificationModal';
const Blank = () => null;
const storedCount = AppStorage.getNumberOfColdStartsSinceTovuCoreNotification;

afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
});

async function arriveHome({ count = 0, hasPlus = true, link = '', mayPush = true } = {}) {
  vi.spyOn(push, 'checkPermission').mockResolvedValue(mayPush ? 'granted' : 'denied');
  await AppStorage.setNumberOfColdStartsSinceTovuCoreNotification(count);
  vi.spyOn(links, 'getLaunchLink').mockResolvedValue(link || null);
  vi.spyOn(assortment, 'useDisableAssortmentModeChange').mockReturnValue(!hasPlus);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const featureFlags = { ...defaultFeatureFlags, tovuPlusV1: { isEnabled: hasPlus } };
  const { store, openRoutes } = await renderHookWithApp(useHomeModals, {
    state: { session: { featureFlags } },
    screens: { [SELECTION]: Blank, [NEWS]: Blank, [PUSH]: Blank, CartScreen: Blank },
  });
  return { store, opened: () => openRoutes()?.slice(2) };
}

test.each([
  [{ count: 0 }, [SELECTION], 0],
  [{ count: 2 }, [], 3],
  [{ count: 3 }, [SELECTION], 3],
  [{ count: 3, link: 'tovu://home' }, [], 3],
  [{ count: 1, hasPlus: false }, [], 1],
])('arriving with %j opens %j and leaves the count at %i', async (start, routes, count) => {
  const { opened } = await arriveHome(start);
  await wait(749);
  expect(opened()).toEqual([]);
  await wait(1);
  expect(opened()).toEqual(routes);
  expect(await storedCount()).toBe(count);
});

test('a start counts once, however often the assortments load anew', async () => {
  const { store, opened } = await arriveHome({ count: 1 });
  for (const hasPlus of [false, true, false, true]) {
    vi.mocked(assortment.useDisableAssortmentModeChange).mockReturnValue(!hasPlus);
    act(() => void store.dispatch(updateFeatureFlags({ tovuPlusV1: { isEnabled: hasPlus } })));
    await wait(750);
  }
  expect(opened()).toEqual([]);
  expect(await storedCount()).toBe(2);
});

test('reminders wait while home is covered, then open one at each return, once', async () => {
  const { opened } = await arriveHome({ mayPush: false });
  act(() => navigationRef.navigate('CartScreen'));
  await wait(1000);
  expect(opened()).toEqual(['CartScreen']);

  for (const expected of [[PUSH], [SELECTION], []]) {
    act(() => navigationRef.goBack());
    await wait(750);
    expect(opened()).toEqual(expected);
  }
  expect(await AppStorage.getNumberOfColdStartsSincePushNotificationRequest()).toBe(1);
});

test('without plus, scheduled delivery is announced when it becomes available', async () => {
  const { store, opened } = await arriveHome({ hasPlus: false });
  const deliveryMode = { isEnabled: true, metadata: { deliveryMode: 'INSTANT_OR_SCHEDULED' } };
  act(() => void store.dispatch(updateFeatureFlags({ deliveryMode })));
  await wait(750);
  expect(opened()).toEqual([NEWS]);
  expect(await storedCount()).toBe(1);
});
