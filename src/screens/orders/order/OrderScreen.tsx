import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { Screen } from '@/ui';
import {
  OrderScreenNavigationProvider,
  isFromCheckout,
  useOrderRouteParams,
} from '../status/OrderScreenNavigation';
import { OrderContainer } from './OrderContainer';
import { useActiveOrderCampaigns } from './useActiveOrderCampaigns';

/** Follows one order from its payment to its delivery. */
export function OrderScreen() {
  const navigation = useNavigation();
  const { orderId = '', isPending, fromScreen } = useOrderRouteParams();
  const { top } = useSafeAreaInsets();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  useActiveOrderCampaigns();

  const onBackPress = () => {
    if (isFromCheckout(fromScreen)) navigateToHomeScreen();
    else navigation.goBack();
  };
  useScreenFocusedAndroidBackPress(onBackPress);

  return (
    <OrderScreenNavigationProvider>
      <Screen testID="order-screen" style={{ paddingTop: top }}>
        <OrderContainer
          key={orderId}
          orderId={orderId}
          orderPending={isPending}
          fromScreen={fromScreen}
          onBackPress={onBackPress}
        />
      </Screen>
    </OrderScreenNavigationProvider>
  );
}
