import CategoryListScreen from '@/screens/browse/categoryList/CategoryListScreen';
import { WidgetScreen } from '@/screens/widgets/widget/WidgetScreen';
import { BottomTabNavigator } from '../BottomTabNavigator';
import { type RouteEntry, page, sheet, swipedSheet } from './routeEntry';

export const shopRoutes: RouteEntry[] = [
  page('BottomTabNavigator', BottomTabNavigator),
  sheet('WidgetScreen', WidgetScreen),
  swipedSheet('CategoryListScreen', CategoryListScreen),
];
