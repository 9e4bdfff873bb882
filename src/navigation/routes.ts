import type { NavigatorScreenParams } from '@react-navigation/native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import type {
  CardProduct,
  InventoryProduct,
  LocationAttributes,
} from '@/api/parsers/products/productRecords';
import type { HubData } from '@/api/services/hub';
import type { UserSurvey } from '@/catalog/editorials/userSurvey';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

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
  /** The map opens because the hub lookup for a picked suggestion failed. */
  hasLookupFailed?: boolean;
}

interface SaveAddressParams extends MapParams {
  googleAddress?: DeliveryAddress;
  fetchedHubData?: HubData;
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

export interface CategoryScreenParams {
  categoryId: string;
  redirectedFrom?: string;
}

export interface SearchScreenParams {
  backButtonIsVisible?: boolean;
  showProductRequestToastConfirmation?: boolean;
}

export type ExploreStackParamList = {
  ExploreTabScreen: undefined;
  CategoryScreen: CategoryScreenParams;
};

export type OrdersStackParamList = Pick<HomeStackParamList, 'AllOrdersScreen' | 'PastOrderScreen'>;

export type UserStackParamList = {
  UserScreen: undefined;
  AccountSettingsScreen: undefined;
};

/**
 * Opens a screen of a tab's stack. Any but the first needs `initial: false`: a tab that was never
 * opened would otherwise start with that screen, with nothing to go back to.
 */
type TabStackParams<List, First extends keyof List> =
  | { screen: First; params?: List[First] }
  | {
      [Name in keyof List]: { screen: Name; initial: false } & (undefined extends List[Name]
        ? { params?: List[Name] }
        : { params: List[Name] });
    }[keyof List]
  | undefined;

export type BottomTabParamList = {
  HomeStack: TabStackParams<HomeStackParamList, HomeRouteName>;
  Explore: TabStackParams<ExploreStackParamList, 'ExploreTabScreen'>;
  SearchScreen: SearchScreenParams | undefined;
  OrdersStack: TabStackParams<OrdersStackParamList, 'AllOrdersScreen'>;
  User: TabStackParams<UserStackParamList, 'UserScreen'>;
};

export type AuthStackParamList = {
  LoginScreen: LeadsToSignIn | undefined;
  RequestNumberScreen: RequestNumberParams | undefined;
  VerificationCodeScreen: VerificationCodeParams;
  CreateUserScreen: LeadsToSignIn | undefined;
};

export type ProductDetailsParamList = {
  ProductDetailsScreen: {
    product: CardProduct;
    location?: LocationAttributes;
    campaignTrackerArgs?: CampaignTrackerArgs;
    /** Set by the navigator; see `createInitialParamsFromScreenOptions`. */
    presentation?: string;
  };
};

export type OrderRatingParamList = {
  OrderRatingScreen: undefined;
  OrderRatingThanksScreen: undefined;
  ProductFeedbackScreen: { parentIssueKey: string };
};

type ProductRoutes = {
  ProductDetailsStack: NavigatorScreenParams<ProductDetailsParamList>;
  ProductRequestScreen: undefined;
};

type AuthRoutes = {
  AuthStack: NavigatorScreenParams<AuthStackParamList> | undefined;
  LoginModalScreen: LeadsToSignIn | undefined;
  AllCountriesListScreen: undefined;
} & Pick<AuthStackParamList, 'RequestNumberScreen' | 'VerificationCodeScreen' | 'CreateUserScreen'>;

type AddressRoutes = {
  IntroScreen: CarriesLink | undefined;
  MapScreen: MapParams | undefined;
  AddressScreen: AddressParams | undefined;
  SaveAddressScreen: SaveAddressParams | undefined;
  TovuV1NotificationModal: undefined;
  TovuPlusSelectionModal: { source?: string } | undefined;
  TovuPlusCoreSelectedAnimationScreen: { isTovuPlusModeSelected: boolean };
};

type AccountRoutes = {
  UserPointsScreen: undefined;
  PointsExplanationScreen: undefined;
  ReferralCodeScreen: undefined;
  ProgressiveProfilingScreen: undefined;
  ProgressiveProfilingInfoScreen: { survey?: UserSurvey } | undefined;
  PrivacyPolicyScreen: undefined;
  TermsOfUseScreen: undefined;
  OpenHoursScreen: { path?: string } | undefined;
  ChangeLanguageScreen: undefined;
  PowerUserScreen: undefined;
  PlaygroundScreen: undefined;
  PlaygroundSheetScreen: { sample: 'List' | 'Grid' | 'Tabs' };
};

export interface WidgetScreenParams {
  /** The campaign. */
  id?: string;
  /** The widget type; the campaign's own when absent. */
  containerType?: string;
  /** For the type "EDITORIAL", the row whose campaigns are listed. */
  editorialId?: string;
  campaignTrackerArgs?: CampaignTrackerArgs;
}

type ShopRoutes = {
  BottomTabNavigator: NavigatorScreenParams<BottomTabParamList> | undefined;
  WidgetScreen: WidgetScreenParams;
  CategoryListScreen: { currentCategoryId?: string } | undefined;
};

type PushRoutes = {
  PushNotificationRequestModal: undefined;
  OrderPushNotificationReminderScreen: undefined;
};

export interface CartScreenParams extends CarriesLink {
  redirectedFrom?: string;
  campaignTrackerArgs?: CampaignTrackerArgs;
  /** "createOrder" resumes the order request that a sign-in interrupted. */
  redirectActionType?: string;
}

export interface MaxDiscountCapScreenParams {
  /** A fraction: 0.3 is 30 %. */
  maxDiscountCap?: number;
  internalDiscountAmount?: number;
  totalGrossDiscountAmount?: number;
  originalCartPrice?: number;
  cartSubtotal?: number;
  voucherDiscountAmount?: number;
}

export interface CartRecommendedProductsScreenParams {
  recommendedProducts?: InventoryProduct[];
  redirectedFrom?: string;
  campaignTrackerArgs?: CampaignTrackerArgs;
  recommendationsAlgorithmModel?: string;
}

type CartRoutes = {
  CartScreen: CartScreenParams | undefined;
  MaxDiscountCapScreen: MaxDiscountCapScreenParams;
  CartRecommendedProductsScreen: CartRecommendedProductsScreenParams;
  CartImportOtpValidationScreen: undefined;
};

type PaymentRoutes = {
  CheckoutPaymentFailedScreen: { message?: string } | undefined;
  OrderPaymentFailedScreen: undefined;
  ClickToPayScreen: {
    orderId?: string;
    adyenSession?: { sessionId: string; sessionData: string };
  };
  ClickToPaySignUpScreen: { brand: string };
};

type OrderRoutes = {
  OrderScreen: { orderId: string; isPending?: boolean; fromScreen?: string };
  AllOrdersBottomSheetScreen: undefined;
  OrderRatingStackNavigator:
    | (Partial<NavigatorScreenParams<OrderRatingParamList>> & { returnRatingTo?: string })
    | undefined;
};

type CheckoutRoutes = {
  /** The result of a 3-D Secure check completes a payment: it must reach no log. */
  NativeCheckoutScreen: (CarriesLink & { redirectResult?: string }) | undefined;
  PaymentMethodsScreen: { fromScreen?: string } | undefined;
  IdentificationInformationScreen: undefined;
  CheckoutDeliveryAddressScreen: undefined;
  CheckoutConfirmationScreen: undefined;
  AddCardScreen: { isVoucherCard?: boolean } | undefined;
  CustomTipInputScreen: undefined;
  CheckoutScheduleDeliveryScreen: undefined;
  CheckoutAgeConfirmationDialog: undefined;
};

export type RootStackParamList = ProductRoutes &
  AuthRoutes &
  AddressRoutes &
  AccountRoutes &
  ShopRoutes &
  PushRoutes &
  CartRoutes &
  PaymentRoutes &
  OrderRoutes &
  CheckoutRoutes;

/** Every route of the app by its name. */
export type AppParamList = RootStackParamList &
  BottomTabParamList &
  HomeStackParamList &
  ExploreStackParamList &
  UserStackParamList;

declare global {
  namespace ReactNavigation {
    /**
     * Only root routes can be opened by name from anywhere. A tab's stack does not exist on Android
     * until the tab was opened, so its routes are opened through "BottomTabNavigator".
     */
    interface RootParamList extends RootStackParamList {}
  }
}
