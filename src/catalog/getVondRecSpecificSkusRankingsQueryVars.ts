import { selectHubId } from '@/state/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectProfileId } from '@/state/userSelectors';

/** For whom and where the ranking service orders products; empty texts while nobody is known. */
export const getVondRecSpecificSkusRankingsQueryVars = (getState: () => RootState) => ({
  userId: selectProfileId(getState()),
  hubId: selectHubId(getState()),
});
