import { AddCardScreen } from '@/screens/checkout/addCard/AddCardScreen';
import { CheckoutAgeConfirmationDialog } from '@/screens/checkout/checkoutAgeConfirmation/CheckoutAgeConfirmationDialog';
import { CheckoutConfirmationScreen } from '@/screens/checkout/checkoutConfirmation/CheckoutConfirmationScreen';
import { CheckoutDeliveryAddressScreen } from '@/screens/checkout/checkoutDeliveryAddress/CheckoutDeliveryAddressScreen';
import { CheckoutScheduleDeliveryScreen } from '@/screens/checkout/checkoutScheduleDelivery/CheckoutScheduleDeliveryScreen';
import { CustomTipInputScreen } from '@/screens/checkout/customTipInput/CustomTipInputScreen';
import { IdentificationInformationScreen } from '@/screens/checkout/identificationInformation/IdentificationInformationScreen';
import { NativeCheckoutScreen } from '@/screens/checkout/nativeCheckout/NativeCheckoutScreen';
import { PaymentMethodsScreen } from '@/screens/checkout/paymentMethods/PaymentMethodsScreen';
import { page, remembered, sheet } from './routeEntry';

export const checkoutRoutes = {
  NativeCheckoutScreen: remembered(page(() => NativeCheckoutScreen)),
  PaymentMethodsScreen: remembered(sheet(() => PaymentMethodsScreen)),
  IdentificationInformationScreen: remembered(sheet(() => IdentificationInformationScreen)),
  CheckoutDeliveryAddressScreen: remembered(sheet(() => CheckoutDeliveryAddressScreen)),
  CheckoutConfirmationScreen: remembered(sheet(() => CheckoutConfirmationScreen)),
  AddCardScreen: remembered(sheet(() => AddCardScreen)),
  CustomTipInputScreen: sheet(() => CustomTipInputScreen),
  CheckoutScheduleDeliveryScreen: sheet(() => CheckoutScheduleDeliveryScreen),
  CheckoutAgeConfirmationDialog: sheet(() => CheckoutAgeConfirmationDialog),
};
