import { selectEditorialGroupsData } from '@/catalog/editorials/editorialsSelectors';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { getErrorWidgetData } from '@/catalog/schedules/useHomeSchedules';
import { useAppSelector } from '@/state/access';

/**
 * The home's rows. The schedule is only requested once the catalogue has loaded, so when the
 * skeleton lifts without a catalogue, the error row takes the place of a blank page.
 */
export function useFeedRows(isFeedLoading: boolean) {
  const schedule = useAppSelector(selectEditorialGroupsData);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const isBlank = !isFeedLoading && !isInventoryLoaded && schedule.containers.length === 0;
  return isBlank ? getErrorWidgetData().editorialGroupsData : schedule;
}
