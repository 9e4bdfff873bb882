import { CheckoutPaymentFailedScreen } from '@/screens/checkout/checkoutPaymentFailed/CheckoutPaymentFailedScreen';
import { ClickToPayScreen } from '@/screens/checkout/clickToPay/ClickToPayScreen';
import { ClickToPaySignUpScreen } from '@/screens/checkout/clickToPaySignUp/ClickToPaySignUpScreen';
import { OrderPaymentFailedScreen } from '@/screens/checkout/orderPaymentFailed/OrderPaymentFailedScreen';
import { page, sheet, swipedSheet } from './routeEntry';

export const paymentRoutes = {
  // An iPhone's own swipe would lead back to the order that has failed. The sheet's leads to the cart.
  CheckoutPaymentFailedScreen: sheet(() => CheckoutPaymentFailedScreen),
  OrderPaymentFailedScreen: sheet(() => OrderPaymentFailedScreen),
  ClickToPayScreen: swipedSheet(() => ClickToPayScreen),
  ClickToPaySignUpScreen: page(() => ClickToPaySignUpScreen),
};
