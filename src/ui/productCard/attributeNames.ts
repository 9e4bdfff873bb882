import { ProductAttributeNames as names } from '@/state/enums/productAttributeNames';
import type { IconName } from '../images/Icon';

export const productAttrIconMap: Readonly<Record<string, IconName>> = {
  [names.caffeineFree]: 'caffeine-free',
  [names.fatFree]: 'fat-free',
  [names.frozen]: 'frozen',
  [names.highProtein]: 'high-protein',
  [names.ketogenic]: 'ketogenic',
  [names.kosher]: 'kosher',
  [names.lactoseFree]: 'lactose-free',
  [names.lowCalorie]: 'low-calorie',
  [names.lowCarb]: 'low-carb',
  [names.lowSodium]: 'low-sodium',
  [names.lowerSugar]: 'lower-sugar',
  [names.nonGMO]: 'non-gmo',
  [names.organic]: 'organic',
  [names.peanutFree]: 'peanut-free',
  [names.plantBased]: 'plant-based',
  [names.soyFree]: 'soy-free',
  [names.sugarFree]: 'sugar-free',
  [names.vegan]: 'vegan',
  [names.refrigerated]: 'frozen',
};

const coldTags: readonly string[] = [names.frozen, names.refrigerated];

export const featuredTags: readonly string[] = [names.frozen, 'Fresh', names.refrigerated];

/** Shown even while the `showProductAttributes` flag is off. */
export const tagsExcludedFromFeatFlag = coldTags;

/** A product's tags as the catalogue delivers them, empty entries included. */
export type ProductTags = readonly (string | null | undefined)[] | null;

/** Whether a card shows the cold-chain pill over its image. */
export function isProductCold(attributes?: ProductTags, isOutOfStock = false): boolean {
  return !isOutOfStock && coldTags.some((tag) => attributes?.includes(tag));
}
