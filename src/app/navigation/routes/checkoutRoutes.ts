import { AddCardScreen } from '@/screens/checkout/addCard/AddCardScreen';
import { CheckoutAgeConfirmationDialog } from '@/screens/checkout/checkoutAgeConfirmation/CheckoutAgeConfirmationDialog';
import { CheckoutConfirmationScreen } from '@/screens/checkout/checkoutConfirmation/CheckoutConfirmationScreen';
import { CheckoutDeliveryAddressScreen } from '@/screens/checkout/checkoutDeliveryAddress/CheckoutDeliveryAddressScreen';
import { CheckoutScheduleDeliveryScreen } from '@/screens/checkout/checkoutScheduleDelivery/CheckoutScheduleDeliveryScreen';
import { CustomTipInputScreen } from '@/screens/checkout/customTipInput/CustomTipInputScreen';
import { IdentificationInformationScreen } from '@/screens/checkout/identificationInformation/IdentificationInformationScreen';
import { NativeCheckoutScreen } from '@/screens/checkout/nativeCheckout/NativeCheckoutScreen';
import { PaymentMethodsScreen } from '@/screens/checkout/paymentMethods/PaymentMethodsScreen';
import { type RouteEntry, page, remembered, sheet } from './routeEntry';

export const checkoutRoutes: RouteEntry[] = [
  remembered(page('NativeCheckoutScreen', NativeCheckoutScreen)),
  remembered(sheet('PaymentMethodsScreen', PaymentMethodsScreen)),
  remembered(sheet('IdentificationInformationScreen', IdentificationInformationScreen)),
  remembered(sheet('CheckoutDeliveryAddressScreen', CheckoutDeliveryAddressScreen)),
  remembered(sheet('CheckoutConfirmationScreen', CheckoutConfirmationScreen)),
  remembered(sheet('AddCardScreen', AddCardScreen)),
  sheet('CustomTipInputScreen', CustomTipInputScreen),
  sheet('CheckoutScheduleDeliveryScreen', CheckoutScheduleDeliveryScreen),
  sheet('CheckoutAgeConfirmationDialog', CheckoutAgeConfirmationDialog),
];
