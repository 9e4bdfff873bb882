import { useEffect } from 'react';
import { GetCurrentCategoryScheduleFilterDocument } from '@/api/operations.generated';
import { isEqual } from '@/lib/keepUnchanged';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import type {
  CategorySchedulesData,
  EditorialContainer,
  EditorialGroupsData,
  ScheduleGroup,
} from '../editorials/editorialRecords';
import { setCategoryEditorialGroupsData } from '../editorials/editorialsSlice';
import { removeHiddenCampaigns } from '../editorials/scheduleGroups';
import { WidgetTypes } from '../editorials/widgetTypes';
import { selectCategoryIds } from '../inventorySelectors';
import { useScheduleQuery } from './scheduleQueries';
import { useParsedSchedule } from './useParsedSchedule';

const pickSmallBanners = (groups: readonly ScheduleGroup[]) =>
  removeHiddenCampaigns(
    groups.filter(({ container }) => container.id.includes(WidgetTypes.SMALL_BANNER)),
  );

/** Adds `categoryContainers`: the rows grouped by category. */
export function convertToCategorySchedulesData(data: EditorialGroupsData): CategorySchedulesData {
  const categoryContainers: Record<string, EditorialContainer[]> = {};
  for (const container of data.containers) {
    if (container.categoryId) (categoryContainers[container.categoryId] ??= []).push(container);
  }
  return { ...data, categoryContainers };
}

const hasSameEntries = (a: string[], b: string[]) => isEqual([...a].sort(), [...b].sort());

/** Loads and polls the category banners. */
export function useCategorySchedules() {
  const dispatch = useAppDispatch();
  const isEnabled = useFeatureFlag('categoriesScreenCampaignBanners');
  // Reordered categories cause no new request.
  const categories = useAppSelector(selectCategoryIds, hasSameEntries);
  const name = 'useCategorySchedules';
  const query = useScheduleQuery(GetCurrentCategoryScheduleFilterDocument, {
    name,
    isWanted: isEnabled && categories.length > 0,
    filter: { categories },
  });
  const { editorialGroupsData, hiddenCampaignsMap } = useParsedSchedule(
    query,
    query.data?.getCurrentCategorySchedule,
    { name, pick: pickSmallBanners },
  );
  const hasResponse = query.data !== undefined;
  useEffect(() => {
    if (!hasResponse) return;
    dispatch(setCategoryEditorialGroupsData(convertToCategorySchedulesData(editorialGroupsData)));
  }, [dispatch, hasResponse, editorialGroupsData]);

  return {
    refetch: query.refetch,
    isMissing: query.isMissing,
    categoryHiddenCampaignsMap: hiddenCampaignsMap,
  };
}
