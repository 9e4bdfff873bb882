import { lruMemoize } from '@reduxjs/toolkit';
import type { ProductCategoriesEntry, ProductLookup } from '@/api/parsers/products/productRecords';
import { IS_ANDROID } from '@/platform/constants';
import type { HiddenCampaigns } from '@/state/storage/storage';
import { NimboImage } from '@/ui';
import { type CampaignRecords, makeCampaignRecords, trimmedTitle } from './campaignRecords';
import type {
  CampaignScreenData,
  CampaignWidgetData,
  EditorialContainer,
  ParsedSchedule,
  ScheduleGroup,
} from './editorialRecords';
import { orderByRank } from './orderByRank';
import { parseCampaignFields } from './parseCampaignFields';
import { removeNotRelevantCampaignsIfNeeded } from './scheduleGroups';
import { shownProducts } from './shownProducts';
import { appFilledContainerTypes, isShownEmpty, isSwimlane } from './widgetTypes';

const emptySchedule: ParsedSchedule = {
  editorialGroupsData: { containers: [], campaignsScreenData: {}, isNewUserScheduleView: false },
  hiddenCampaignsMap: {},
};

function parse(
  groups: readonly ScheduleGroup[] = [],
  isInventoryLoaded = false,
  lookupProduct?: ProductLookup,
  isSkuBundled: (sku: string) => boolean = () => false,
  productsCategoriesMap?: Record<string, ProductCategoriesEntry>,
  showHiddenCampaigns = false,
  hiddenCampaigns: HiddenCampaigns = {},
  isNewUserScheduleView = false,
  isRankingEnabled = false,
): ParsedSchedule {
  const shop = { isInventoryLoaded, lookupProduct, isSkuBundled };
  const containers: EditorialContainer[] = [];
  const campaignsScreenData: Record<string, CampaignScreenData> = {};
  const hiddenCampaignsMap: ParsedSchedule['hiddenCampaignsMap'] = {};
  const rowsOfType: Record<string, number> = {};

  for (const group of removeNotRelevantCampaignsIfNeeded(groups)) {
    const widgetType = group.container.id;
    let campaigns: CampaignRecords[] = [];
    for (const schedule of group.schedules) {
      const { id, fields } = schedule.campaign;
      const options = parseCampaignFields(fields);
      if (options.hideCampaign && !showHiddenCampaigns) {
        hiddenCampaignsMap[id] = true;
        if (hiddenCampaigns[id]) continue;
      }
      const products = shownProducts(widgetType, fields, options, shop);
      if (!products) continue;
      campaigns.push(
        makeCampaignRecords(group, schedule, options, products, productsCategoriesMap),
      );
    }
    if (isRankingEnabled) campaigns = orderByRank(widgetType, campaigns);

    for (const { detail } of campaigns) campaignsScreenData[detail.id] = detail;
    if (appFilledContainerTypes.has(widgetType)) {
      const title = trimmedTitle(group.container.title);
      campaignsScreenData[widgetType] = { id: widgetType, editorialId: group.id, title };
    }
    const widgets = campaigns.map(({ widget }) => widget);
    for (const row of toRows(group, widgets)) {
      const containerTypeIndex = rowsOfType[widgetType] ?? 0;
      rowsOfType[widgetType] = containerTypeIndex + 1;
      containers.push({ ...row, containerTypeIndex });
    }
  }

  if (!IS_ANDROID) preloadPictures(containers);
  const isEmpty = [containers, campaignsScreenData, hiddenCampaignsMap].every(
    (found) => !Object.keys(found).length,
  );
  if (isEmpty) return emptySchedule;
  return {
    editorialGroupsData: { containers, campaignsScreenData, isNewUserScheduleView },
    hiddenCampaignsMap,
  };
}

function toRows(
  { id: editorialId, title, category, container }: ScheduleGroup,
  campaigns: CampaignWidgetData[],
): EditorialContainer[] {
  const containerType = container.id;
  const place = { editorialId, containerType, categoryId: category ?? undefined };
  if (isSwimlane(containerType)) {
    return campaigns.map((campaign) => ({
      ...campaign,
      ...place,
      campaignsWidgetData: [campaign],
    }));
  }
  if (!campaigns.length && !isShownEmpty(containerType)) return [];
  return [{ ...place, title: trimmedTitle(title), campaignsWidgetData: campaigns }];
}

function preloadPictures(containers: EditorialContainer[]): void {
  const campaigns = containers.flatMap(({ campaignsWidgetData }) => campaignsWidgetData);
  NimboImage.preload(campaigns.flatMap(({ source, logoSource }) => [source, logoSource]));
}

/** Joins a schedule with the catalogue to give a screen's rows. Memoizes the last call. */
export const parseEditorialGroups = lruMemoize(parse);
