import type { ErrorLike } from '@apollo/client';
import { useMemo } from 'react';
import { useAppSelector } from '@/state/access';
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

interface ScheduleAnswer {
  /** The last answer; a failure leaves it in place. */
  data?: object;
  error?: ErrorLike;
}

interface Reading {
  /** For logs. */
  name: string;
  /** Takes what the screen shows out of the answer. */
  pick?: (groups: Groups) => Groups;
  showHiddenCampaigns?: boolean;
  hiddenCampaigns?: HiddenCampaigns;
  isNewUserScheduleView?: boolean;
  /** Gives what to show when there is nothing else. */
  fallback?: () => ParsedSchedule;
}

/** A schedule as rows with what the shop has now; the same object until one of the two changes. */
export function useParsedSchedule(
  { data, error }: ScheduleAnswer,
  groups: Groups | null | undefined,
  {
    name,
    pick,
    showHiddenCampaigns = false,
    hiddenCampaigns,
    isNewUserScheduleView = false,
    fallback,
  }: Reading,
): ParsedSchedule {
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const lookupProduct = useInventoryLookupFn();
  const isSkuBundled = useIsSkuBundledLookupFn();
  const productsCategoriesMap = useAppSelector(selectProductsCategoriesMap);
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
    ],
  );
}

function read(
  answer: ScheduleAnswer,
  { name, pick = (groups) => groups, fallback }: Reading,
  [groups = [], ...others]: ParseInputs,
): ParsedSchedule {
  try {
    const inputs: ParseInputs = [pick(groups), ...others];
    return (
      tryToGetCachedEditorialGroupsDataIfError(answer, inputs, fallback, name) ??
      parseEditorialGroups(...inputs)
    );
  } catch (failure) {
    // An answer that is not what was agreed counts as none.
    LOG.error(`${name} error: `, errorJson(failure));
    return fallback?.() ?? parseEditorialGroups();
  }
}

/**
 * After a failed request, the rows of the answer before it. When that gives none, what the fallback
 * gives.
 */
function tryToGetCachedEditorialGroupsDataIfError(
  { data, error }: ScheduleAnswer,
  inputs: ParseInputs,
  fallback: Reading['fallback'],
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
