import type { CampaignRecords } from './campaignRecords';
import { WidgetTypes, isLargeBanner } from './widgetTypes';

/** How many campaigns stay in front, where the server has put them. */
function pinnedIn(widgetType: string): number {
  if (widgetType === WidgetTypes.X_LARGE_EGG_BANNER) return 4;
  return isLargeBanner(widgetType) ? 1 : 0;
}

const rankOf = ({ widget }: CampaignRecords) => widget.vondRecRank ?? Number.MAX_VALUE;

/** The campaigns of a row in the ranking service's order, those without a rank last. */
export function orderByRank(widgetType: string, campaigns: CampaignRecords[]): CampaignRecords[] {
  const pinned = pinnedIn(widgetType);
  return [
    ...campaigns.slice(0, pinned).map(({ widget, detail }) => ({
      widget,
      detail: { ...detail, vondRecRank: undefined },
    })),
    ...campaigns.slice(pinned).sort((a, b) => rankOf(a) - rankOf(b)),
  ];
}
