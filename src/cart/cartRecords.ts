import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import type { CartStateFieldsFragment, ShoppingListQuery } from '@/api/operations.generated';
import type { SkuQuantity } from '@/api/parsers/bundles/bundleRecords';
import type { LocationAttributes } from '@/api/parsers/products/productRecords';
import type { CartSkuQuantities } from './bundles/bundleRecords';

/** The key of units without a bundle in every map that is grouped by bundle. */
export const NON_BUNDLED = 'NON_BUNDLED';

/** One unit in the cart, with the listing that it was added from. */
export interface CartItemLocation extends LocationAttributes {
  /** Only set on units from a server response; otherwise the cart's key is the sku. */
  sku?: string;
  /** The bundle that the unit counts towards; none when absent or empty. */
  bundleId?: string;
  /** Set on a unit of the other assortment's cart, with that cart's voucher or without; see `switchCarts`. */
  carriedOver?: 'withVoucher' | 'withoutVoucher';
}

/** Each sku with its units. A sku without units has no entry. */
export type Cart = Record<string, CartItemLocation[]>;

export type ServerCart = NonNullable<CartStateFieldsFragment['cart']>;
export type CartMessage = NonNullable<CartStateFieldsFragment['messages']>[number];

/** A cart that somebody shared under a code. */
export interface ShoppingList extends NonNullable<ShoppingListQuery['shoppingList']> {
  products: SkuQuantity[];
}

/** A request to the server that has started and not settled. */
export interface CartQueueItem {
  requestId: string;
  /** When it started, in milliseconds since the epoch. */
  timestamp: number;
  /** What a voucher request was started with; null removes the voucher. */
  voucher?: string | null;
  /** The type of the action that started it. */
  type: string;
}

/** A product as the cart held it before it was adjusted to the catalogue. */
export interface AutoUpdatedCartProduct {
  name: string;
  sku: string;
  locations: CartItemLocation[];
}

/** The figures of the server's cart; absent until the first response. */
interface ServerFigures {
  /** The units that the figures were computed for. */
  pricedUnits?: CartSkuQuantities;
  /** What the voucher takes off. */
  cartDiscount?: number;
  /** The greatest share of the price that discounts may take off: 0.3 is 30 %. */
  maxDiscountCap?: number | null;
  internalDiscountAmount?: number | null;
  totalGrossDiscountAmount?: number | null;
  originalCartPrice?: number | null;
}

/** A voucher that waits for its cart to open, or for its customer to sign in. */
export interface LeftVoucher {
  voucher: string;
  /** Whose it is; absent when that was not known yet. */
  customerId?: string;
}

export interface CartServiceResult extends ServerFigures {
  productsMap: Cart;
  cartTotal: number;
  /** Only logged: the app keeps its own version counter. */
  version?: number | null;
  /** Absent when the server refused it. */
  voucher?: string;
  messages?: CartMessage[] | null;
  /** Whether the messages hold a voucher error. */
  errorsVisible: boolean;
}

export interface CartSliceState extends ServerFigures {
  productsMap: Cart;
  /** Until the stored units are there, `productsMap` has only those added since the start. */
  isRestoreDue?: boolean;
  /** Oldest first. */
  cartQueue: CartQueueItem[];
  productsBeforeAutoUpdate: AutoUpdatedCartProduct[];
  /** A request, or the debounce before it, is in progress. */
  cartLoading: boolean;
  /** For the next order. It stays while the cart does not qualify for it, as below a minimum value. */
  voucher?: string;
  /** The vouchers that are not in the open cart, by the assortment of the cart that they wait for. */
  leftVouchers: { core?: LeftVoucher; plus?: LeftVoucher };
  /** Whether the last request to apply or remove a voucher got no response. */
  hasVoucherRequestFailed?: boolean;
  /** Goes up with each request to the server. */
  version?: number;
  messages?: CartMessage[] | null;
  errorsVisible: boolean;
  infoToast: { message?: string };
  cartTotal?: number;
}

/** Analytics attributes of an addition. */
export interface AdditionMeta {
  campaignTrackerArgs?: CampaignTrackerArgs;
  searchQueryId?: string;
  /** Counted from 1. */
  searchResultPosition?: number;
}

export interface CartAddition {
  sku: string;
  location: CartItemLocation;
  /** 1 when absent. */
  quantity?: number;
  meta?: AdditionMeta;
}

export interface CartBulkAddition {
  bulkItems: Cart;
  meta?: AdditionMeta;
}

export interface CartRemoval {
  sku: string;
  index: number;
  /** Carries the bundle that the removal concerns. */
  location: CartItemLocation;
}

export type CartRemovals = Record<string, { quantity: number; bundleId?: string }>;

/** A unit that its bundle no longer uses, and its new bundle tag. */
export interface OrphanConversion {
  sku: string;
  index: number;
  newBundleId: string;
}
