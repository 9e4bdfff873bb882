import { OrderPushNotificationReminderScreen } from '@/analytics/engagement/sheets/OrderPushNotificationReminderScreen';
import { PushNotificationRequestModal } from '@/analytics/engagement/sheets/PushNotificationRequestModal';
import { modalOptions } from '@/navigation/screenOptions';
import { type RouteEntry, page, sheet } from './routeEntry';

export const pushRoutes: RouteEntry[] = [
  sheet('PushNotificationRequestModal', PushNotificationRequestModal),
  page('OrderPushNotificationReminderScreen', OrderPushNotificationReminderScreen, modalOptions),
];
