import type { NavigatorScreenParams } from '@react-navigation/native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import type {
  CardProduct,
  InventoryProduct,
  LocationAttributes,
} from '@/api/parsers/products/productRecords';
import type { HubData } from '@/api/services/hub';
import type { RootRouteName } from '@/app/navigation/RootStackNavigator';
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

export interface WidgetScreenParams {
  /** The campaign. */
  id?: string;
  /** The widget type; the campaign's own when absent. */
  containerType?: string;
  /** For the type "EDITORIAL", the row whose campaigns are listed. */
  editorialId?: string;
  campaignTrackerArgs?: CampaignTrackerArgs;
}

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

/** The routes that take params; the others stand in the route tables alone. */
type RoutesWithParams = {
  IntroScreen: CarriesLink | undefined;
  MapScreen: MapParams | undefined;
  AddressScreen: AddressParams | undefined;
  SaveAddressScreen: SaveAddressParams | undefined;
  TovuPlusSelectionModal: { source?: string } | undefined;
  TovuPlusCoreSelectedAnimationScreen: { isTovuPlusModeSelected: boolean };
  ProgressiveProfilingInfoScreen: { survey?: UserSurvey } | undefined;
  OpenHoursScreen: { path?: string } | undefined;
  PlaygroundSheetScreen: { sample: 'List' | 'Grid' | 'Tabs' };
  BottomTabNavigator: NavigatorScreenParams<BottomTabParamList> | undefined;
  WidgetScreen: WidgetScreenParams;
  CategoryListScreen: { currentCategoryId?: string } | undefined;
  ProductDetailsStack: NavigatorScreenParams<ProductDetailsParamList>;
  CartScreen: CartScreenParams | undefined;
  MaxDiscountCapScreen: MaxDiscountCapScreenParams;
  CartRecommendedProductsScreen: CartRecommendedProductsScreenParams;
  /** The result of a 3-D Secure check completes a payment: it must reach no log. */
  NativeCheckoutScreen: (CarriesLink & { redirectResult?: string }) | undefined;
  PaymentMethodsScreen: { fromScreen?: string } | undefined;
  AddCardScreen: { isVoucherCard?: boolean } | undefined;
  CheckoutPaymentFailedScreen: { message?: string; isEarlierOrder?: boolean } | undefined;
  /**
   * `isPlus` tells which cart the order's products are back in, `isUnpaid` that the customer has let a
   * PIX code expire.
   */
  OrderPaymentFailedScreen: { isPlus?: boolean; isUnpaid?: boolean } | undefined;
  ClickToPayScreen: {
    orderId?: string;
    adyenSession?: { sessionId: string; sessionData: string };
  };
  ClickToPaySignUpScreen: { brand: string };
  OrderScreen: { orderId: string; isPending?: boolean; fromScreen?: string };
  OrderRatingStackNavigator:
    | (Partial<NavigatorScreenParams<OrderRatingParamList>> & { returnRatingTo?: string })
    | undefined;
  AuthStack: NavigatorScreenParams<AuthStackParamList> | undefined;
  LoginModalScreen: LeadsToSignIn | undefined;
} & Pick<AuthStackParamList, 'RequestNumberScreen' | 'VerificationCodeScreen' | 'CreateUserScreen'>;

export type RootStackParamList = RoutesWithParams & {
  [Name in Exclude<RootRouteName, keyof RoutesWithParams>]: undefined;
};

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
