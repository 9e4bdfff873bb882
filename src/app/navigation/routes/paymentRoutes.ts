import { CheckoutPaymentFailedScreen } from '@/screens/checkout/checkoutPaymentFailed/CheckoutPaymentFailedScreen';
import { ClickToPayScreen } from '@/screens/checkout/clickToPay/ClickToPayScreen';
import { ClickToPaySignUpScreen } from '@/screens/checkout/clickToPaySignUp/ClickToPaySignUpScreen';
import { OrderPaymentFailedScreen } from '@/screens/checkout/orderPaymentFailed/OrderPaymentFailedScreen';
import { page, swipedSheet } from './routeEntry';

export const paymentRoutes = {
  CheckoutPaymentFailedScreen: swipedSheet(() => CheckoutPaymentFailedScreen),
  OrderPaymentFailedScreen: swipedSheet(() => OrderPaymentFailedScreen),
  ClickToPayScreen: swipedSheet(() => ClickToPayScreen),
  ClickToPaySignUpScreen: page(() => ClickToPaySignUpScreen),
};
