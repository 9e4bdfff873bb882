import type { Campaign, ScheduleGroup } from './editorialRecords';
import { CampaignFieldTypes } from './parseCampaignFields';
import { WidgetTypes, appFilledContainerTypes } from './widgetTypes';

const minEggBannerCampaignsForShowing = 3;

const isEggBanner = ({ container }: ScheduleGroup) =>
  container.id === WidgetTypes.X_LARGE_EGG_BANNER;

/** The carousel of large banners needs three campaigns; the first one decides for all of them. */
export function removeNotRelevantCampaignsIfNeeded<Group extends ScheduleGroup>(
  groups: readonly Group[],
): readonly Group[] {
  const planned = groups.find(isEggBanner)?.schedules.length ?? 0;
  if (planned >= minEggBannerCampaignsForShowing) return groups;
  return groups.filter((group) => !isEggBanner(group));
}

const isMarkedHidden = ({ fields }: Campaign) =>
  fields.some(
    ({ fieldType, value }) => fieldType === CampaignFieldTypes.HIDE_CAMPAIGN && Boolean(value),
  );

/** Leaves out hidden campaigns, and the groups that have no others. */
export const removeHiddenCampaigns = <Group extends ScheduleGroup>(
  groups: readonly Group[] = [],
): Group[] =>
  groups.flatMap((group) => {
    const schedules = group.schedules.filter(({ campaign }) => !isMarkedHidden(campaign));
    return schedules.length ? { ...group, schedules } : [];
  });

/** Whether the schedule has only app-filled widgets, or none. */
export const isEmptyScheduleGroups = (groups?: readonly ScheduleGroup[] | null): boolean =>
  (groups ?? []).every(({ container }) => appFilledContainerTypes.has(container.id));
