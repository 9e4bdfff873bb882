import CategoryListScreen from '@/screens/browse/CategoryListScreen';
import { WidgetScreen } from '@/screens/widgets/WidgetScreen';
import { BottomTabNavigator } from '../BottomTabNavigator';
import { type RouteEntry, page, sheet, swipedSheet } from './routeEntry';

export const shopRoutes: RouteEntry[] = [
  page('BottomTabNavigator', BottomTabNavigator),
  sheet('WidgetScreen', WidgetScreen),
  swipedSheet('CategoryListScreen', CategoryListScreen),
];
