import { useEffect } from 'react';
import type { QueryResult } from '@/api/client/useQuery';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import { useLoginStateChanged } from '@/state/session/useLoginStateChanged';
import { selectHiddenCampaigns } from '../editorials/editorialsSelectors';
import {
  clearCartEditorialsState,
  clearCategoryEditorialsState,
  clearCurrentUserSurvey,
  setAreSchedulesMissing,
  setHiddenCampaigns,
  setSearchEditorialGroupsData,
} from '../editorials/editorialsSlice';
import { parseEditorialGroups } from '../editorials/parseEditorialGroups';
import { useCartSchedules } from './useCartSchedules';
import { useCategorySchedules } from './useCategorySchedules';
import { useHomeSchedules } from './useHomeSchedules';
import { useSearchSchedules } from './useSearchSchedules';

/** Loads and polls the schedules of home, cart, category and search while mounted. */
export function useEditorialGroups(): void {
  const dispatch = useAppDispatch();
  const home = useHomeSchedules();
  const cart = useCartSchedules();
  const category = useCategorySchedules();
  const search = useSearchSchedules();

  const hidden = useAppSelector(selectHiddenCampaigns);
  const { homeHiddenCampaignsMap } = home;
  const { categoryHiddenCampaignsMap } = category;
  const { searchHiddenCampaignsMap } = search;
  useEffect(() => {
    const ids = Object.keys({
      ...homeHiddenCampaignsMap,
      ...categoryHiddenCampaignsMap,
      ...searchHiddenCampaignsMap,
    });
    if (ids.every((id) => id in hidden)) return undefined;
    // A campaign that a deep link has revealed (false) stays revealed.
    const marked = Object.fromEntries(ids.map((id) => [id, hidden[id] ?? true]));
    return runAfterInteractions(() => dispatch(setHiddenCampaigns(marked)));
  }, [
    dispatch,
    hidden,
    homeHiddenCampaignsMap,
    categoryHiddenCampaignsMap,
    searchHiddenCampaignsMap,
  ]);

  const areSchedulesMissing = [cart, category, search].some(({ isMissing }) => isMissing);
  useEffect(() => {
    dispatch(setAreSchedulesMissing(areSchedulesMissing));
  }, [dispatch, areSchedulesMissing]);

  // A screen keeps its rows and survey until the next response, but not those of another hub.
  const hubId = useAppSelector(selectHubId);
  useEffect(() => () => dispatch(clearPlannedRows()), [dispatch, hubId]);

  useLoginStateChanged(() => void refetchInTurn({ home, category, search, cart }));
}

const clearPlannedRows = (): AppThunk => (dispatch) => {
  dispatch(clearCategoryEditorialsState());
  dispatch(clearCartEditorialsState());
  dispatch(clearCurrentUserSurvey());
  dispatch(setSearchEditorialGroupsData(parseEditorialGroups().editorialGroupsData));
};

async function refetchInTurn(
  screens: Record<string, Pick<QueryResult<unknown>, 'refetch'>>,
): Promise<void> {
  for (const [screen, { refetch }] of Object.entries(screens)) {
    const error = await refetch();
    if (error) LOG.error(`Error refetching ${screen} schedules: `, errorJson(error));
  }
}
