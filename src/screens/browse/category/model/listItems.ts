import type { RefObject } from 'react';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import type {
  CampaignWidgetData,
  CategorySchedulesData,
  EditorialContainer,
} from '@/catalog/editorials/editorialRecords';
import type { SwimlaneHandle } from '@/ui';
import { type ListItemLayout, layouts } from './listItemLayouts';

interface FieldsByKind {
  categoryBanner: { id: string; title?: string; imageUrl: string };
  smallBannerWidget: {
    categoryId: string;
    containers: EditorialContainer[];
    editorialId: string;
    containerType: string;
    campaignsScreenData?: CategorySchedulesData['campaignsScreenData'];
    ref: RefObject<SwimlaneHandle<CampaignWidgetData> | null>;
  };
  sponsoredProductCards: { categoryId: string; categorySkus: string[] };
  subCategoryHeader: { id: string; title: string; categoryId: string };
  productCard: CardProduct & { locationAttributes: LocationAttributes };
  productCardFiller: object;
}

type Kind = keyof FieldsByKind;

export type ItemOf<K extends Kind> = FieldsByKind[K] & { layout: (typeof layouts)[K] };
export type CategoryListItem = { [K in Kind]: ItemOf<K> }[Kind];

export const isItem = <K extends Kind>(
  item: CategoryListItem,
  kind: K,
): item is Extract<CategoryListItem, { layout: (typeof layouts)[K] }> =>
  item.layout === layouts[kind];

/** Where a scroll to a sub-category goes: its header, or the first row of the category it opens. */
export interface SubCategoryPosition {
  categoryId: string;
  id: string;
  firstSubcategoryInCategory: boolean;
  yOffset: number;
  listIndex: number;
}

/** Names a sub-category, also across refreshes: its index may change. */
export const subCategoryKey = ({
  categoryId,
  id,
}: Pick<SubCategoryPosition, 'categoryId' | 'id'>) => `${categoryId}_${id}`;

/** Names an item across refreshes; '' for a filler, which is like any other. */
export function itemKey(item: CategoryListItem): string {
  if (isItem(item, 'productCardFiller')) return '';
  if (isItem(item, 'productCard')) {
    const { categories, subCategories } = item.locationAttributes;
    return [categories?.[0]?.id, subCategories?.[0]?.id, item.sku].join('_');
  }
  const categoryId = 'categoryId' in item ? item.categoryId : '';
  return [item.layout.type, categoryId, 'id' in item ? item.id : ''].join('_');
}

export interface CategoryMapEntry {
  name?: string;
  oosProductsCount: number;
  /** The rows above the category's first sub-category header. */
  allowedCategoryHeaderLayouts: ListItemLayout[];
}

export type CategoriesMap = Partial<Record<string, CategoryMapEntry>>;
