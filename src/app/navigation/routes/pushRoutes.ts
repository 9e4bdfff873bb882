import { OrderPushNotificationReminderScreen } from '@/analytics/engagement/sheets/OrderPushNotificationReminderScreen';
import { PushNotificationRequestModal } from '@/analytics/engagement/sheets/PushNotificationRequestModal';
import { modalOptions } from '@/navigation/screenOptions';
import { page, sheet } from './routeEntry';

export const pushRoutes = {
  PushNotificationRequestModal: sheet(() => PushNotificationRequestModal),
  OrderPushNotificationReminderScreen: page(
    () => OrderPushNotificationReminderScreen,
    modalOptions,
  ),
};
