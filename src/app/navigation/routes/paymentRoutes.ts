import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, swipedSheet } from './routeEntry';

export const paymentRoutes: RouteEntry[] = [
  swipedSheet('CheckoutPaymentFailedScreen', PlaceholderScreen),
  swipedSheet('OrderPaymentFailedScreen', PlaceholderScreen),
  swipedSheet('ClickToPayScreen', PlaceholderScreen),
  page('ClickToPaySignUpScreen', PlaceholderScreen),
];
