import { useEffect } from 'react';
import { Sheet } from '@/ui';
import { AnalyticsService } from '../../AnalyticsService';
import { OrderPushNotificationReminder } from './OrderPushNotificationReminder';
import { usePermissionSheet } from './usePermissionSheet';

/** Offers notifications about the order that was just placed. */
export function OrderPushNotificationReminderScreen() {
  const { accept, decline, close } = usePermissionSheet((status) =>
    AnalyticsService.trackReminderPushBottomSheetClicked({ status }),
  );
  useEffect(() => {
    AnalyticsService.trackReminderPushBottomSheetViewed();
  }, []);

  return (
    <Sheet onClose={close}>
      <OrderPushNotificationReminder onConfirm={accept} onDecline={decline} />
    </Sheet>
  );
}
