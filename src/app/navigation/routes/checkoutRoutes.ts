import { CheckoutConfirmationScreen } from '@/screens/checkout/CheckoutConfirmationScreen';
import { NativeCheckoutScreen } from '@/screens/checkout/NativeCheckoutScreen';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, remembered, sheet } from './routeEntry';

export const checkoutRoutes: RouteEntry[] = [
  remembered(page('NativeCheckoutScreen', NativeCheckoutScreen)),
  remembered(sheet('PaymentMethodsScreen', PlaceholderScreen)),
  remembered(sheet('IdentificationInformationScreen', PlaceholderScreen)),
  remembered(sheet('CheckoutDeliveryAddressScreen', PlaceholderScreen)),
  remembered(sheet('CheckoutConfirmationScreen', CheckoutConfirmationScreen)),
  remembered(sheet('AddCardScreen', PlaceholderScreen)),
  sheet('CustomTipInputScreen', PlaceholderScreen),
  sheet('CheckoutScheduleDeliveryScreen', PlaceholderScreen),
  sheet('CheckoutAgeConfirmationDialog', PlaceholderScreen),
];
