import type { EventAttributes, TrackedLocation } from '@/analytics/analyticsOperations';
import type {
  GetPaymentMethodsQuery,
  GetSlotsQuery,
  HubDataByCoordinatesFromHubConfigQuery,
  OrderFieldsFragment,
  OrderResponseFieldsFragment,
} from '@/api/operations.generated';
import type { Cart } from '@/cart/cartRecords';
import type {
  CheckoutStatuses,
  CheckoutValidationErrors,
  PaymentMethodType,
} from '@/state/enums/enumerations';
import type { HubState } from '@/state/enums/serverEnumerations';
import type { IconName } from '@/ui';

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
  label: string;
  trackingLabel: string;
  icon?: IconName;
  isUsable: boolean;
  unusableReason?: string;
  id?: string;
  /** "*" and the last four digits. */
  secondaryLabel?: string;
  nickname?: string;
  needSecurityCode?: boolean;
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

/** A payment whose result the customer has not been shown. */
export interface UnsettledPayment extends OrderedCart {
  orderId: string;
  completedOrder: CompletedOrder;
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
  /** One entry for each tracked action in flight, so a status may occur twice. */
  checkoutStatus: CheckoutStatuses[];
  validationErrors: CheckoutValidationErrors[];
  selectedPaymentMethod?: CheckoutPaymentMethod;
  /** Kept in memory only. */
  selectedPaymentMethodCvv?: string;
  ageVerificationConsentChecked: boolean;
  configuration?: CheckoutConfiguration;
  orderProcessingResult?: OrderProcessingResult;
  /** The order that the customer has confirmed, until its payment begins or is called off. */
  confirmedOrderId?: string;
  /** The last polling ended without a result, so the order may be paid. */
  isPaymentUnsettled?: boolean;
  storeStatus: HubState;
  errorNotification?: string;
  mobilePayments: Record<'GPay' | 'APay', { isReadyToPay: boolean }>;
  isFirstOrder?: true;
  availablePaymentMethods: { savedCards: SavedCard[]; paymentMethods: ServerPaymentMethod[] };
  /** Whether the last load of the saved cards succeeded; undefined until one has ended. */
  areSavedCardsCurrent?: boolean;
  availableDeliverySlots: DeliverySlot[];
  /** Whether the last load of the slots succeeded; undefined until one has ended. */
  areSlotsCurrent?: boolean;
  /** The discount cap that the last promo code request reported. */
  maxDiscountCap?: number | string;
  hasPromoErrors: boolean;
}
