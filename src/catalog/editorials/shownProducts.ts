/*
 * Works out which products a campaign shows, or that it must be left out. `shownProducts` reads
 * the listed entries from the fields, applies the stock conditions, has the entries turned into
 * products, then reorders, filters and counts them against a minimum for the widget type.
 * Catalogue and bundles come in as arguments, so the result follows what the caller passes.
 * `parseSubCategory` stands apart from that path and groups products under sub-category titles.
 */
import {
  type CampaignProductEntry,
  extractProductsFromHub,
} from '@/api/parsers/products/campaignProducts';
import type {
  CampaignProduct,
  ProductCategoriesEntry,
  ProductLookup,
} from '@/api/parsers/products/productRecords';
import type { CampaignField, ProductSection } from './editorialRecords';
import { CampaignFieldTypes, type ParsedCampaignFields } from './parseCampaignFields';
import { WidgetTypes, isShownEmpty, isSmallBanner, isSwimlane } from './widgetTypes';

const minSwimlaneProductsForShowing = 2;
const minCollectionProductsForShowing = 3;

/** The current catalogue and bundles. */
interface Shop {
  isInventoryLoaded: boolean;
  lookupProduct?: ProductLookup;
  /** Whether a sku is a primary product of a bundle that is in stock. */
  isSkuBundled: (sku: string) => boolean;
}

interface Stocked {
  quantity?: number | null;
}

/**
 * A missing product or quantity counts as 0, so without a lookup every sku is treated as out of
 * stock.
 */
const stockOf = (product?: Stocked) => product?.quantity ?? 0;

/** The products that a campaign shows now; undefined when the campaign must be left out. */
export function shownProducts(
  widgetType: string,
  fields: readonly CampaignField[],
  options: ParsedCampaignFields,
  { isInventoryLoaded, lookupProduct, isSkuBundled }: Shop,
): CampaignProduct[] | undefined {
  const { entries, auctionId } = parseProductFields(fields);
  // An essential ingredient whose count is missing or 0 fails the check; a recipe with no
  // essential ingredients passes it.
  if (widgetType === WidgetTypes.RECIPES && !canBeCooked(entries, lookupProduct)) return undefined;
  if (!isEssentialInStock(options.essentialProduct, lookupProduct)) return undefined;

  const hideOutOfStock = Boolean(options.hideOos) || isSwimlane(widgetType);
  // Before the inventory is loaded the list is empty, which leaves out each widget type whose
  // minimum is above 0.
  let products = isInventoryLoaded
    ? extractProductsFromHub(entries, lookupProduct, hideOutOfStock, auctionId)
    : [];
  if (options.rerankOosProducts) products = rerankOutOfStockProducts(products);
  if (options.hideUnbundledProducts) products = removeUnbundledProducts(isSkuBundled, products);
  // The count comes after the filters: a swimlane left with 1 product is below its minimum of 2
  // and gives undefined.
  return products.length < fewestProducts(widgetType, !entries.length) ? undefined : products;
}

/** The products that the campaign lists, and the auction that chose them, if one did. */
function parseProductFields(fields: readonly CampaignField[]): {
  entries: CampaignProductEntry[];
  auctionId?: string | null;
} {
  const field = fields.find(({ fieldType }) => fieldType === CampaignFieldTypes.PRODUCTS);
  const { products, topSortInfo, productSearch } = field ?? {};
  return {
    entries: products ?? topSortInfo?.products ?? productSearch?.products ?? [],
    auctionId: topSortInfo?.auctionId,
  };
}

/** Whether every essential ingredient is in stock in the required amount. */
const canBeCooked = (ingredients: CampaignProductEntry[], lookupProduct?: ProductLookup) =>
  ingredients.every(
    ({ sku, essential, count }) =>
      !essential || (Boolean(count) && Number(count) <= stockOf(lookupProduct?.(sku))),
  );

/**
 * One sku in stock is enough. A value that is no array, or an empty one, sets no condition.
 */
const isEssentialInStock = (skus: unknown, lookupProduct?: ProductLookup) =>
  !Array.isArray(skus) || !skus.length || skus.some((sku) => stockOf(lookupProduct?.(sku)) > 0);

export function rerankOutOfStockProducts<Product extends Stocked>(
  products: readonly Product[] = [],
): Product[] {
  const isInStock = (product: Product) => stockOf(product) >= 1;
  // Both passes keep the given order, so quantities 0, 4, null, 2 become 4, 2, 0, null.
  return [...products.filter(isInStock), ...products.filter((product) => !isInStock(product))];
}

export const removeUnbundledProducts = <Product extends { sku: string }>(
  isSkuBundled: (sku: string) => boolean,
  products: readonly Product[],
): Product[] => products.filter(({ sku }) => isSkuBundled(sku));

function fewestProducts(widgetType: string, isListEmpty: boolean): number {
  if (isSwimlane(widgetType)) return minSwimlaneProductsForShowing;
  if (widgetType === WidgetTypes.COLLECTION) return minCollectionProductsForShowing;
  // A small banner that lists nothing may show without products; one that lists some needs at
  // least 1 left after filtering.
  return isShownEmpty(widgetType) || (isSmallBanner(widgetType) && isListEmpty) ? 0 : 1;
}

/** The products by the titles of their sub-categories, if they have any. */
export function parseSubCategory(
  products: readonly CampaignProduct[],
  productsCategoriesMap: Record<string, ProductCategoriesEntry> = {},
): ProductSection[] | undefined {
  const sections = new Map<string, CampaignProduct[]>();
  for (const product of products) {
    for (const { title } of productsCategoriesMap[product.sku]?.subCategories ?? []) {
      const data = sections.get(title) ?? [];
      const isListed = data.some(({ sku }) => sku === product.sku);
      // Untitled sub-categories are skipped, and a sku goes under a title once even if the map
      // repeats it.
      if (title && !isListed) sections.set(title, [...data, product]);
    }
  }
  if (!sections.size) return undefined;
  return [...sections]
    .map(([title, data]) => ({ title, data }))
    .sort((a, b) => (a.title < b.title ? -1 : 1));
}
