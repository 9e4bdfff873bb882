import { useEffect, useState } from 'react';
import { useNotificationService } from './NotificationServiceProvider';

const REFRESH_INTERVAL_MS = 60_000;

/** Whether the notification centre holds an unread card; false until that is known. */
export function useHasUnreadNotifications(): boolean {
  const service = useNotificationService();
  const [hasUnread, setHasUnread] = useState(false);

  useEffect(() => {
    // After a failed read, the next update sets the state.
    service.hasUnreadNotifications().then(setHasUnread, () => undefined);
    const subscription = service.addHasUnreadNotificationsListener(setHasUnread);
    return () => subscription.remove();
  }, [service]);
  useEffect(() => {
    const timer = setInterval(() => service.refreshHasUnreadNotifications(), REFRESH_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [service]);

  return hasUnread;
}
