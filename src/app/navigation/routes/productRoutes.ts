import { ProductRequestScreen } from '@/screens/product/ProductRequestScreen';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, sheet, swipedSheet } from './routeEntry';

export const productRoutes: RouteEntry[] = [
  sheet('ProductDetailsStack', PlaceholderScreen),
  swipedSheet('ProductRequestScreen', ProductRequestScreen),
];
