import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, sheet } from './routeEntry';

export const orderRoutes: RouteEntry[] = [
  page('OrderScreen', PlaceholderScreen, { gestureEnabled: false }),
  sheet('AllOrdersBottomSheetScreen', PlaceholderScreen),
  sheet('OrderRatingStackNavigator', PlaceholderScreen),
];
