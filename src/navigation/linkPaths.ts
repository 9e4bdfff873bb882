import { getStateFromPath } from '@react-navigation/native';
import type { HomeRouteName } from './routes';

/** The routes that links open, by path. */
export const getLinkingConfigScreens = (homeRouteName: HomeRouteName = 'HomeScreen') => ({
  IntroScreen: 'intro',
  AuthStack: 'login',
  WidgetScreen: 'widgets/:id',
  CartScreen: 'cart',
  CartImportOtpValidationScreen: 'cart-otp',
  PrivacyPolicyScreen: 'privacy',
  TermsOfUseScreen: 'terms',
  OpenHoursScreen: 'open-hours',
  ReferralCodeScreen: 'referral-code',
  TovuPlusSelectionModal: 'assortment-selection',
  BottomTabNavigator: {
    path: '',
    screens: {
      OrdersStack: 'orders',
      SearchScreen: 'search',
      HomeStack: { screens: { [homeRouteName]: 'home' } },
      User: 'profile',
      Explore: {
        path: 'categories',
        initialRouteName: 'ExploreTabScreen' as const,
        screens: { CategoryScreen: ':categoryId' },
      },
    },
  },
  NativeCheckoutScreen: 'checkout',
});

export const getLinkingConfig = (homeRouteName?: HomeRouteName) => ({
  // Placed beneath every screen that a link opens.
  initialRouteName: 'BottomTabNavigator' as const,
  screens: getLinkingConfigScreens(homeRouteName),
});

/** The screens that a path leads to; none for one that is unknown or malformed. */
export const parsePath: typeof getStateFromPath = (path, config) => {
  try {
    return getStateFromPath(path, config);
  } catch {
    return undefined;
  }
};
