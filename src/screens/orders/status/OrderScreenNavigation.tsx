import { useNavigation } from '@react-navigation/native';
import { type ReactNode, createContext, use } from 'react';
import type { RootStackParamList } from '@/navigation/routes';
import { useRouteParams } from '@/navigation/useRouteParams';

interface OrderScreenNavigation {
  navigateToClickToPayScreen: (params: RootStackParamList['ClickToPayScreen']) => void;
  navigateToPaymentFailedScreen: (params: RootStackParamList['OrderPaymentFailedScreen']) => void;
}

/** The default does nothing: a card of the orders list follows an order, but opens no sheet. */
const OrderScreenNavigationContext = createContext<OrderScreenNavigation>({
  navigateToClickToPayScreen: () => {},
  navigateToPaymentFailedScreen: () => {},
});

export function OrderScreenNavigationProvider({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const operations: OrderScreenNavigation = {
    navigateToClickToPayScreen: (params) => navigation.navigate('ClickToPayScreen', params),
    navigateToPaymentFailedScreen: (params) =>
      navigation.navigate('OrderPaymentFailedScreen', params),
  };
  return <OrderScreenNavigationContext value={operations}>{children}</OrderScreenNavigationContext>;
}

export const useOrderScreenNavigation = () => use(OrderScreenNavigationContext);

/** The order screen's params; on the orders list there are none. */
export const useOrderRouteParams = (): Partial<RootStackParamList['OrderScreen']> =>
  useRouteParams<'OrderScreen'>();

export const isFromCheckout = (fromScreen?: string) => fromScreen === 'Checkout';
