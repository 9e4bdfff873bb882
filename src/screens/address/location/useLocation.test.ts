import { act, screen } from '@testing-library/react';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { openLocationSettings } from '@/platform/device/location';
import { noteClosing } from '@/platform/navigation/interactions';
import { press } from '@/testing/formActions';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { useDialogTurn } from '@/ui';
import { useDeviceLocationExceedsAddressDistance } from './useDeviceLocationExceedsAddressDistance';
import { useLocation } from './useLocation';

const PHONE = { latitude: -23.5, longitude: -46.6 };
const METRES_PER_DEGREE = 111_319.49;

function setPhone(permission: string, position: object | null = PHONE) {
  localStorage.setItem('phone.permission.location', JSON.stringify(permission));
  localStorage.setItem('phone.position', JSON.stringify(position));
}
afterEach(() => localStorage.clear());

test('a refusal gives no position; allowing it in the settings takes a fix', async () => {
  setPhone('denied');
  const onPermissionChangeWithAppState = vi.fn<() => void>();
  const { result } = await renderHookWithApp(() =>
    useLocation({ shouldWait: false, onPermissionChangeWithAppState }),
  );
  await press('Don’t allow');
  expect(result.current).toEqual({ location: undefined, permissionResult: 'blocked' });

  await act(openLocationSettings);
  await press('Allow');
  expect(result.current).toEqual({ location: PHONE, permissionResult: 'granted' });
  expect(onPermissionChangeWithAppState).toHaveBeenCalledOnce();
});

test('a phone without a fix reads as blocked', async () => {
  setPhone('granted', null);
  const { result } = await renderHookWithApp(() => useLocation({ shouldWait: false }));
  expect(result.current).toEqual({ location: undefined, permissionResult: 'blocked' });
});

test.each([
  [499, false],
  [501, true],
])('%i m from the address is too far: %s, known after the splash', async (metres, expected) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  setPhone('granted');
  const deliveryAddress = {
    lat: PHONE.latitude + metres / METRES_PER_DEGREE,
    lng: PHONE.longitude,
  };
  const { result } = await renderHookWithApp(() => useDeviceLocationExceedsAddressDistance(), {
    state: { hub: { deliveryAddress } },
  });
  await wait(2900);
  expect(result.current).toBe(false);
  await wait(100);
  // Until no screen moves.
  await wait(100);
  expect(result.current).toBe(expected);
});

// The last one: it sets when a screen closes, by a clock that runs ahead.
test('home asks for the permission once its dialog and the sheet above it have closed', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });
  onTestFinished(() => void vi.useRealTimers());
  setPhone('denied');
  const { rerender } = await renderHookWithApp(
    (isDialogOpen: boolean) => {
      useDialogTurn(isDialogOpen);
      useLocation({ shouldWait: true });
    },
    { initialProps: true },
  );
  await wait(5000);
  expect(screen.queryByText('Allow')).toBeNull();
  noteClosing();
  await act(async () => rerender(false));
  await wait(500);
  expect(screen.queryByText('Allow')).toBeNull();
  await wait(200);
  await press('Allow');
});
