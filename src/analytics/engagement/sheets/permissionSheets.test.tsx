import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { push } from '@/platform/push/push';
import { AppStorage } from '@/state/storage/storage';
import { press } from '@/testing/formActions';
import { renderHookWithApp, renderWithApp } from '@/testing/renderWithApp';
import { useOrderPushNotificationReminder } from '../push/useOrderPushNotificationReminder';
import { OrderPushNotificationReminderScreen } from './OrderPushNotificationReminderScreen';
import { PushNotificationRequestModal } from './PushNotificationRequestModal';

const tracked = () => recordedCalls('analytics').map(({ operation, args }) => [operation, ...args]);
const subscription = () => recordedCalls('braze').at(-1)?.args[0];

beforeEach(() => {
  localStorage.clear();
  clearRecordedCalls();
});

test.for([
  ['granted', 'optedin', [{ Status: 'Accepted' }], false],
  ['blocked', 'unsubscribed', [{ Status: 'Rejected' }], true],
  ['limited', undefined, [], false],
] as const)('the answer %s is stored and reported', async ([status, type, answers, isRejected]) => {
  vi.spyOn(push, 'checkPermission').mockResolvedValue('unavailable');
  const prompt = vi.spyOn(push, 'requestPermission').mockResolvedValue(status);
  const { openRoutes } = await renderWithApp(<PushNotificationRequestModal />);
  await press('Allow notifications');

  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  expect(prompt).toHaveBeenCalledExactlyOnceWith({ alert: true, sound: true });
  expect(subscription()).toBe(type);
  expect(await AppStorage.getIsPushPermissionRejected()).toBe(isRejected);
  expect(tracked()).toEqual([
    ['trackPushMessageViewed'],
    ['trackPushMessageClicked', { status: 'Accepted' }],
    ...answers.map((answer) => ['trackMarketingPushResponse', answer]),
  ]);
});

test('after a refusal the settings open in place of the prompt', async () => {
  await AppStorage.setIsPushPermissionRejected(true);
  const prompt = vi.spyOn(push, 'requestPermission');
  const settings = vi.spyOn(push, 'openSettings').mockResolvedValue();
  const { openRoutes } = await renderWithApp(<OrderPushNotificationReminderScreen />);
  await press('Turn on notifications');

  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  expect(prompt).not.toHaveBeenCalled();
  expect(settings).toHaveBeenCalledOnce();
});

test('a failed request leaves the sheet open, and "Not now" closes it', async () => {
  const prompt = vi.spyOn(push, 'requestPermission').mockRejectedValue(new Error('No activity'));
  const { openRoutes } = await renderWithApp(<OrderPushNotificationReminderScreen />);
  await press('Turn on notifications');
  await waitFor(() => expect(prompt).toHaveBeenCalled());
  await expect(
    waitFor(() => expect(openRoutes()).toHaveLength(1), { timeout: 200 }),
  ).rejects.toThrow('length');

  const notNow = await screen.findByText('Not now');
  fireEvent.click(notNow);
  fireEvent.click(notNow);
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  const answers = tracked().filter(([name]) => name === 'trackReminderPushBottomSheetClicked');
  expect(answers.map(([, answer]) => answer)).toEqual([
    { status: 'Accepted' },
    { status: 'Declined' },
  ]);
});

test('the first and then every third counted order brings the reminder', async () => {
  const permission = vi.spyOn(push, 'checkPermission');
  const visits = [
    ['denied', false, false],
    ['denied', true, true],
    ['blocked', true, false],
    ['granted', true, false],
    ['limited', true, false],
    ['blocked', true, false],
    ['blocked', true, true],
    ['blocked', true, false],
  ] as const;

  for (const [status, shouldReminder, expected] of visits) {
    permission.mockResolvedValue(status);
    const { result, unmount } = await renderHookWithApp(() =>
      useOrderPushNotificationReminder(shouldReminder),
    );
    expect(result.current).toBe(expected);
    unmount();
  }
  expect(await AppStorage.getNumberActiveOrderCounter()).toBe(2);
});
