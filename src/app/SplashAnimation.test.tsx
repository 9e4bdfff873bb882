import { act, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SplashAnimation } from './SplashAnimation';

const phone = vi.hoisted(() => ({ requestTracking: async () => 'granted', playerEnds: true }));

vi.mock('@/platform/constants', async (original) => ({
  ...(await original<object>()),
  IS_IOS: true,
}));
vi.mock('@/platform/device/trackingPermission', () => ({
  requestTrackingPermission: () => phone.requestTracking(),
}));
vi.mock('@/platform/lottie/LottiePlayer', () => ({
  LottiePlayer: ({ duration, onEnd }: { duration: number; onEnd: () => void }) => {
    if (phone.playerEnds) setTimeout(onEnd, duration);
    return null;
  },
}));

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const refuse = () => Promise.reject(new Error('No such service'));
const denyLate = () => new Promise<string>((resolve) => setTimeout(resolve, 9000, 'denied'));

test.each([
  ['when it has played', {}, 4000],
  ['although the tracking request fails', { requestTracking: refuse }, 4000],
  ['when the tracking prompt is answered', { requestTracking: denyLate }, 13_000],
  ['although the player never ends', { playerEnds: false }, 5000],
])('the splash ends %s', async (_case, change, time) => {
  Object.assign(phone, { requestTracking: async () => 'granted', playerEnds: true }, change);
  const onFinish = vi.fn<(isFinished: boolean) => void>();
  render(<SplashAnimation onFinish={onFinish} />);
  await act(() => vi.advanceTimersByTimeAsync(time - 100));
  expect(onFinish).not.toHaveBeenCalled();
  await act(() => vi.advanceTimersByTimeAsync(20_000));
  expect(onFinish).toHaveBeenCalledExactlyOnceWith(true);
});
