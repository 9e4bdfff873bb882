import { StackActions, usePreventRemove, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAskOnNewNetwork } from '@/api/client/useAskOnNewNetwork';
import { selectMissingChoices } from '@/checkout/confirmation/validateCheckout';
import { restoreChoices } from '@/checkout/order/orderModifiers';
import { giveUpWalletSheet } from '@/checkout/payments/wallets';
import {
  checkoutScreenViewed,
  setCheckoutErrorNotification,
} from '@/checkout/state/checkoutActions';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { selectCheckoutOrderId } from '@/checkout/state/checkoutSelectors';
import { selectIsPaying } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useRouteParams } from '@/navigation/useRouteParams';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useHubHold } from '@/state/hub/useHubHold';
import { useLoginStateChanged } from '@/state/session/useLoginStateChanged';
import { selectIsGuest } from '@/state/user/userSelectors';
import { Screen } from '@/ui';
import { Styles } from '@/ui/theme';
import { BankReturn } from './BankReturn';
import { CheckoutHeaderContainer } from './CheckoutHeaderContainer';
import { CheckoutOrderProcessingLoader } from './CheckoutOrderProcessingLoader';
import { NativeCheckoutContainer } from './NativeCheckoutContainer';
import { useOpenWhenLeft } from './useOpenWhenLeft';

/** Where the customer reviews and completes the order that the cart has created. */
export function NativeCheckoutScreen() {
  const { initialUrl, redirectResult } = useRouteParams<'NativeCheckoutScreen'>();
  const t = useText();
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const goBack = useCloseSheet();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const isPaying = useAppSelector(selectIsPaying);
  const hasOrder = useAppSelector((state) => Boolean(selectCheckoutOrderId(state)));
  // A wallet may never answer. The checkout then says that the payment has failed, and can be left.
  usePreventRemove(isPaying, giveUpWalletSheet);
  useHubHold();
  useOpenWhenLeft(initialUrl);
  useScreenFocusedAndroidBackPress(goBack);
  useOnFocus(() => dispatch(checkoutScreenViewed()));
  const isChoiceMissing = useAppSelector((state) => selectMissingChoices(state).length > 0);
  // Whoever has chosen something in a tunnel has it on the order behind it.
  useAskOnNewNetwork(isChoiceMissing && !isPaying, () => {
    dispatch(setCheckoutErrorNotification(undefined));
    void dispatch(restoreChoices({ status: CheckoutStatuses.REFRESHING_ORDER }));
  });
  // The order was the customer's; the cart creates another once they have signed in again.
  const { key: source } = useRoute();
  useLoginStateChanged((isLoggedIn) => {
    if (isLoggedIn) return;
    const { key: target, routes = [] } = navigationRef.getRootState() ?? {};
    const place = routes.findIndex(({ key }) => key === source);
    // A placed order has its own screen above, which sees to this and closes the checkout.
    if (place < 0 || routes.slice(place).some(({ name }) => name === 'OrderScreen')) return;
    navigationRef.dispatch({ ...StackActions.popTo('CartScreen'), source, target });
    navigationRef.navigate('AuthStack', {
      screen: 'LoginScreen',
      params: { redirectAfterAuth: 'CheckoutScreen' },
    });
  });

  const isBankReturn = redirectResult !== undefined && !hasOrder;
  // Below the step above, which has left this screen if the customer was signed in until now.
  useOnFocus(navigateToHomeScreen, useAppSelector(selectIsGuest) && isBankReturn);

  return (
    <Screen>
      <CheckoutOrderProcessingLoader />
      <View style={[Styles.flex1, { paddingTop: insets.top }]}>
        {isBankReturn ? (
          <BankReturn redirectResult={redirectResult} />
        ) : (
          <>
            <CheckoutHeaderContainer title={t('Checkout')} onBackPress={goBack} />
            <NativeCheckoutContainer threeDsRedirectResult={redirectResult} />
          </>
        )}
      </View>
    </Screen>
  );
}
