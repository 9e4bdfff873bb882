import { ProductDetailsNavigator } from '@/screens/product/productDetails/ProductDetailsNavigator';
import { ProductRequestScreen } from '@/screens/product/productRequest/ProductRequestScreen';
import { sheet, swipedSheet } from './routeEntry';

export const productRoutes = {
  ProductDetailsStack: sheet(() => ProductDetailsNavigator),
  ProductRequestScreen: swipedSheet(() => ProductRequestScreen),
};
