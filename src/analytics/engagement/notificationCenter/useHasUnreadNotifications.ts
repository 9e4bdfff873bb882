import { useEffect, useState } from 'react';
import { useLoaded } from '@/lib/useLoaded';
import { usePoll } from '@/lib/usePoll';
import { useNotificationService } from './NotificationServiceProvider';

const REFRESH_INTERVAL_MS = 60_000;

/** Whether the notification centre holds an unread card; false until that is known. */
export function useHasUnreadNotifications(): boolean {
  const service = useNotificationService();
  const stored = useLoaded(() => service.hasUnreadNotifications());
  const [updated, setUpdated] = useState<boolean>();

  useEffect(() => {
    const subscription = service.addHasUnreadNotificationsListener(setUpdated);
    return () => subscription.remove();
  }, [service]);
  usePoll(() => service.refreshHasUnreadNotifications(), REFRESH_INTERVAL_MS);

  return updated ?? stored ?? false;
}
