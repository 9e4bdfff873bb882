import type { BundleRequirement, ParsedBundles } from '@/api/parsers/bundles/bundleRecords';

/** How often each bundle is activated; an entry may hold 0. */
export type ActivatedBundles = Record<string, { quantity: number }>;

/** What a hub offers. */
export interface HubBundles extends ParsedBundles {
  hubId: string;
}

export interface BundlesState extends HubBundles {
  activatedBundles: ActivatedBundles;
  /** Definitions were stored at least once, or bundles are switched off. */
  bundleLoaded: boolean;
  /** A first request has ended: with bundles, with none, or in a failure. */
  isFirstLookupOver: boolean;
  /** In milliseconds. */
  settings: { pollInterval: number };
}

/** The units of each sku by the bundle that they count towards, or `NON_BUNDLED`. */
export type CartSkuQuantities = Record<string, Record<string, number>>;

/** A sku whose units changed, and the bundle that they count towards. */
export interface UpdatedSku {
  sku: string;
  bundleId?: string;
  /** How many more activations the stock allowed before the update. */
  totalAddableBundles: number;
}

/** What the activations of a bundle use of one product. */
export interface RequiredBundleProduct {
  name: string;
  /** The price of one unit. */
  amount: number;
  bundleId: string;
  bundleQuantity: number;
}

/** The bundle view of one sku. */
export interface ProductBundleData {
  bundleRequirement?: BundleRequirement;
  /** The title template of its bundle. */
  bundleType?: string;
  /** Percent off. */
  bundleDiscount: number;
  /** Units of the sku that activated bundles give. */
  quantityFromBundleRewards: number;
  bundleActivationCount?: number;
}
