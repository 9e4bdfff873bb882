import { WidgetScreen } from '@/screens/widgets/WidgetScreen';
import { BottomTabNavigator } from '../BottomTabNavigator';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, sheet, swipedSheet } from './routeEntry';

export const shopRoutes: RouteEntry[] = [
  page('BottomTabNavigator', BottomTabNavigator),
  sheet('WidgetScreen', WidgetScreen),
  swipedSheet('CategoryListScreen', PlaceholderScreen),
];
