import type { ErrorLike } from '@apollo/client';
import { useMemo } from 'react';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import type { HiddenCampaigns } from '@/state/storage/storage';
import type { ParsedSchedule, ScheduleGroup } from '../editorials/editorialRecords';
import { parseEditorialGroups } from '../editorials/parseEditorialGroups';
import { useInventoryLookupFn } from '../inventory';
import { selectIsInventoryLoaded } from '../inventorySelectors';
import { selectProductsCategoriesMap } from '../productsSelectors';
import { useIsSkuBundledLookupFn } from './useIsSkuBundledLookupFn';

type Groups = readonly ScheduleGroup[];
type ParseInputs = Parameters<typeof parseEditorialGroups>;

interface ScheduleQuery {
  /** The last response; kept after a failure. */
  data?: object;
  error?: ErrorLike;
}

interface ParseOptions {
  /** For logs. */
  name: string;
  /** Filters the groups that the screen shows. */
  pick?: (groups: Groups) => Groups;
  showHiddenCampaigns?: boolean;
  hiddenCampaigns?: HiddenCampaigns;
  isNewUserScheduleView?: boolean;
  /** The result to use when the request or the parse fails and no earlier rows exist. */
  fallback?: () => ParsedSchedule;
}

/** Parses a schedule against the current catalogue; memoized on every input of the parse. */
export function useParsedSchedule(
  { data, error }: ScheduleQuery,
  groups: Groups | null | undefined,
  {
    name,
    pick,
    showHiddenCampaigns = false,
    hiddenCampaigns,
    isNewUserScheduleView = false,
    fallback,
  }: ParseOptions,
): ParsedSchedule {
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const lookupProduct = useInventoryLookupFn();
  const isSkuBundled = useIsSkuBundledLookupFn();
  const productsCategoriesMap = useAppSelector(selectProductsCategoriesMap);
  const isRankingEnabled = useFeatureFlag('enableCampaignVondSorting');
  return useMemo(
    () =>
      read({ data, error }, { name, pick, fallback }, [
        groups ?? [],
        isInventoryLoaded,
        lookupProduct,
        isSkuBundled,
        productsCategoriesMap,
        showHiddenCampaigns,
        hiddenCampaigns,
        isNewUserScheduleView,
        isRankingEnabled,
      ]),
    [
      data,
      error,
      groups,
      name,
      pick,
      fallback,
      isInventoryLoaded,
      lookupProduct,
      isSkuBundled,
      productsCategoriesMap,
      showHiddenCampaigns,
      hiddenCampaigns,
      isNewUserScheduleView,
      isRankingEnabled,
    ],
  );
}

function read(
  query: ScheduleQuery,
  { name, pick = (groups) => groups, fallback }: ParseOptions,
  [groups = [], ...others]: ParseInputs,
): ParsedSchedule {
  try {
    const inputs: ParseInputs = [pick(groups), ...others];
    return (
      tryToGetCachedEditorialGroupsDataIfError(query, inputs, fallback, name) ??
      parseEditorialGroups(...inputs)
    );
  } catch (failure) {
    // A malformed response is treated like a failed request.
    LOG.error(`${name} error: `, errorJson(failure));
    return fallback?.() ?? parseEditorialGroups();
  }
}

/** After a failed request: the rows of the previous response, or else the `fallback`. */
function tryToGetCachedEditorialGroupsDataIfError(
  { data, error }: ScheduleQuery,
  inputs: ParseInputs,
  fallback: ParseOptions['fallback'],
  name: string,
): ParsedSchedule | undefined {
  if (!error) return undefined;
  if (data) {
    const cached = parseEditorialGroups(...inputs);
    if (cached.editorialGroupsData.containers.length) return cached;
    LOG.error(`${name} error: `, errorJson(new Error('no cached schedule data')));
  }
  return fallback?.();
}
