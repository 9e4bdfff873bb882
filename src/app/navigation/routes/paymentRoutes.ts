import { CheckoutPaymentFailedScreen } from '@/screens/checkout/checkoutPaymentFailed/CheckoutPaymentFailedScreen';
import { ClickToPayScreen } from '@/screens/checkout/clickToPay/ClickToPayScreen';
import { ClickToPaySignUpScreen } from '@/screens/checkout/clickToPaySignUp/ClickToPaySignUpScreen';
import { OrderPaymentFailedScreen } from '@/screens/checkout/orderPaymentFailed/OrderPaymentFailedScreen';
import { type RouteEntry, page, swipedSheet } from './routeEntry';

export const paymentRoutes: RouteEntry[] = [
  swipedSheet('CheckoutPaymentFailedScreen', CheckoutPaymentFailedScreen),
  swipedSheet('OrderPaymentFailedScreen', OrderPaymentFailedScreen),
  swipedSheet('ClickToPayScreen', ClickToPayScreen),
  page('ClickToPaySignUpScreen', ClickToPaySignUpScreen),
];
