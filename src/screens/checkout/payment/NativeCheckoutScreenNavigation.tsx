import { useNavigation } from '@react-navigation/native';
import { type ReactNode, createContext, use } from 'react';

const NativeCheckoutScreenNavigationContext = createContext({
  navigateToPaymentMethodsScreen: () => {},
});

/** Lets the payment method's row open the list of methods from whichever screen shows it. */
export function NativeCheckoutScreenNavigationProvider({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const navigateToPaymentMethodsScreen = () =>
    navigation.navigate('PaymentMethodsScreen', { fromScreen: 'CheckoutScreen' });
  return (
    <NativeCheckoutScreenNavigationContext value={{ navigateToPaymentMethodsScreen }}>
      {children}
    </NativeCheckoutScreenNavigationContext>
  );
}

export const useNativeCheckoutScreenNavigation = () => use(NativeCheckoutScreenNavigationContext);
