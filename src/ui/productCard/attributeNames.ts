import type { IconName } from '../images/Icon';

/** The tags that the catalogue puts on products, as it spells them. */
export const ProductAttributeNames = {
  caffeineFree: 'Caffeine Free',
  fatFree: 'Fat Free',
  frozen: 'Frozen',
  highProtein: 'High Protein',
  ketogenic: 'Ketogenic',
  kosher: 'Kosher',
  lactoseFree: 'Lactose Free',
  lowCalorie: 'Low Calorie',
  lowCarb: 'Low Carb',
  lowSodium: 'Low Sodium',
  lowerSugar: 'lower Sugar',
  nonGMO: 'Non-GMO',
  organic: 'Organic',
  peanutFree: 'Peanut Free',
  plantBased: 'Plant Based',
  soyFree: 'Soy Free',
  sugarFree: 'Sugar Free',
  soonToExpire: 'Soon to Expire',
  vegan: 'Vegan',
  refrigerated: 'Refrigerated',
} as const;

export const productAttrIconMap: Readonly<Record<string, IconName>> = {
  [ProductAttributeNames.caffeineFree]: 'caffeine-free',
  [ProductAttributeNames.fatFree]: 'fat-free',
  [ProductAttributeNames.frozen]: 'frozen',
  [ProductAttributeNames.highProtein]: 'high-protein',
  [ProductAttributeNames.ketogenic]: 'ketogenic',
  [ProductAttributeNames.kosher]: 'kosher',
  [ProductAttributeNames.lactoseFree]: 'lactose-free',
  [ProductAttributeNames.lowCalorie]: 'low-calorie',
  [ProductAttributeNames.lowCarb]: 'low-carb',
  [ProductAttributeNames.lowSodium]: 'low-sodium',
  [ProductAttributeNames.lowerSugar]: 'lower-sugar',
  [ProductAttributeNames.nonGMO]: 'non-gmo',
  [ProductAttributeNames.organic]: 'organic',
  [ProductAttributeNames.peanutFree]: 'peanut-free',
  [ProductAttributeNames.plantBased]: 'plant-based',
  [ProductAttributeNames.soyFree]: 'soy-free',
  [ProductAttributeNames.sugarFree]: 'sugar-free',
  [ProductAttributeNames.vegan]: 'vegan',
  [ProductAttributeNames.refrigerated]: 'frozen',
};

const coldTags: readonly string[] = [
  ProductAttributeNames.frozen,
  ProductAttributeNames.refrigerated,
];

export const featuredTags: readonly string[] = [
  ProductAttributeNames.frozen,
  'Fresh',
  ProductAttributeNames.refrigerated,
];

/** Shown even while the `showProductAttributes` flag is off. */
export const tagsExcludedFromFeatFlag = coldTags;

/** A product's tags as the catalogue delivers them, empty entries included. */
export type ProductTags = readonly (string | null | undefined)[] | null;

/** Whether a card shows the cold-chain pill over its image. */
export function isProductCold(attributes?: ProductTags, isOutOfStock = false): boolean {
  return !isOutOfStock && coldTags.some((tag) => attributes?.includes(tag));
}
