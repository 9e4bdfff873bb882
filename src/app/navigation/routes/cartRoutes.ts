import { MaxDiscountCapScreen } from '@/screens/cart/MaxDiscountCapScreen';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, innerSheet, page, sheet } from './routeEntry';

export const cartRoutes: RouteEntry[] = [
  page('CartScreen', PlaceholderScreen),
  innerSheet('MaxDiscountCapScreen', MaxDiscountCapScreen),
  innerSheet('CartRecommendedProductsScreen', PlaceholderScreen),
  sheet('CartImportOtpValidationScreen', PlaceholderScreen),
];
