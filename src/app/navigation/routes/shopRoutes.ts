import CategoryListScreen from '@/screens/browse/categoryList/CategoryListScreen';
import { WidgetScreen } from '@/screens/widgets/widget/WidgetScreen';
import { BottomTabNavigator } from '../BottomTabNavigator';
import { page, sheet, swipedSheet } from './routeEntry';

export const shopRoutes = {
  BottomTabNavigator: page(() => BottomTabNavigator),
  WidgetScreen: sheet(() => WidgetScreen),
  CategoryListScreen: swipedSheet(() => CategoryListScreen),
};
