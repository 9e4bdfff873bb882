import type { CampaignTrackerArgs, TrackedLocation } from '@/analytics/analyticsOperations';
import {
  fetchRecSpecificSkusRankingsQuery,
  fetchTopSortInfoProductsQuery,
} from '@/api/services/catalog';
import { selectIsCampaignTopSortedEnabled } from '@/state/session/sessionSelectors';
import { createOfferThunk } from '../createOfferThunk';
import {
  getVondRecSpecificSkusRankingsQueryVars,
  isSponsoredProductsCacheExpired,
} from '../sponsored/fetchSponsoredProducts';
import {
  selectCampaignsScreenData,
  selectTopSort,
  selectTopSortInfoByCampaignId,
} from './editorialsSelectors';
import type { CampaignRankings } from './resortedProducts';
import { isSwimlane } from './widgetTypes';

interface WidgetPress {
  /** The campaign. */
  id?: string;
  /** Its products, sponsored ones first. */
  skuList?: string[];
  // Read by listeners only.
  editorialId?: string;
  campaignTrackerArgs?: CampaignTrackerArgs | null;
  locationAttributes?: TrackedLocation[];
}

/** Fetches the product order of a pressed campaign; one campaign at a time. */
export const forkWidgetPressEvent = createOfferThunk(
  'editorials/forkWidgetPressEvent',
  async (
    { id, skuList }: WidgetPress,
    { getState, requestId },
  ): Promise<CampaignRankings | undefined> => {
    const state = getState();
    if (!selectIsCampaignTopSortedEnabled(state) || !id || !skuList?.length) return undefined;
    if (selectTopSort(state).currentRequestId !== requestId) return undefined;
    const last = selectTopSortInfoByCampaignId(state, id);
    if (last && !isSponsoredProductsCacheExpired(last.timestamp)) return undefined;
    const campaign = selectCampaignsScreenData(state)[id];
    if (!campaign || isSwimlane(campaign.containerType ?? '')) return undefined;

    const { userId, hubId } = getVondRecSpecificSkusRankingsQueryVars(getState);
    const [topsortResults, vondRecResults] = await Promise.all([
      campaign.enableTopsort ? fetchTopSortInfoProductsQuery(skuList, true) : null,
      campaign.enableVondRecSort ? fetchRecSpecificSkusRankingsQuery(skuList, userId, hubId) : null,
    ]);
    return { topsortResults, vondRecResults };
  },
);
