import { NotificationDot } from '@/ui';
import { useHasUnreadNotifications } from './useHasUnreadNotifications';

export function NotificationCenterUnreadDot() {
  return useHasUnreadNotifications() ? <NotificationDot /> : null;
}
