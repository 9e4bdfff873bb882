import { usePreventRemove } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { checkoutScreenViewed } from '@/checkout/state/checkoutActions';
import type { OrderProcessingResult } from '@/checkout/state/checkoutRecords';
import { selectIsPaying } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import type { RootStackParamList } from '@/navigation/routes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { Screen } from '@/ui';
import { Styles } from '@/ui/theme';
import { CheckoutHeaderContainer } from './page/CheckoutHeaderContainer';
import { CheckoutOrderProcessingLoader } from './page/CheckoutOrderProcessingLoader';
import { NativeCheckoutContainer } from './page/NativeCheckoutContainer';
import { useOpenWhenLeft } from './page/useOpenWhenLeft';
import { NativeCheckoutScreenNavigationProvider } from './payment/NativeCheckoutScreenNavigation';

type Props = NativeStackScreenProps<RootStackParamList, 'NativeCheckoutScreen'>;

/** Where the customer reviews and completes the order that the cart has created. */
export function NativeCheckoutScreen({ navigation, route }: Props) {
  const t = useText();
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const goBack = useCloseSheet();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const isPaying = useAppSelector(selectIsPaying);
  usePreventRemove(isPaying, () => undefined);
  useOpenWhenLeft(route.params?.initialUrl);
  useScreenFocusedAndroidBackPress(goBack);
  useOnFocus(() => dispatch(checkoutScreenViewed()));

  const navigateAfterOrderProcessing = (result: OrderProcessingResult) => {
    if (result.nextScreen === 'OrderScreen') {
      navigation.navigate('OrderScreen', result.paramsToBePassed);
    } else if (result.nextScreen === 'CheckoutPaymentFailedScreen') {
      navigation.navigate('CheckoutPaymentFailedScreen', result.paramsToBePassed);
    }
  };

  return (
    <NativeCheckoutScreenNavigationProvider>
      <Screen>
        <CheckoutOrderProcessingLoader />
        <View style={[Styles.flex1, { paddingTop: insets.top }]}>
          <CheckoutHeaderContainer title={t('Checkout')} onBackPress={goBack} />
          <NativeCheckoutContainer
            threeDsRedirectResult={route.params?.redirectResult}
            goBack={goBack}
            navigateToHomeScreen={() => navigateToHomeScreen()}
            navigateAfterOrderProcessing={navigateAfterOrderProcessing}
            onIdentificationInfoRowTap={() =>
              navigation.navigate('IdentificationInformationScreen')
            }
            onDeliveryAddressRowTap={() => navigation.navigate('CheckoutDeliveryAddressScreen')}
            onScheduleDeliveryPress={() => navigation.navigate('CheckoutScheduleDeliveryScreen')}
            navigateToCustomTipInputScreen={() => navigation.navigate('CustomTipInputScreen')}
            navigateToCheckoutConfirmation={() => navigation.navigate('CheckoutConfirmationScreen')}
            navigateToCheckoutAgeConfirmation={() =>
              navigation.navigate('CheckoutAgeConfirmationDialog')
            }
            navigateToMaxDiscountCapScreen={(params) =>
              navigation.navigate('MaxDiscountCapScreen', params)
            }
          />
        </View>
      </Screen>
    </NativeCheckoutScreenNavigationProvider>
  );
}
