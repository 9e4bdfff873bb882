import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { selectCartLoading } from '@/cart/cartSelectors';
import { useProfileDevice } from '@/checkout/useProfileDevice';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { HubChangeModalContainer } from '@/screens/address/dialogs/HubChangeModalContainer';
import { useOrderAddress } from '@/session/useOrderAddress';
import { useAppSelector } from '@/state/access';
import { Screen } from '@/ui';
import { Styles } from '@/ui/theme';
import { CartScreenModals } from '../order/CartScreenModals';
import { useCartScreenModals, useIsBackFromSignIn } from '../order/useCartScreenModals';
import { useContinueToCheckout } from '../order/useContinueToCheckout';
import { CartFooterContainer } from './CartFooterContainer';
import { CartHeaderContainer } from './header/CartHeaderContainer';
import { CartProductsContainer } from './list/CartProductsContainer';
import { useCarriedImportLink } from './useCarriedImportLink';
import { useTrackCartViewed } from './useTrackCartViewed';

export function CartScreen() {
  const navigation = useNavigation();
  const { campaignTrackerArgs, initialUrl, redirectedFrom, redirectActionType } =
    useRouteParams<'CartScreen'>();
  const { top } = useSafeAreaInsets();
  const list = useRef<ViewInstance>(null);
  const order = useCartScreenModals();
  const continueToCheckout = useContinueToCheckout(order.onCreateOrderRequest, campaignTrackerArgs);
  const isCartLoading = useAppSelector(selectCartLoading);
  const isBackFromSignIn = useIsBackFromSignIn(redirectedFrom);

  const leave = () => navigation.navigate('BottomTabNavigator');
  useScreenFocusedAndroidBackPress(leave);
  useOrderAddress();
  useProfileDevice();
  useCarriedImportLink(initialUrl);
  useTrackCartViewed(campaignTrackerArgs);

  return (
    <Screen testID="shopping-cart-container" style={{ paddingTop: top }}>
      <CartHeaderContainer onBackButtonPress={leave} isLocked={order.isCreating} />
      {/* First, so that the Tab key reaches "Continue" before the many buttons of the list. */}
      <CartFooterContainer
        showLoading={order.createOrderLoading || isCartLoading}
        onContinueToCheckoutButtonPress={continueToCheckout}
      />
      <View ref={list} style={[Styles.flex1, order.isCreating && Styles.inert]}>
        <CartProductsContainer area={list} campaignTrackerArgs={campaignTrackerArgs} />
      </View>
      <CartScreenModals
        {...order}
        condition={isBackFromSignIn && redirectActionType === 'createOrder'}
      />
      <HubChangeModalContainer isInCart />
    </Screen>
  );
}
