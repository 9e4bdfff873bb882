import { type NavigationProp, findFocusedRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import {
  selectAreSchedulesMissing,
  selectEditorialGroupsDataLoading,
  selectHiddenCampaigns,
  selectHomeContainers,
  selectIsCampaignRunning,
} from '@/catalog/editorials/editorialsSelectors';
import { setHiddenCampaigns } from '@/catalog/editorials/editorialsSlice';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { DEFAULT_PREFIX, isOwnLink } from '@/platform/navigation/ownLinks';
import { useIsInFront } from '@/platform/navigation/useIsInFront';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { getLinkingConfig, parsePath } from './linkPaths';
import { openCarriedUrl } from './openUrl';
import type { HomeRouteName, HomeStackParamList } from './routes';
import { useHomeScreenName } from './useHomeScreenName';

/**
 * Once all schedules have loaded, a campaign has this long to appear. A link that waited on could open
 * its sheet much later, for a customer who has signed in since.
 */
const FORGET_DELAY_MS = 5000;
/** Longer than the request for a schedule may take: the campaign can be in one that is still missing. */
const MISSING_SCHEDULE_DELAY_MS = 12_000;

/**
 * Opens a carried link with "redirected=true", so that `getStateFromPath` does not defer it again.
 */
export async function reopenUrl(link: string): Promise<void> {
  await openCarriedUrl(`${link}${link.includes('?') ? '&' : '?'}redirected=true`);
}

/** The campaign that a carried link opens; "" when it leads anywhere else. */
function campaignOf(link: string, homeRouteName: HomeRouteName): string {
  const state = parsePath(link.slice(DEFAULT_PREFIX.length), getLinkingConfig(homeRouteName));
  const route = state && findFocusedRoute(state);
  if (route?.name !== 'WidgetScreen') return '';
  // Params parsed from a link are always strings.
  const { campaignId, id }: { campaignId?: string; id?: string } = route.params ?? {};
  return campaignId ?? id ?? '';
}

/** Why a link has opened no campaign: there is none for this customer, or it is not known. */
export type CampaignLinkFailure = 'unavailable' | 'unknown';

/**
 * Follows the link that home was opened with, as soon as its campaign is known. Returns why it did
 * not, and a function that forgets it.
 */
export function useDefferedCampaignLink(
  initialUrl: string | undefined,
  navigation: Pick<NavigationProp<HomeStackParamList, HomeRouteName>, 'setParams'>,
): [failure: CampaignLinkFailure | undefined, forget: () => void] {
  const dispatch = useAppDispatch();
  const homeRouteName = useHomeScreenName();
  const isLoading = useAppSelector(selectEditorialGroupsDataLoading);
  const hasLoaded = useAppSelector((state) =>
    selectHomeContainers(state).some(
      ({ containerType }) => containerType !== WidgetTypes.VOND_ERROR_BANNER,
    ),
  );
  const link = initialUrl && isOwnLink(initialUrl) ? initialUrl : '';
  const campaign = link && campaignOf(link, homeRouteName);
  const isRunning = useAppSelector((state) => selectIsCampaignRunning(state, campaign));
  const hiddenCampaigns = useAppSelector(selectHiddenCampaigns);
  const areSchedulesMissing = useAppSelector(selectAreSchedulesMissing);
  const isInFront = useIsInFront();
  const [failure, setFailure] = useState<CampaignLinkFailure>();

  useEffect(() => {
    if (isLoading || !link) return;
    if (hiddenCampaigns[campaign] === true) {
      runAfterInteractions(() =>
        dispatch(setHiddenCampaigns({ ...hiddenCampaigns, [campaign]: false })),
      );
    }
    // A revealed campaign gets its record a moment later; without one, its sheet would close itself.
    if (campaign && !isRunning) {
      if (!hasLoaded) return;
      const forget = () => {
        navigation.setParams({ initialUrl: '' });
        if (isInFront) setFailure(areSchedulesMissing ? 'unknown' : 'unavailable');
      };
      const delayMs = areSchedulesMissing ? MISSING_SCHEDULE_DELAY_MS : FORGET_DELAY_MS;
      const timer = setTimeout(forget, delayMs);
      return () => clearTimeout(timer);
    }
    // Whoever has gone on, perhaps to the checkout, gets the campaign once they are back.
    if (!isInFront) return;
    navigation.setParams({ initialUrl: '' });
    void reopenUrl(link);
  }, [
    link,
    campaign,
    navigation,
    dispatch,
    isLoading,
    hasLoaded,
    isRunning,
    hiddenCampaigns,
    areSchedulesMissing,
    isInFront,
  ]);

  if (failure && link && (isRunning || !campaign)) setFailure(undefined);
  return [failure, () => setFailure(undefined)];
}
