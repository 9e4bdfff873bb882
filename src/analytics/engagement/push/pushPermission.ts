import { push } from '@/platform/push/push';
import type { NotificationsStatus } from '@/platform/push/pushTypes';
import { braze } from '@/platform/services/braze';
import { LOG } from '@/state/log/logger';
import { AppStorage } from '@/state/storage/storage';
import { AnalyticsService } from '../../AnalyticsService';

export function checkIsBlockedAndDeniedPermissionStatuses(status?: NotificationsStatus): boolean {
  return status === 'blocked' || status === 'denied';
}

/** "limited" and "unavailable" leave the subscription as it is, and track nothing. */
export function setUpBrazePushNotificationSubscriptionType(
  status: NotificationsStatus,
  shouldTrack = false,
): void {
  const isGranted = status === 'granted';
  if (!isGranted && !checkIsBlockedAndDeniedPermissionStatuses(status)) return;
  braze.setPushNotificationSubscriptionType(isGranted ? 'optedin' : 'unsubscribed');
  if (shouldTrack) {
    AnalyticsService.trackMarketingPushResponse({ Status: isGranted ? 'Accepted' : 'Rejected' });
  }
}

interface RequestCallbacks {
  onAlreadyRejected: () => unknown;
  onCompleted: () => unknown;
}

/** Raises the system's prompt, unless the customer has refused it before. Never rejects. */
export async function requestPushNotification({
  onAlreadyRejected,
  onCompleted,
}: RequestCallbacks): Promise<void> {
  try {
    if (await AppStorage.getIsPushPermissionRejected()) {
      await onAlreadyRejected();
    } else {
      const status = await push.requestPermission({ alert: true, sound: true });
      await AppStorage.setNotificationStatus(status);
      setUpBrazePushNotificationSubscriptionType(status, true);
      await AppStorage.setIsPushPermissionRejected(
        checkIsBlockedAndDeniedPermissionStatuses(status),
      );
    }
    await onCompleted();
  } catch (error) {
    LOG.warn('[notificationService] error: requestPushNotification errorMessage: ', error);
  }
}
