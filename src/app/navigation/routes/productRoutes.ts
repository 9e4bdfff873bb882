import { ProductDetailsNavigator } from '@/screens/product/ProductDetailsNavigator';
import { ProductRequestScreen } from '@/screens/product/ProductRequestScreen';
import { type RouteEntry, sheet, swipedSheet } from './routeEntry';

export const productRoutes: RouteEntry[] = [
  sheet('ProductDetailsStack', ProductDetailsNavigator),
  swipedSheet('ProductRequestScreen', ProductRequestScreen),
];
