import { useFocusEffect } from '@react-navigation/native';
import { Sheet } from '@/ui';
import { Colors } from '@/ui/theme';
import { AnalyticsService } from '../../AnalyticsService';
import { PushNotificationRequest } from './PushNotificationRequest';
import { PushRequestPicture } from './PushRequestPicture';
import { usePermissionSheet } from './usePermissionSheet';

function trackView(): void {
  AnalyticsService.trackPushMessageViewed();
}

/** Explains what notifications are for, before the system's prompt asks for the permission. */
export function PushNotificationRequestModal() {
  const { accept, decline, close } = usePermissionSheet((status) =>
    AnalyticsService.trackPushMessageClicked({ status }),
  );
  useFocusEffect(trackView);

  return (
    <Sheet
      fullScreen
      hideHandle
      isHeaderTransparent
      isCloseButtonHidden
      disableSwipeToClose
      backgroundColor={Colors.backgroundPrimary50}
      onClose={close}
    >
      <PushRequestPicture />
      <PushNotificationRequest onAllow={accept} onDecline={decline} />
    </Sheet>
  );
}
