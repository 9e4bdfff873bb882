import { useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, createContext, use } from 'react';
import type { RootStackParamList } from '@/navigation/routes';

interface OrderScreenNavigation {
  navigateToClickToPayScreen: (params: RootStackParamList['ClickToPayScreen']) => void;
  navigateToPaymentFailedScreen: () => void;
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
    navigateToPaymentFailedScreen: () => navigation.navigate('OrderPaymentFailedScreen'),
  };
  return <OrderScreenNavigationContext value={operations}>{children}</OrderScreenNavigationContext>;
}

export const useOrderScreenNavigation = () => use(OrderScreenNavigationContext);

/** The order screen's params; on the orders list there are none. */
export function useOrderRouteParams(): Partial<RootStackParamList['OrderScreen']> {
  return useRoute().params ?? {};
}

export const isFromCheckout = (fromScreen?: string) => fromScreen === 'Checkout';
