import { useLoaded } from '@/lib/useLoaded';
import { LOG } from '@/state/log/logger';
import { AppStorage } from '@/state/storage/storage';
import { checkIsBlockedAndDeniedPermissionStatuses } from './pushPermission';
import { readNotificationsStatus } from './useNotificationsStatus';

const ORDERS_PER_REMINDER = 3;

const checkHasReachedTheLimit = (count: number) => count % ORDERS_PER_REMINDER === 0;

async function countOrder(): Promise<boolean> {
  try {
    if (!checkIsBlockedAndDeniedPermissionStatuses(await readNotificationsStatus())) return false;
    const count = await AppStorage.getNumberActiveOrderCounter();
    const isDue = checkHasReachedTheLimit(count);
    await AppStorage.setNumberActiveOrderCounter(isDue ? 1 : count + 1);
    return isDue;
  } catch (error) {
    LOG.warn('Error in handlePushNotificationReminder:', error);
    return false;
  }
}

const countNothing = () => Promise.resolve(false);

/**
 * Whether this visit of the order screen brings the reminder: while notifications are off, the
 * first order does and then every third. Only a visit with `shouldReminder` counts.
 */
export function useOrderPushNotificationReminder(shouldReminder: boolean): boolean {
  return useLoaded(shouldReminder ? countOrder : countNothing) ?? false;
}
