import { useEffect, useState } from 'react';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { push } from '@/platform/push/push';
import type { NotificationsStatus } from '@/platform/push/pushTypes';
import { LOG } from '@/state/log/logger';
import { AppStorage } from '@/state/storage/storage';
import { setUpBrazePushNotificationSubscriptionType } from './pushPermission';

async function readStatus(onRead: (status: NotificationsStatus) => void): Promise<void> {
  try {
    const status = await push.checkPermission();
    onRead(status);
    setUpBrazePushNotificationSubscriptionType(status);
    await AppStorage.setNotificationStatus(status);
  } catch (error) {
    LOG.warn('The notification permission could not be read', error);
  }
}

/**
 * The notification permission, undefined until the first read. It is read at mount and at each
 * return to the foreground, and each read updates the messaging service's push subscription.
 */
export function useNotificationsStatus() {
  const [status, setStatus] = useState<NotificationsStatus>();
  const syncStatus = () => readStatus(setStatus);
  useEffect(() => void readStatus(setStatus), []);
  useOnAppEntersForeground(() => void syncStatus());
  return { status, syncStatus };
}
