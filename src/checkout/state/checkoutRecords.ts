import type { EventAttributes, TrackedLocation } from '@/analytics/analyticsOperations';
import type {
  GetPaymentMethodsQuery,
  GetSlotsQuery,
  HubDataByCoordinatesFromHubConfigQuery,
  OrderFieldsFragment,
  OrderResponseFieldsFragment,
} from '@/api/operations.generated';
import type { Cart } from '@/cart/cartRecords';
import { type ValueOf, namesAsValues } from '@/lib/namesAsValues';
import type { DeliveryType, HubState, IdType } from '@/state/schemaEnums.generated';
import type { IconName } from '@/ui';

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
  'PAYMENT_PENDING',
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

export type OrderFields = OrderFieldsFragment;
export type OrderResponse = OrderResponseFieldsFragment;
export type HubRecord = NonNullable<HubDataByCoordinatesFromHubConfigQuery['hubByCoordinates']>;
export type PaymentConfiguration = Partial<NonNullable<HubRecord['paymentConfiguration']>>;
export type DeliverySlot = NonNullable<GetSlotsQuery['slots']>[number];

type PaymentMethods = NonNullable<GetPaymentMethodsQuery['paymentMethodsForCountryV2']>;
type ServerPaymentMethod = NonNullable<PaymentMethods['paymentMethods']>[number];
/** A card that was just added comes without `requestSecurityCode`. */
export type SavedCard = Partial<NonNullable<PaymentMethods['storedPaymentMethods']>[number]>;

/** The argument of an async action whose `status` stands in `checkoutStatus` while it runs. */
export type Tracked<Args = unknown> = Args & { status: CheckoutStatuses };

/** One way to pay. The fields from `id` on belong to saved cards only. */
export interface CheckoutPaymentMethod {
  type: PaymentMethodType;
  /** In English; `formatMethodLabel` translates it. */
  label: string;
  trackingLabel: string;
  icon?: IconName;
  isUsable: boolean;
  /** With its currency: what an order must be worth to be paid this way. */
  minimumAmount?: string;
  id?: string;
  /** "*" and the last four digits. */
  secondaryLabel?: string;
  nickname?: string;
  needSecurityCode?: boolean;
}

/** How the customer pays, as it was when they confirmed the order. Later choices must not change it. */
export interface ConfirmedPayment {
  method?: CheckoutPaymentMethod;
  securityCode?: string;
}

/** Where the checkout screen goes once an order is processed. */
export type OrderProcessingResult =
  | {
      nextScreen: 'OrderScreen';
      paramsToBePassed: { orderId: string; fromScreen: 'Checkout' };
      redirectUrl3DS?: undefined;
    }
  | {
      nextScreen: 'CheckoutPaymentFailedScreen';
      paramsToBePassed?: { message: string };
      redirectUrl3DS?: undefined;
    }
  | { nextScreen?: undefined; paramsToBePassed?: undefined; redirectUrl3DS?: string };

/** What the order-completed events report. */
export interface CompletedOrder {
  attributes: EventAttributes & { orderId: string };
  skus: string[];
  locations: TrackedLocation[];
  isFirstOrder: boolean;
}

/** The units that an order was created from, and the assortment whose cart they were in. */
export interface OrderedCart {
  cart: Cart;
  isPlus: boolean;
}

export interface ChosenSlot {
  slotId: string;
  slotStart?: string;
  slotEnd?: string;
}

export interface DeliveryNotes {
  aptNumber: string;
  riderNotes: string;
}

/**
 * What the customer has chosen in the checkout. A control that they have not used has no entry. Notes are as
 * typed, whether they are saved on the order or not.
 */
export interface Choices extends Partial<DeliveryNotes> {
  delivery?: typeof DeliveryType.Instant | ChosenSlot;
  tip?: { tipAmount?: string; tipPercentage?: string };
  usesPoints?: boolean;
  usesWallet?: boolean;
  usesFreeDelivery?: boolean;
  document?: { documentType: IdType; documentNumber: string };
}
/** The choices that a new order gets at once. The notes are saved only when the customer confirms it. */
export type ChoiceName = Exclude<keyof Choices, keyof DeliveryNotes>;

/** A cart on its way to being paid. Each visit to the checkout creates another order for it. */
export interface Purchase {
  /** The customer, and the currency of what they have chosen. */
  owner: string;
  /** The address for which the notes were typed, with the flat number and instructions that it has itself. */
  door?: string;
  /** The hub whose delivery slots the customer chose from. */
  hubId?: string;
  isPlus: boolean;
  /** When the customer last chose something, in milliseconds. */
  chosenAt?: number;
  choices: Choices;
}

/** A payment that can still succeed or fail, or whose result the customer has not been shown. */
export interface UnsettledPayment extends OrderedCart {
  orderId: string;
  /** Earlier versions of the app have not stored it. */
  purchase?: Purchase;
  voucher?: string;
  completedOrder: CompletedOrder;
  /** In milliseconds; earlier versions of the app have not stored it. */
  requestedAt?: number;
  /**
   * What the customer has been told: "refused" that the server has refused the payment, "placed" that the
   * order is, whose units have then left the cart.
   */
  stage?: 'refused' | 'placed';
}

export interface CheckoutConfiguration {
  deliveryConfiguration?: Partial<HubRecord['deliveryConfiguration']>;
  hubConfiguration?: Partial<HubRecord['hubConfiguration']>;
  paymentConfiguration?: PaymentConfiguration | null;
  currencySymbol?: string | null;
  currencyCode?: string | null;
}

export interface CheckoutState {
  /** As the last order operation returned it; the app never edits its copy. */
  order: { details?: OrderFields; message?: string | null; status?: string | null };
  orderedCart: OrderedCart;
  purchase: Purchase;
  /** The tracked actions in flight, so a status may occur twice. */
  checkoutStatus: { requestId: string; status: CheckoutStatuses }[];
  validationErrors: CheckoutValidationErrors[];
  selectedPaymentMethod?: CheckoutPaymentMethod;
  /** The customer has chosen the method in this checkout, so a default replaces it only if it is lost. */
  isMethodChosen?: boolean;
  /** Kept in memory only. */
  selectedPaymentMethodCvv?: string;
  ageVerificationConsentChecked: boolean;
  configuration?: CheckoutConfiguration;
  orderProcessingResult?: OrderProcessingResult;
  /** The order that the customer has confirmed, until its payment begins or is called off. */
  confirmedOrderId?: string;
  storeStatus: HubState;
  errorNotification?: string;
  mobilePayments: Record<'GPay' | 'APay', { isReadyToPay: boolean }>;
  isFirstOrder?: true;
  availablePaymentMethods: {
    savedCards: SavedCard[];
    paymentMethods: ServerPaymentMethod[];
    /** The currency of the country for which the methods were loaded. */
    currencyCode?: string;
  };
  /** Whether the last load of the saved cards succeeded; undefined until one has ended. */
  areSavedCardsCurrent?: boolean;
  /** The last request for the saved cards. The response to an earlier one may lack the customer's changes. */
  savedCardsRequestId?: string;
  availableDeliverySlots: DeliverySlot[];
  /** Whether the last load of the slots succeeded; undefined until one has ended. */
  areSlotsCurrent?: boolean;
  /** The discount cap that the last promo code request reported. */
  maxDiscountCap?: number | string;
  hasPromoErrors: boolean;
}
