import { expect, test } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useNotificationCenterAnalytics } from './NotificationCenterAnalytics';

test('a press on the notification centre is reported once, under a name that each SDK accepts', async () => {
  const { result } = await renderHookWithApp(useNotificationCenterAnalytics);
  clearRecordedCalls();
  result.current.trackNotificationCenterIconClicked();
  expect(recordedCalls().map(({ service, args }) => [service, ...args])).toEqual([
    ['firebaseAnalytics', 'notification_center_icon_clicked', {}],
    ['mixpanel', 'Notification Center Icon Clicked', {}],
  ]);
});
