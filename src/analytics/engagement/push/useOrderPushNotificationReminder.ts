import { useEffect, useEffectEvent } from 'react';
import { LOG } from '@/state/log/logger';
import { AppStorage } from '@/state/storage/storage';
import { checkIsBlockedAndDeniedPermissionStatuses } from './pushPermission';
import { useNotificationsStatus } from './useNotificationsStatus';

const ORDERS_PER_REMINDER = 3;

const checkHasReachedTheLimit = (count: number) => count % ORDERS_PER_REMINDER === 0;

async function handlePushNotificationReminder(remind: () => void): Promise<void> {
  try {
    const count = await AppStorage.getNumberActiveOrderCounter();
    const isDue = checkHasReachedTheLimit(count);
    await AppStorage.setNumberActiveOrderCounter(isDue ? 1 : count + 1);
    if (isDue) remind();
  } catch (error) {
    LOG.warn('Error in handlePushNotificationReminder:', error);
  }
}

interface ReminderOptions {
  callback: () => void;
  /** Whether this visit of the order screen counts. */
  shouldReminder: boolean;
}

/** While notifications are off, calls back for the first order and then for every third. */
export function useOrderPushNotificationReminder({ callback, shouldReminder }: ReminderOptions) {
  const { status } = useNotificationsStatus();
  const isCounted = shouldReminder && checkIsBlockedAndDeniedPermissionStatuses(status);
  // Not a dependency: a new `callback` must not count the same order again.
  const remind = useEffectEvent(callback);

  useEffect(() => {
    if (isCounted) void handlePushNotificationReminder(() => remind());
  }, [isCounted]);
}
