import { CartScreen } from '@/screens/cart/cart/CartScreen';
import { CartImportOtpValidationScreen } from '@/screens/cart/cartImportOtpValidation/CartImportOtpValidationScreen';
import { CartRecommendedProductsScreen } from '@/screens/cart/cartRecommendedProducts/CartRecommendedProductsScreen';
import { MaxDiscountCapScreen } from '@/screens/cart/maxDiscountCap/MaxDiscountCapScreen';
import { type RouteEntry, innerSheet, page, sheet } from './routeEntry';

export const cartRoutes: RouteEntry[] = [
  page('CartScreen', CartScreen),
  innerSheet('MaxDiscountCapScreen', MaxDiscountCapScreen),
  innerSheet('CartRecommendedProductsScreen', CartRecommendedProductsScreen),
  sheet('CartImportOtpValidationScreen', CartImportOtpValidationScreen),
];
