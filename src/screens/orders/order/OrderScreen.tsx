import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { useLoginStateChanged } from '@/state/session/useLoginStateChanged';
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
  // Nothing of the order is left to show; home leads back to it after the next sign-in.
  useLoginStateChanged((isLoggedIn) => {
    if (isLoggedIn || !navigation.isFocused()) return;
    navigateToHomeScreen();
    navigationRef.navigate('AuthStack', { screen: 'LoginScreen' });
  });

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
