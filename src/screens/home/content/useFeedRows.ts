import {
  selectEditorialGroupsData,
  selectEditorialGroupsDataLoading,
} from '@/catalog/editorials/editorialsSelectors';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { getErrorWidgetData } from '@/catalog/schedules/useHomeSchedules';
import { useAppSelector } from '@/state/access';

/** The home's rows. When the skeleton lifts before there are any, the error row stands for them. */
export function useFeedRows(isFeedLoading: boolean) {
  const schedule = useAppSelector(selectEditorialGroupsData);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const isScheduleLoading = useAppSelector(selectEditorialGroupsDataLoading);
  // The schedule is only requested once the catalogue has loaded.
  const isMissing = !isInventoryLoaded || isScheduleLoading;
  const isBlank = !isFeedLoading && isMissing && schedule.containers.length === 0;
  return isBlank ? getErrorWidgetData().editorialGroupsData : schedule;
}
