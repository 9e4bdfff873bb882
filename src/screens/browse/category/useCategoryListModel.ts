import { type RefObject, useMemo } from 'react';
import type { CatalogProduct } from '@/api/parsers/products/catalogWithProducts';
import type { CatalogCategory } from '@/api/parsers/products/productRecords';
import { selectCategoryEditorialGroupsData } from '@/catalog/editorials/editorialsSelectors';
import { selectInventory } from '@/catalog/inventorySelectors';
import { selectSponsoredData } from '@/catalog/sponsored/sponsoredProductsSelectors';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { useIsJustOpened } from '@/navigation/useIsJustOpened';
import { WHOLE_SCREEN } from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { type CategoryListModel, calculateListData } from './model/calculateListData';
import {
  CATEGORY_BANNER_LAYOUT_HEIGHT,
  NUM_COLUMNS,
  SMALL_BANNER_WIDGET_LAYOUT_HEIGHT,
  SPONSORED_PRODUCTS_CARD_LAYOUT_HEIGHT,
} from './model/listItemLayouts';
import type { SponsoredData } from './model/mapSubCategoriesData';
import { useAtRest } from './useAtRest';

/** With both banners above it. */
const FIRST_AD_ROW_END =
  CATEGORY_BANNER_LAYOUT_HEIGHT +
  SMALL_BANNER_WIDGET_LAYOUT_HEIGHT +
  SPONSORED_PRODUCTS_CARD_LAYOUT_HEIGHT;

type Inventory = readonly CatalogCategory<CatalogProduct>[];

/** The list of the whole assortment, or of one category alone. */
export function useCategoryListModel(
  lastScrollAt: RefObject<number>,
  scrollTop: RefObject<number>,
  /** Whether the screen's skeleton still hides the list. */
  isCovered: () => boolean,
  onlyCategoryId?: string,
): CategoryListModel {
  const assortment = useAtRest(useAppSelector(selectInventory), lastScrollAt);
  const editorials = useAppSelector(selectCategoryEditorialGroupsData);
  const showSponsoredRows = useFeatureFlag('categoriesScreenSponsoredProducts');
  const showSmallBanners = useFeatureFlag('categoriesScreenCampaignBanners');
  const showCategoryBanners = useFeatureFlag('categoriesScreenCategoryNameBanners');
  const isOutOfStockLast = useFeatureFlag('showBackSoonCategory');
  const isInfinite = onlyCategoryId === undefined;
  const inventory = isInfinite ? assortment : assortment.filter(({ id }) => id === onlyCategoryId);
  const soldOut = useSoldOutSkus(assortment, isCovered);
  const sponsoredData = useAtRest(
    useFirstAdRow(
      useAppSelector(selectSponsoredData),
      inventory[0]?.id ?? '',
      () => isCovered() || scrollTop.current > FIRST_AD_ROW_END,
    ),
    lastScrollAt,
  );
  return calculateListData(
    inventory,
    NUM_COLUMNS,
    editorials,
    sponsoredData,
    showSponsoredRows,
    showSmallBanners,
    showCategoryBanners && isInfinite,
    isOutOfStockLast ? soldOut : undefined,
  );
}

/** As of when the customer came: what sells out in sight keeps its place, and so do its neighbours. */
function useSoldOutSkus(inventory: Inventory, isCovered: () => boolean): ReadonlySet<string> {
  const seen = useHeldInSight(inventory, WHOLE_SCREEN, { isCovered });
  const products = seen.flatMap(({ subCategory }) =>
    subCategory.flatMap((group) => group.products ?? []),
  );
  return new Set(products.flatMap(({ sku, quantity }) => (quantity === 0 ? sku : [])));
}

/**
 * The list keeps the products in view in their places when a row above them closes, except at its very
 * top, from where it cannot scroll. So there an ad row without ads closes at once or, if the response
 * is late, as soon as it is out of sight.
 */
function useFirstAdRow(
  sponsored: SponsoredData,
  categoryId: string,
  isOutOfSight: () => boolean,
): SponsoredData {
  const { isLoaded, products } = sponsored[categoryId] ?? {};
  const isEmpty = Boolean(isLoaded) && !products?.length;
  const isJustOpened = useIsJustOpened(categoryId);
  const isClosed = useHeldInSight(isEmpty, WHOLE_SCREEN, {
    isCovered: () => isOutOfSight() || isJustOpened(),
  });
  const isKept = isEmpty && !isClosed;
  // `useAtRest` compares by identity.
  return useMemo(
    () => (isKept ? { ...sponsored, [categoryId]: undefined } : sponsored),
    [isKept, sponsored, categoryId],
  );
}
