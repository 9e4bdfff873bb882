import { StackActions, useNavigation } from '@react-navigation/native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import type { LocationAttributes } from '@/api/parsers/products/productRecords';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { forkWidgetPressEvent } from '@/catalog/editorials/forkWidgetPressEvent';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { useThrottled } from '@/lib/useThrottled';
import { openUrl } from '@/navigation/openUrl';
import { useAppDispatch } from '@/state/access';

const WIDGET_PRESS_THROTTLE_MS = 1000;

export type WidgetPressHandler = (
  campaign: CampaignWidgetData,
  campaignTrackerArgs: CampaignTrackerArgs | undefined,
  locationAttributes: LocationAttributes[],
  skuList: string[],
) => void;

/** Opens a campaign's link or sheet at once, and then ranks its products. */
export function useNavigateToWidget(): WidgetPressHandler {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  const open: WidgetPressHandler = (campaign, campaignTrackerArgs, locationAttributes, skuList) => {
    const { id, editorialId, containerType, deeplinkUrl } = campaign;
    if (containerType === WidgetTypes.DEEPLINK && deeplinkUrl) void openUrl(deeplinkUrl);
    else
      navigation.dispatch(StackActions.push('WidgetScreen', { ...campaign, campaignTrackerArgs }));

    const press = { id, skuList, editorialId, campaignTrackerArgs, locationAttributes };
    requestAnimationFrame(() => void dispatch(forkWidgetPressEvent(press)));
  };
  return useThrottled(open, WIDGET_PRESS_THROTTLE_MS);
}

/** The feed's `onExpandCampaignSwimlane`: opens the sheet that lists a row's campaigns. */
export function useNavigateToCampaignList() {
  const navigation = useNavigation();
  return (_containerType?: string, editorialId?: string) =>
    navigation.navigate('WidgetScreen', { containerType: WidgetTypes.EDITORIAL, editorialId });
}
