import type { NavigatorScreenParams } from '@react-navigation/native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import type { HistoricalOrder } from '@/api/parsers/orderHistory';
import type { InventoryProduct, LocationAttributes } from '@/api/parsers/productRecords';
import type { DeliveryAddress } from '@/state/hubTypes';

/** A link of the app that the screen opens later, once it can be followed. */
interface CarriesLink {
  initialUrl?: string;
}

/** The route that a completed sign-in leads to; home when there is none. */
interface LeadsToSignIn {
  redirectAfterAuth?: string;
}

interface AddressParams extends CarriesLink {
  isAddressDeleted?: boolean;
  isBackButtonDisabled?: boolean;
}

interface MapParams extends AddressParams {
  backButton?: boolean;
  location?: { latitude: number; longitude: number };
  address?: DeliveryAddress;
  autoCompletePlaceId?: string;
  focusOnMyLocation?: boolean;
}

interface SaveAddressParams extends MapParams {
  googleAddress?: DeliveryAddress;
  fetchedHubData?: unknown;
  paramAddressObject?: DeliveryAddress;
}

interface RequestNumberParams extends LeadsToSignIn {
  isMobileVerification?: boolean;
  sourceScreen?: string;
}

interface VerificationCodeParams extends RequestNumberParams {
  number: string;
  verificationId?: string;
}

interface HomeParams extends CarriesLink {
  isAfterSignIn?: boolean;
  popUpMobileVerifiedInfo?: boolean;
}

export type HomeStackParamList = {
  HomeScreen: HomeParams | undefined;
  'New User Home Screen': HomeParams | undefined;
  PastOrderScreen: { historicalOrder: HistoricalOrder; fromScreen?: string };
  AllOrdersScreen: undefined;
};

export type HomeRouteName = 'HomeScreen' | 'New User Home Screen';

export type ExploreStackParamList = {
  ExploreTabScreen: undefined;
  CategoryScreen: { categoryId: string; redirectedFrom?: string };
};

export type OrdersStackParamList = Pick<HomeStackParamList, 'AllOrdersScreen' | 'PastOrderScreen'>;

export type UserStackParamList = {
  UserScreen: undefined;
  AccountSettingsScreen: undefined;
};

export type BottomTabParamList = {
  HomeStack: NavigatorScreenParams<HomeStackParamList> | undefined;
  Explore: NavigatorScreenParams<ExploreStackParamList> | undefined;
  SearchScreen: { backButtonIsVisible?: boolean } | undefined;
  OrdersStack: NavigatorScreenParams<OrdersStackParamList> | undefined;
  User: NavigatorScreenParams<UserStackParamList> | undefined;
};

export type AuthStackParamList = {
  LoginScreen: LeadsToSignIn | undefined;
  RequestNumberScreen: RequestNumberParams | undefined;
  VerificationCodeScreen: VerificationCodeParams;
  CreateUserScreen: LeadsToSignIn | undefined;
};

export type ProductDetailsParamList = {
  ProductDetailsScreen: {
    product: InventoryProduct;
    location?: LocationAttributes;
    campaignTrackerArgs?: CampaignTrackerArgs;
  };
};

export type OrderRatingParamList = {
  OrderRatingScreen: undefined;
  OrderRatingThanksScreen: undefined;
  ProductFeedbackScreen: { parentIssueKey: string };
};

export type RootStackParamList = {
  IntroScreen: CarriesLink | undefined;
  MapScreen: MapParams | undefined;
  PlaygroundScreen: undefined;
  OrderScreen: { orderId: string; isPending?: boolean; fromScreen?: string };
  PointsExplanationScreen: undefined;
  OrderPushNotificationReminderScreen: undefined;
  CheckoutPaymentFailedScreen: { message?: string } | undefined;
  OrderPaymentFailedScreen: undefined;
  ClickToPayScreen: {
    orderId?: string;
    adyenSession?: { sessionId: string; sessionData: string };
  };
  ClickToPaySignUpScreen: { brand: string };
  BottomTabNavigator: NavigatorScreenParams<BottomTabParamList> | undefined;
  WidgetScreen: {
    id?: string;
    editorialId?: string;
    containerType?: string;
    campaignTrackerArgs?: CampaignTrackerArgs;
  };
  PowerUserScreen: undefined;
  ProgressiveProfilingScreen: undefined;
  ProgressiveProfilingInfoScreen: { survey: unknown };
  ProductDetailsStack: NavigatorScreenParams<ProductDetailsParamList>;
  AllOrdersBottomSheetScreen: undefined;
  TovuV1NotificationModal: undefined;
  TovuPlusSelectionModal: { source?: string } | undefined;
  TovuPlusCoreSelectedAnimationScreen: { isTovuPlusModeSelected: boolean };
  PushNotificationRequestModal: undefined;
  AuthStack: NavigatorScreenParams<AuthStackParamList> | undefined;
  PrivacyPolicyScreen: undefined;
  TermsOfUseScreen: undefined;
  OpenHoursScreen: { path?: string } | undefined;
  AddressScreen: AddressParams | undefined;
  SaveAddressScreen: SaveAddressParams | undefined;
  MaxDiscountCapScreen: {
    maxDiscountCap?: number;
    internalDiscountAmount?: number;
    totalGrossDiscountAmount?: number;
    originalCartPrice?: number;
    cartSubtotal?: number;
    voucherDiscountAmount?: number;
  };
  CartRecommendedProductsScreen: {
    recommendedProducts: InventoryProduct[];
    redirectedFrom?: string;
    campaignTrackerArgs?: CampaignTrackerArgs;
    recommendationsAlgorithmModel?: unknown;
  };
  ChangeLanguageScreen: undefined;
  UserPointsScreen: undefined;
  LoginModalScreen: LeadsToSignIn | undefined;
  AllCountriesListScreen: undefined;
  ReferralCodeScreen: undefined;
  ProductRequestScreen: undefined;
  OrderRatingStackNavigator:
    | (NavigatorScreenParams<OrderRatingParamList> & { returnRatingTo?: string })
    | undefined;
  CategoryListScreen: { currentCategoryId?: string } | undefined;
  CartScreen:
    | (CarriesLink & {
        redirectedFrom?: string;
        campaignTrackerArgs?: CampaignTrackerArgs;
        redirectActionType?: string;
      })
    | undefined;
  CartImportOtpValidationScreen: undefined;
  /** The result of a 3-D Secure check completes a payment: it must reach no log. */
  NativeCheckoutScreen: { redirectResult?: string } | undefined;
  PaymentMethodsScreen: { fromScreen?: string } | undefined;
  IdentificationInformationScreen: undefined;
  CheckoutDeliveryAddressScreen: undefined;
  CheckoutConfirmationScreen: undefined;
  AddCardScreen: { isVoucherCard?: boolean } | undefined;
  CustomTipInputScreen: undefined;
  CheckoutScheduleDeliveryScreen: undefined;
  CheckoutAgeConfirmationDialog: undefined;
} & Pick<AuthStackParamList, 'RequestNumberScreen' | 'VerificationCodeScreen' | 'CreateUserScreen'>;

/**
 * Every route by its name. A navigation from any screen finds the navigator that holds the route,
 * once that navigator has been opened.
 */
export type AppParamList = RootStackParamList &
  BottomTabParamList &
  HomeStackParamList &
  ExploreStackParamList &
  UserStackParamList;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AppParamList {}
  }
}
