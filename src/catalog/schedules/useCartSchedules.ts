import { useEffect } from 'react';
import { GetCurrentCartScheduleDocument } from '@/api/operations.generated';
import { useAppDispatch } from '@/state/access';
import type { ScheduleGroup } from '../editorials/editorialRecords';
import { setCartEditorialGroupsData } from '../editorials/editorialsSlice';
import { removeHiddenCampaigns } from '../editorials/scheduleGroups';
import { isSwimlane } from '../editorials/widgetTypes';
import { useScheduleQuery } from './scheduleQueries';
import { useParsedSchedule } from './useParsedSchedule';

const pickSwimlanes = (groups: readonly ScheduleGroup[]) =>
  removeHiddenCampaigns(groups.filter(({ container }) => isSwimlane(container.id)));

/** Loads and polls the cart's lane of recommended products. */
export function useCartSchedules() {
  const dispatch = useAppDispatch();
  const name = 'useCartSchedules';
  const query = useScheduleQuery(GetCurrentCartScheduleDocument, { name });
  const { editorialGroupsData } = useParsedSchedule(query, query.data?.getCurrentCartSchedule, {
    name,
    pick: pickSwimlanes,
  });
  const hasResponse = query.data !== undefined;
  useEffect(() => {
    if (!hasResponse) return;
    const containers = editorialGroupsData.containers.slice(0, 1);
    dispatch(setCartEditorialGroupsData({ ...editorialGroupsData, containers }));
  }, [dispatch, hasResponse, editorialGroupsData]);

  return { refetch: query.refetch, isMissing: query.isMissing };
}
