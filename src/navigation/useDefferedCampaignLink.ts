import { type NavigationProp, findFocusedRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import {
  selectCampaignsScreenData,
  selectEditorialGroupsDataLoading,
  selectHiddenCampaigns,
  selectHomeContainers,
} from '@/catalog/editorials/editorialsSelectors';
import { setHiddenCampaigns } from '@/catalog/editorials/editorialsSlice';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { DEFAULT_PREFIX, isOwnLink } from '@/platform/navigation/ownLinks';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { getLinkingConfig, parsePath } from './linkPaths';
import { openCarriedUrl } from './openUrl';
import type { HomeRouteName, HomeStackParamList } from './routes';
import { useHomeScreenName } from './useHomeScreenName';

/**
 * Once home has loaded, the other screens' campaigns have this long to arrive. A link that waited on
 * could open its sheet much later, over a checkout.
 */
const FORGET_DELAY_MS = 5000;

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

/** Follows the link that home was opened with, as soon as its campaign is known. */
export function useDefferedCampaignLink(
  initialUrl: string | undefined,
  navigation: Pick<NavigationProp<HomeStackParamList, HomeRouteName>, 'setParams'>,
): void {
  const dispatch = useAppDispatch();
  const homeRouteName = useHomeScreenName();
  const isLoading = useAppSelector(selectEditorialGroupsDataLoading);
  const hasLoaded = useAppSelector((state) =>
    selectHomeContainers(state).some(
      ({ containerType }) => containerType !== WidgetTypes.VOND_ERROR_BANNER,
    ),
  );
  const campaigns = useAppSelector(selectCampaignsScreenData);
  const hiddenCampaigns = useAppSelector(selectHiddenCampaigns);

  useEffect(() => {
    if (isLoading || !initialUrl || !isOwnLink(initialUrl)) return;
    const campaign = campaignOf(initialUrl, homeRouteName);
    if (hiddenCampaigns[campaign] === true) {
      runAfterInteractions(() =>
        dispatch(setHiddenCampaigns({ ...hiddenCampaigns, [campaign]: false })),
      );
    }
    // A revealed campaign gets its record a moment later; without one, its sheet would close itself.
    if (campaign && !Object.hasOwn(campaigns, campaign)) {
      if (!hasLoaded) return;
      const timer = setTimeout(() => navigation.setParams({ initialUrl: '' }), FORGET_DELAY_MS);
      return () => clearTimeout(timer);
    }
    navigation.setParams({ initialUrl: '' });
    void reopenUrl(initialUrl);
  }, [
    initialUrl,
    navigation,
    dispatch,
    homeRouteName,
    isLoading,
    hasLoaded,
    campaigns,
    hiddenCampaigns,
  ]);
}
