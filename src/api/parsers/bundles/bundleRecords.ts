import type { GetBundlesQuery } from '../../operations.generated';

/** A buy-together offer as the server sends it. */
export type ServerBundle = NonNullable<
  NonNullable<GetBundlesQuery['getBundlesV2']>['results']
>[number];

export interface SkuQuantity {
  sku: string;
  quantity: number;
}

/** Percent off by the number of units that reaches it. */
export type DiscountTiers = Record<string, number>;

/** What one sku needs for its bundle. */
export interface BundleRequirement {
  bundleId: string;
  /** Units of the sku for one activation. */
  requiredQuantity: number;
  otherRequiredSkus: string[];
}

export interface BundleTitleElements {
  titleTemplate?: string;
  reqs: { reqQuantity: number; sku: string; name: string }[];
  reqsStr: string;
  hasAdditionalDiscount: boolean;
  discount: number | null;
  discounts: DiscountTiers | null;
  gift: string;
  giftQuantity?: number;
}

/** What one bundle gives. */
export interface BundleReward {
  titleElements: BundleTitleElements;
  /** The title template, which tells the kinds of bundles apart. */
  type?: string;
  /** How often the stock at the time of parsing lets the bundle be activated. */
  maxActivationQuantity: number;
  rewards: {
    type?: NonNullable<ServerBundle['rule']>['rewardType'];
    discount: number | null;
    discounts: DiscountTiers | null;
    gifts: (SkuQuantity & { discount: number | null })[];
  };
  userSegments: ServerBundle['userSegments'];
}

export interface ParsedBundles {
  bundleRequirements: Record<string, BundleRequirement>;
  bundleRewards: Record<string, BundleReward>;
  /** By bundle and sku; only for bundles with secondary items, but then for all their items. */
  secondaryProductBundleRequirements: Record<string, Record<string, number>>;
}
