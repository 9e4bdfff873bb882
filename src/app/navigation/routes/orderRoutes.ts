import { modalOptions, transparentModalOptions } from '@/navigation/screenOptions';
import { AllOrdersBottomSheetScreen } from '@/screens/orders/allOrdersBottomSheet/AllOrdersBottomSheetScreen';
import { OrderScreen } from '@/screens/orders/order/OrderScreen';
import { OrderRatingStackNavigator } from '@/screens/orders/ratingFlow/OrderRatingStackNavigator';
import { type RouteEntry, page, sheet } from './routeEntry';

/** The thanks are a dialog, which an iPhone must not present on a page of its own. */
const ratingOptions: RouteEntry['options'] = ({ route }) =>
  route.params && 'screen' in route.params && route.params.screen === 'OrderRatingThanksScreen'
    ? { ...transparentModalOptions, animation: 'fade' }
    : modalOptions;

export const orderRoutes = {
  OrderScreen: page(() => OrderScreen, { gestureEnabled: false }),
  AllOrdersBottomSheetScreen: sheet(() => AllOrdersBottomSheetScreen),
  OrderRatingStackNavigator: { ...sheet(() => OrderRatingStackNavigator), options: ratingOptions },
};
