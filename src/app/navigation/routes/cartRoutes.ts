import { CartImportOtpValidationScreen } from '@/screens/cart/CartImportOtpValidationScreen';
import { CartRecommendedProductsScreen } from '@/screens/cart/CartRecommendedProductsScreen';
import { CartScreen } from '@/screens/cart/CartScreen';
import { MaxDiscountCapScreen } from '@/screens/cart/MaxDiscountCapScreen';
import { type RouteEntry, innerSheet, page, sheet } from './routeEntry';

export const cartRoutes: RouteEntry[] = [
  page('CartScreen', CartScreen),
  innerSheet('MaxDiscountCapScreen', MaxDiscountCapScreen),
  innerSheet('CartRecommendedProductsScreen', CartRecommendedProductsScreen),
  sheet('CartImportOtpValidationScreen', CartImportOtpValidationScreen),
];
