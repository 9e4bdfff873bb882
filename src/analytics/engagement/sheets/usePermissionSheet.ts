import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRequest } from '@/state/useRequest';
import { requestPushNotification } from '../push/pushPermission';
import { useNotificationsStatus } from '../push/useNotificationsStatus';

/** The actions of a sheet that asks for the notification permission. */
export function usePermissionSheet(trackClick: (status: 'Accepted' | 'Declined') => void) {
  const { syncStatus } = useNotificationsStatus();
  const closeSheet = useCloseSheet();

  const close = () => {
    syncStatus();
    closeSheet();
  };
  const [request] = useRequest(requestPushNotification, { onDone: close });
  const accept = () => {
    trackClick('Accepted');
    request();
  };
  const decline = () => {
    trackClick('Declined');
    close();
  };

  return { accept, decline, close };
}
