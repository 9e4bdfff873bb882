/*
 * Turns the server's bundle records into three lookups: rewards by bundle id, requirements by sku,
 * and full quantities by bundle id for bundles with secondary products. For each bundle the
 * products are looked up first, then the activation limit and title parts are computed from them
 * and put into the reward. The requirements are derived from the record alone, without the
 * catalogue.
 */
import type { ProductLookup } from '../products/productRecords';
import { getMaxActivationQuantity } from './bundleActivations';
import { type RequiredProduct, getMergedSkus, getReqs, includeProduct } from './bundleItems';
import type {
  BundleReward,
  BundleTitleElements,
  ParsedBundles,
  ServerBundle,
  SkuQuantity,
} from './bundleRecords';
import { getBundleTileFromId } from './bundleTitleTemplates';

/**
 * Shared by all calls with an empty list, so callers must treat the result as read-only.
 */
const NO_BUNDLES: ParsedBundles = {
  bundleRequirements: {},
  bundleRewards: {},
  secondaryProductBundleRequirements: {},
};

/**
 * Each bundle's requirements and rewards. Names and stock are those of the catalogue at this moment;
 * a sku that several bundles list belongs to the last of them.
 */
export function parseBundles(
  bundles: readonly ServerBundle[],
  lookupProduct: ProductLookup,
): ParsedBundles {
  if (!bundles.length) return NO_BUNDLES;
  const parsed: ParsedBundles = {
    bundleRequirements: {},
    bundleRewards: {},
    secondaryProductBundleRequirements: {},
  };
  const withProduct = (item: SkuQuantity) => includeProduct(item, lookupProduct);
  for (const bundle of bundles) {
    const items = bundle.items ?? [];
    const gifts = bundle.rewardItems ?? [];
    const required = items.map(withProduct);
    // Just the first gift is named in the title; the reward still lists them all.
    const giftName = gifts[0] && lookupProduct(gifts[0].sku)?.name;
    // Items and gifts are merged because both draw on the same stock: one bread bought and one
    // given take 2 units, so a stock of 5 allows 2 activations. A missing count means 1, while a
    // count of 0 stays 0.
    const maxActivations = getMaxActivationQuantity(
      getMergedSkus(items, gifts).map(withProduct),
      bundle.maxActivationCount ?? 1,
      bundle.rule?.id,
      bundle.discounts,
    );
    // The unmerged items go along with the merged requirements, since the additional discount
    // depends on the bundle having exactly one item line.
    const reward = parseBundleToReward(
      bundle,
      getReqs(required),
      required,
      giftName ?? '',
      maxActivations,
    );
    parsed.bundleRewards[bundle.id] = reward;
    const requirements = parseBundleToRequirements(bundle);
    Object.assign(parsed.bundleRequirements, requirements.bundleRequirements);
    Object.assign(
      parsed.secondaryProductBundleRequirements,
      requirements.secondaryProductBundleRequirements,
    );
  }
  return parsed;
}

/**
 * Builds the reward from parts already computed by parseBundles. In the title text a quantity of 1
 * is left unwritten, as in "2 Milk, Bread".
 */
export function parseBundleToReward(
  bundle: ServerBundle,
  reqs: BundleTitleElements['reqs'],
  items: readonly RequiredProduct[],
  gift: string,
  maxActivationQuantity: number,
): BundleReward {
  const type = getBundleTileFromId(bundle.rule?.id);
  const gifts = bundle.rewardItems ?? [];
  const offer = { discount: bundle.discount, discounts: bundle.discounts };
  return {
    titleElements: {
      titleTemplate: type,
      reqs,
      reqsStr: reqs
        .map(({ reqQuantity, name }) => (reqQuantity > 1 ? `${reqQuantity} ${name}` : name))
        .join(', '),
      hasAdditionalDiscount: items.length === 1 && Boolean(items[0]?.product?.compareAtPrice),
      ...offer,
      gift,
      giftQuantity: gifts[0]?.quantity,
    },
    type,
    maxActivationQuantity,
    rewards: {
      type: bundle.rule?.rewardType,
      ...offer,
      gifts: gifts.map(({ quantity, sku, discount }) => ({ quantity, sku, discount })),
    },
    userSegments: bundle.userSegments,
  };
}

export function parseBundleToRequirements(
  bundle: ServerBundle,
): Pick<ParsedBundles, 'bundleRequirements' | 'secondaryProductBundleRequirements'> {
  const items = bundle.items ?? [];
  // A bundle's sole item counts as primary even when marked secondary, so that its sku still maps
  // to the bundle.
  const hasSecondaryItems = items.length > 1 && items.some((item) => item.isSecondary);
  const requiredQuantities: Record<string, number> = {};
  const bundleRequirements: ParsedBundles['bundleRequirements'] = {};

  items.forEach(({ sku, quantity, isSecondary }, position) => {
    // A running total: for a sku listed twice with one unit each, the second pass replaces the
    // entry of the first with a quantity of 2.
    const requiredQuantity = (requiredQuantities[sku] ?? 0) + quantity;
    requiredQuantities[sku] = requiredQuantity;
    // Must come after the total is stored, because secondary products still count in the
    // quantities by bundle id.
    if (hasSecondaryItems && isSecondary) return;
    bundleRequirements[sku] = {
      bundleId: bundle.id,
      requiredQuantity,
      otherRequiredSkus: items.filter((_, other) => other !== position).map((item) => item.sku),
    };
  });
  return {
    bundleRequirements,
    secondaryProductBundleRequirements: hasSecondaryItems
      ? { [bundle.id]: requiredQuantities }
      : {},
  };
}
