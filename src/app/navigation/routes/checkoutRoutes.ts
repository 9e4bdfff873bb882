import { AddCardScreen } from '@/screens/checkout/addCard/AddCardScreen';
import { CheckoutAgeConfirmationDialog } from '@/screens/checkout/ageConfirmation/CheckoutAgeConfirmationDialog';
import { CheckoutConfirmationScreen } from '@/screens/checkout/CheckoutConfirmationScreen';
import { CustomTipInputScreen } from '@/screens/checkout/customTip/CustomTipInputScreen';
import { CheckoutDeliveryAddressScreen } from '@/screens/checkout/deliveryNotes/CheckoutDeliveryAddressScreen';
import { IdentificationInformationScreen } from '@/screens/checkout/identification/IdentificationInformationScreen';
import { NativeCheckoutScreen } from '@/screens/checkout/NativeCheckoutScreen';
import { PaymentMethodsScreen } from '@/screens/checkout/paymentMethods/PaymentMethodsScreen';
import { CheckoutScheduleDeliveryScreen } from '@/screens/checkout/scheduling/CheckoutScheduleDeliveryScreen';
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
