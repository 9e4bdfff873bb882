import { ClickToPayScreen } from '@/screens/checkout/clickToPay/ClickToPayScreen';
import { ClickToPaySignUpScreen } from '@/screens/checkout/clickToPay/signUp/ClickToPaySignUpScreen';
import { CheckoutPaymentFailedScreen } from '@/screens/checkout/paymentFailed/CheckoutPaymentFailedScreen';
import { OrderPaymentFailedScreen } from '@/screens/checkout/paymentFailed/OrderPaymentFailedScreen';
import { type RouteEntry, page, swipedSheet } from './routeEntry';

export const paymentRoutes: RouteEntry[] = [
  swipedSheet('CheckoutPaymentFailedScreen', CheckoutPaymentFailedScreen),
  swipedSheet('OrderPaymentFailedScreen', OrderPaymentFailedScreen),
  swipedSheet('ClickToPayScreen', ClickToPayScreen),
  page('ClickToPaySignUpScreen', ClickToPaySignUpScreen),
];
