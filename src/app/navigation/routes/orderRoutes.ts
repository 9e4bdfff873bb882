import { OrderScreen } from '@/screens/orders/OrderScreen';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, sheet } from './routeEntry';

export const orderRoutes: RouteEntry[] = [
  page('OrderScreen', OrderScreen, { gestureEnabled: false }),
  sheet('AllOrdersBottomSheetScreen', PlaceholderScreen),
  sheet('OrderRatingStackNavigator', PlaceholderScreen),
];
