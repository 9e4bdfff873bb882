import type { RefObject } from 'react';
import { selectCategoryEditorialGroupsData } from '@/catalog/editorials/editorialsSelectors';
import { selectInventory } from '@/catalog/inventorySelectors';
import { selectSponsoredData } from '@/catalog/sponsored/sponsoredProductsSelectors';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { type CategoryListModel, calculateListData } from './model/calculateListData';
import { NUM_COLUMNS } from './model/listItemLayouts';
import { useAtRest } from './useAtRest';

/** The list of the whole assortment, or of one category alone. */
export function useCategoryListModel(
  lastScrollAt: RefObject<number>,
  onlyCategoryId?: string,
): CategoryListModel {
  const inventory = useAtRest(useAppSelector(selectInventory), lastScrollAt);
  const editorials = useAppSelector(selectCategoryEditorialGroupsData);
  const sponsoredData = useAtRest(useAppSelector(selectSponsoredData), lastScrollAt);
  const showSponsoredRows = useFeatureFlag('categoriesScreenSponsoredProducts');
  const showSmallBanners = useFeatureFlag('categoriesScreenCampaignBanners');
  const showCategoryBanners = useFeatureFlag('categoriesScreenCategoryNameBanners');
  const isOutOfStockLast = useFeatureFlag('showBackSoonCategory');
  const isInfinite = onlyCategoryId === undefined;
  return calculateListData(
    isInfinite ? inventory : inventory.filter(({ id }) => id === onlyCategoryId),
    NUM_COLUMNS,
    editorials,
    sponsoredData,
    showSponsoredRows,
    showSmallBanners,
    showCategoryBanners && isInfinite,
    isOutOfStockLast,
  );
}
