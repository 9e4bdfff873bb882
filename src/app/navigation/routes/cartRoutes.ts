import { CartScreen } from '@/screens/cart/cart/CartScreen';
import { CartImportOtpValidationScreen } from '@/screens/cart/cartImportOtpValidation/CartImportOtpValidationScreen';
import { CartRecommendedProductsScreen } from '@/screens/cart/cartRecommendedProducts/CartRecommendedProductsScreen';
import { MaxDiscountCapScreen } from '@/screens/cart/maxDiscountCap/MaxDiscountCapScreen';
import { innerSheet, page, sheet } from './routeEntry';

export const cartRoutes = {
  CartScreen: page(() => CartScreen),
  MaxDiscountCapScreen: innerSheet(() => MaxDiscountCapScreen),
  CartRecommendedProductsScreen: innerSheet(() => CartRecommendedProductsScreen),
  CartImportOtpValidationScreen: sheet(() => CartImportOtpValidationScreen),
};
