import { useNavigation } from '@react-navigation/native';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { isInFront } from '@/platform/navigation/closingScreens';
import { useRequest } from '@/state/useRequest';
import { requestPushNotification } from '../push/pushPermission';
import { useNotificationsStatus } from '../push/useNotificationsStatus';

/** The actions of a sheet that asks for the notification permission. */
export function usePermissionSheet(trackClick: (status: 'Accepted' | 'Declined') => void) {
  const { syncStatus } = useNotificationsStatus();
  const navigation = useNavigation();
  const closeSheet = useCloseSheet();

  const close = () => {
    syncStatus();
    closeSheet();
  };
  const [request, isRequesting] = useRequest(requestPushNotification, { onDone: close });
  // The second tap of a double tap is no answer of its own.
  const accept = () => {
    if (isRequesting || !isInFront(navigation)) return;
    trackClick('Accepted');
    request();
  };
  const decline = () => {
    if (!isInFront(navigation)) return;
    trackClick('Declined');
    close();
  };

  return { accept, decline, close };
}
