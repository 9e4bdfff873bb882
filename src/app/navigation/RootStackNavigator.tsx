import type {
  NativeStackNavigationOptions,
  NativeStackScreenProps,
} from '@react-navigation/native-stack';
import { type ComponentType, useState } from 'react';
import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { RootStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import {
  createInitialParamsFromScreenOptions,
  defaultScreenOptions,
  modalOptions,
  transparentModalOptions,
} from '@/navigation/screenOptions';
import { PlaygroundScreen } from '@/screens/account/PlaygroundScreen';
import { PowerUserScreen } from '@/screens/account/PowerUserScreen';
import { getState } from '@/state/access';
import { selectHubId } from '@/state/hubSelectors';
import { Colors } from '@/ui/theme/colors';
import { Typography } from '@/ui/theme/typography';
import { AuthScreenNavigator } from './AuthScreenNavigator';
import { BottomTabNavigator } from './BottomTabNavigator';
import { IntroPlaceholder } from './IntroPlaceholder';
import { PlaceholderScreen } from './PlaceholderScreen';

const Stack = createStackNavigator();

type Name = keyof RootStackParamList;
type ScreenOf<Route extends Name> = ComponentType<
  NativeStackScreenProps<RootStackParamList, Route>
>;

interface RouteEntry {
  name: string;
  component: ComponentType;
  options?: NativeStackNavigationOptions;
  initialParams?: object;
  listeners?: typeof screenListeners;
}

const page = <Route extends Name>(
  name: Route,
  component: ScreenOf<Route>,
  options?: NativeStackNavigationOptions,
): RouteEntry => ({ name, component: component as ComponentType, options });

const sheet = <Route extends Name>(name: Route, component: ScreenOf<Route>): RouteEntry => ({
  ...page(name, component, modalOptions),
  initialParams: createInitialParamsFromScreenOptions(modalOptions),
});

const swipedSheet = <Route extends Name>(name: Route, component: ScreenOf<Route>): RouteEntry => ({
  ...sheet(name, component),
  options: { ...modalOptions, gestureEnabled: true },
});

/** What opens over these leaves the dimming to them, on an iPhone too. */
const innerSheet = <Route extends Name>(name: Route, component: ScreenOf<Route>): RouteEntry => ({
  ...sheet(name, component),
  initialParams: createInitialParamsFromScreenOptions(transparentModalOptions),
});

/** Counts as the previous screen when the customer has left it. */
const remembered = (route: RouteEntry): RouteEntry => ({ ...route, listeners: screenListeners });

const routes: RouteEntry[] = [
  page('IntroScreen', IntroPlaceholder),
  page('MapScreen', PlaceholderScreen),
  page('PlaygroundScreen', PlaygroundScreen, {
    headerShown: true,
    headerShadowVisible: false,
    headerTintColor: Colors.accentPrimary600,
    headerTitleStyle: Typography.h1,
    title: 'Playground',
  }),
  page('OrderScreen', PlaceholderScreen, { gestureEnabled: false }),
  page('PointsExplanationScreen', PlaceholderScreen, modalOptions),
  page('OrderPushNotificationReminderScreen', PlaceholderScreen, modalOptions),
  swipedSheet('CheckoutPaymentFailedScreen', PlaceholderScreen),
  swipedSheet('OrderPaymentFailedScreen', PlaceholderScreen),
  swipedSheet('ClickToPayScreen', PlaceholderScreen),
  page('ClickToPaySignUpScreen', PlaceholderScreen),
  page('BottomTabNavigator', BottomTabNavigator),
  sheet('WidgetScreen', PlaceholderScreen),
  swipedSheet('PowerUserScreen', PowerUserScreen),
  sheet('ProgressiveProfilingScreen', PlaceholderScreen),
  swipedSheet('ProgressiveProfilingInfoScreen', PlaceholderScreen),
  sheet('ProductDetailsStack', PlaceholderScreen),
  sheet('AllOrdersBottomSheetScreen', PlaceholderScreen),
  sheet('TovuV1NotificationModal', PlaceholderScreen),
  sheet('TovuPlusSelectionModal', PlaceholderScreen),
  sheet('TovuPlusCoreSelectedAnimationScreen', PlaceholderScreen),
  sheet('PushNotificationRequestModal', PlaceholderScreen),
  page('RequestNumberScreen', PlaceholderScreen),
  page('AuthStack', AuthScreenNavigator),
  page('VerificationCodeScreen', PlaceholderScreen),
  page('CreateUserScreen', PlaceholderScreen),
  sheet('PrivacyPolicyScreen', PlaceholderScreen),
  sheet('TermsOfUseScreen', PlaceholderScreen),
  sheet('OpenHoursScreen', PlaceholderScreen),
  page('AddressScreen', PlaceholderScreen),
  page('SaveAddressScreen', PlaceholderScreen),
  innerSheet('MaxDiscountCapScreen', PlaceholderScreen),
  innerSheet('CartRecommendedProductsScreen', PlaceholderScreen),
  innerSheet('ChangeLanguageScreen', PlaceholderScreen),
  swipedSheet('UserPointsScreen', PlaceholderScreen),
  swipedSheet('LoginModalScreen', PlaceholderScreen),
  swipedSheet('AllCountriesListScreen', PlaceholderScreen),
  swipedSheet('ReferralCodeScreen', PlaceholderScreen),
  swipedSheet('ProductRequestScreen', PlaceholderScreen),
  sheet('OrderRatingStackNavigator', PlaceholderScreen),
  swipedSheet('CategoryListScreen', PlaceholderScreen),
  page('CartScreen', PlaceholderScreen),
  sheet('CartImportOtpValidationScreen', PlaceholderScreen),
];

const checkoutRoutes: RouteEntry[] = [
  remembered(page('NativeCheckoutScreen', PlaceholderScreen)),
  remembered(sheet('PaymentMethodsScreen', PlaceholderScreen)),
  remembered(sheet('IdentificationInformationScreen', PlaceholderScreen)),
  remembered(sheet('CheckoutDeliveryAddressScreen', PlaceholderScreen)),
  remembered(sheet('CheckoutConfirmationScreen', PlaceholderScreen)),
  remembered(sheet('AddCardScreen', PlaceholderScreen)),
  sheet('CustomTipInputScreen', PlaceholderScreen),
  sheet('CheckoutScheduleDeliveryScreen', PlaceholderScreen),
  sheet('CheckoutAgeConfirmationDialog', PlaceholderScreen),
];

const routeEntrypointMapper = (route: RouteEntry) => <Stack.Screen key={route.name} {...route} />;

/** Every page, sheet and dialog of the app; the tabs are one of them. */
export function RootStackNavigator() {
  // Read once: where a hub chosen later leads is up to the address screens.
  const [initialRouteName] = useState(() =>
    selectHubId(getState()) ? 'BottomTabNavigator' : 'IntroScreen',
  );
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={defaultScreenOptions}>
      {routes.map(routeEntrypointMapper)}
      <Stack.Group screenOptions={{ animation: 'slide_from_right' }}>
        {checkoutRoutes.map(routeEntrypointMapper)}
      </Stack.Group>
    </Stack.Navigator>
  );
}
