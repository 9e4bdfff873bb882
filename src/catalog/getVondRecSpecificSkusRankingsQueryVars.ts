import { selectHubId } from '@/state/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectUserId } from '@/state/userSelectors';

/** For whom and where the ranking service orders products; empty texts while nobody is known. */
export function getVondRecSpecificSkusRankingsQueryVars(getState: () => RootState) {
  // The identifier begins with the sign-in provider: "provider|profile".
  const [, userId = ''] = (selectUserId(getState()) ?? '').split('|');
  return { userId, hubId: selectHubId(getState()) };
}
