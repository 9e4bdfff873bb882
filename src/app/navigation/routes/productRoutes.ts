import { ProductDetailsNavigator } from '@/screens/product/productDetails/ProductDetailsNavigator';
import { ProductRequestScreen } from '@/screens/product/productRequest/ProductRequestScreen';
import { type RouteEntry, sheet, swipedSheet } from './routeEntry';

export const productRoutes: RouteEntry[] = [
  sheet('ProductDetailsStack', ProductDetailsNavigator),
  swipedSheet('ProductRequestScreen', ProductRequestScreen),
];
