import { IS_ANDROID_VERSION_BELOW_13 } from '@/platform/constants';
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

/**
 * Raises the system's prompt. After a refusal, and on Android versions without a prompt,
 * notifications can only be switched on in the settings, which it opens.
 */
export async function requestPushNotification(): Promise<void> {
  try {
    const isRejected = await AppStorage.getIsPushPermissionRejected();
    if (!isRejected) {
      const status = await push.requestPermission({ alert: true, sound: true });
      await AppStorage.setNotificationStatus(status);
      setUpBrazePushNotificationSubscriptionType(status, true);
      await AppStorage.setIsPushPermissionRejected(
        checkIsBlockedAndDeniedPermissionStatuses(status),
      );
    }
    if (isRejected || IS_ANDROID_VERSION_BELOW_13) await push.openSettings();
  } catch (error) {
    LOG.warn('[notificationService] error: requestPushNotification errorMessage: ', error);
    throw error;
  }
}
