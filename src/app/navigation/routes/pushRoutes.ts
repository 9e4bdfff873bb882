import { modalOptions } from '@/navigation/screenOptions';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, sheet } from './routeEntry';

export const pushRoutes: RouteEntry[] = [
  sheet('PushNotificationRequestModal', PlaceholderScreen),
  page('OrderPushNotificationReminderScreen', PlaceholderScreen, modalOptions),
];
