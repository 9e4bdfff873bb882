import { useCloseSheet } from '@/navigation/useCloseSheet';
import { IS_ANDROID_VERSION_BELOW_13 } from '@/platform/constants';
import { push } from '@/platform/push/push';
import { requestPushNotification } from '../push/pushPermission';
import { useNotificationsStatus } from '../push/useNotificationsStatus';

/** The actions of a sheet that asks for the notification permission. */
export function usePermissionSheet(trackClick: (status: 'Accepted' | 'Declined') => void) {
  const { syncStatus } = useNotificationsStatus();
  const closeSheet = useCloseSheet();

  const close = () => {
    void syncStatus();
    requestAnimationFrame(closeSheet);
  };
  const accept = () => {
    trackClick('Accepted');
    void requestPushNotification({
      onAlreadyRejected: push.openSettings,
      onCompleted: async () => {
        // These versions have no prompt: notifications can only be switched on in the settings.
        if (IS_ANDROID_VERSION_BELOW_13) await push.openSettings();
        close();
      },
    });
  };
  const decline = () => {
    trackClick('Declined');
    close();
  };

  return { accept, decline, close };
}
