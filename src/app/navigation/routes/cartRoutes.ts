import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, innerSheet, page, sheet } from './routeEntry';

export const cartRoutes: RouteEntry[] = [
  page('CartScreen', PlaceholderScreen),
  innerSheet('MaxDiscountCapScreen', PlaceholderScreen),
  innerSheet('CartRecommendedProductsScreen', PlaceholderScreen),
  sheet('CartImportOtpValidationScreen', PlaceholderScreen),
];
