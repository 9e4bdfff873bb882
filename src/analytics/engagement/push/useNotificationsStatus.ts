import { useEffect } from 'react';
import { useKept } from '@/lib/useLoaded';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { push } from '@/platform/push/push';
import type { NotificationsStatus } from '@/platform/push/pushTypes';
import { LOG } from '@/state/log/logger';
import { AppStorage } from '@/state/storage/storage';
import { setUpBrazePushNotificationSubscriptionType } from './pushPermission';

export async function readNotificationsStatus(): Promise<NotificationsStatus> {
  try {
    const status = await push.checkPermission();
    setUpBrazePushNotificationSubscriptionType(status);
    void AppStorage.setNotificationStatus(status);
    return status;
  } catch (error) {
    LOG.warn('The notification permission could not be read', error);
    throw error;
  }
}

/**
 * The notification permission, undefined until the first read. It is read at mount and at each
 * return to the foreground, and each read updates the messaging service's push subscription.
 */
export function useNotificationsStatus() {
  const [status, keep] = useKept<NotificationsStatus>();
  const syncStatus = () => keep(readNotificationsStatus());
  useEffect(() => keep(readNotificationsStatus()), [keep]);
  useOnAppEntersForeground(syncStatus);
  return { status, syncStatus };
}
