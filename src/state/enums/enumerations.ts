import { namesAsValues } from '@/lib/namesAsValues';

type ValueOf<T> = T[keyof T];

/** How the app sees an order, reduced from its statuses on the server. */
export const OrderState = {
  Pending: 'Pending',
  Paid: 'Paid',
  Placed: 'Placed',
  Fulfilled: 'Fulfilled',
  Cancelled: 'Cancelled',
  InDelivery: 'In Delivery',
  Arrived: 'Arrived',
  Delivered: 'Delivered',
  OrderCancelled: 'Order Cancelled',
  DeliveryCancelled: 'Delivery Cancelled',
  PaymentPending: 'Payment Pending',
  PaymentFailed: 'Payment Failed',
  POSProcessing: 'POS Processing',
  POSPlaced: 'POS Placed',
  POSInDelivery: 'POS In Delivery',
  PreparingOrder: 'Preparing Order',
} as const;
export type OrderState = ValueOf<typeof OrderState>;

/** The containers of editorial schedules; numbered variants begin with their base name. */
export const WidgetTypes = namesAsValues(
  'X_LARGE_EGG_BANNER',
  'DEEPLINK',
  'SINGLE_PRODUCT_SWIMLANE',
  'SINGLE_PRODUCT_SWIMLANE_1',
  'SINGLE_PRODUCT_SWIMLANE_2',
  'SINGLE_PRODUCT_SWIMLANE_3',
  'LARGE_BANNER',
  'LARGE_BANNER_1',
  'LARGE_BANNER_2',
  'SMALL_BANNER',
  'SMART_BASKETS',
  'COLLECTION',
  'SURVEYS_WIDGET',
  'RECIPES',
  'BUY_AGAIN',
  'MENU_WIDGET',
  'CATEGORIES',
  'RECOMMENDED_PRODUCTS',
  'CART_RECOMMENDED_PRODUCTS',
  'SIMILAR_PRODUCTS',
  'VOND_ERROR_BANNER',
  'EDITORIAL',
);
export type WidgetTypes = ValueOf<typeof WidgetTypes>;

/** The typed fields of a campaign in an editorial schedule. */
export const CampaignFieldTypes = namesAsValues(
  'BRAND',
  'BRAND_OWNER',
  'HEADER',
  'SUBTITLE',
  'DISCLAIMER',
  'BADGE',
  'SHOW_SUB_CATEGORIES',
  'HIDE_OOS',
  'PRODUCTS',
  'COLOR',
  'HIDE_CAMPAIGN',
  'RERANK_CAMPAIGN',
  'AD_TAG',
  'TOTAL_TIME',
  'SERVINGS',
  'HOW_TO_MAKE',
  'LOGO',
  'DEEPLINK_URL',
  'HIDE_TITLE',
  'SHOW_TITLE',
  'ENABLE_TOPSORT',
  'TITLE_COLOR',
  'MEDIA',
  'HIDE_UNBUNDLED_PRODUCTS',
  'MINIMUM_ORDER_VALUE',
  'SAVINGS',
  'PROMO_CODE',
  'ESSENTIAL_PRODUCT',
  'ENABLE_VOND_REC_SORT',
);
export type CampaignFieldTypes = ValueOf<typeof CampaignFieldTypes>;

export const MediaTypes = namesAsValues('IMAGE', 'VIDEO');
export type MediaTypes = ValueOf<typeof MediaTypes>;

export const DeliveryModes = namesAsValues('INSTANT', 'INSTANT_OR_SCHEDULED', 'SCHEDULED_ONLY');
export type DeliveryModes = ValueOf<typeof DeliveryModes>;

/** How one order is delivered; what a hub offers is in `DeliveryModes`. */
export const CurrentDeliveryModes = namesAsValues('INSTANT', 'SCHEDULED');
export type CurrentDeliveryModes = ValueOf<typeof CurrentDeliveryModes>;

/** The operations of a checkout that may be in flight. */
export const CheckoutStatuses = namesAsValues(
  'UPDATING_PROMO_CODE',
  'UPDATING_POINTS',
  'UPDATING_FREE_DELIVERY_TOKEN',
  'UPDATING_REFUND_POINTS_USED',
  'UPDATING_IDENTIFICATION_INFORMATION',
  'UPDATING_DELIVERY_NOTES',
  'UPDATING_TIP',
  'ADDING_CARD',
  'DELETING_CARD',
  'UPDATING_DELIVERY_TYPE',
  'LOADING_DELIVERY_SLOTS',
  'PROCESSING_ORDER',
  'VALIDATING_CHECKOUT',
  'VALIDATING_ORDER',
  'PROCESSING_3DS_RESULT',
  'SAVED_CARDS_LOADING',
  'UPDATING_USER',
  'POLLING_PAYMENT_STATUS',
  'PAYING_FOR_ORDER',
  'REFRESHING_ORDER',
  'UPDATING_BIRTH_DATE',
);
export type CheckoutStatuses = ValueOf<typeof CheckoutStatuses>;

/** What keeps an order from being completed. */
export const CheckoutValidationErrors = namesAsValues(
  'AGE_CONSENT_REQUIRED',
  'MISSING_PAYMENT_METHOD',
  'INVENTORY_UPDATED',
  'INVALID_COUPON',
  'INVENTORY_NOT_AVAILABLE',
  'SLOT_UNAVAILABLE',
  'MISSING_TAX_DETAILS',
  'VALID_CVV_MISSING',
  'MISSING_DELIVERY_TIME_SLOT',
);
export type CheckoutValidationErrors = ValueOf<typeof CheckoutValidationErrors>;

export const PaymentMethodType = {
  PAY_WITH_CARDS: 'PAY_WITH_CARDS',
  CARD: 'card',
  APPLE_PAY: 'applepay',
  GOOGLE_PAY: 'googlepay',
  PSE: 'PSE',
  PAY_WITH_CARD_AT_DOOR: 'PAY_WITH_CARD_AT_DOOR',
  PIX: 'PIX',
  CLICK_TO_PAY: 'CTP',
} as const;
export type PaymentMethodType = ValueOf<typeof PaymentMethodType>;

/** Looked for inside the message of a failed order creation. */
export const AddOrderErrors = {
  NO_PRODUCT_AVAILABLE: 'ORDER_WITHOUT_PRODUCTS',
  NO_HUB_FOUND: "Can't find hub by coordinates",
} as const;
export type AddOrderErrors = ValueOf<typeof AddOrderErrors>;

export const OrderRatingStatus = namesAsValues('Dismissed', 'Rated', 'Unrated');
export type OrderRatingStatus = ValueOf<typeof OrderRatingStatus>;

export const AccountStatuses = namesAsValues('ACTIVE', 'DELETION_REQUESTED', 'DISABLED');
export type AccountStatuses = ValueOf<typeof AccountStatuses>;

export const AuthState = {
  Authenticated: 'AUTHENTICATED',
  CompleteProfile: 'COMPLETE_PROFILE',
  NewUser: 'NEW_USER',
} as const;
export type AuthState = ValueOf<typeof AuthState>;

/** The waiting status is 0, so compare with it instead of testing for truthiness. */
export const ClickToPayFlowStatus = { WAITING_PAYMENT_CONFIRMATION: 0 } as const;
export type ClickToPayFlowStatus = ValueOf<typeof ClickToPayFlowStatus>;
