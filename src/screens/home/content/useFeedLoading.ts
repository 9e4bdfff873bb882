import { useEffect, useState } from 'react';
import {
  selectEditorialGroupsDataLoading,
  selectHomeContainers,
} from '@/catalog/editorials/editorialsSelectors';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { useAppSelector } from '@/state/access';
import { selectCurrentAssortmentSwitching, selectHubId } from '@/state/hub/hubSelectors';
import { selectIsFeatureFlagsLoading } from '@/state/session/sessionSelectors';

/** What never arrives must not keep the feed covered: an image, the schedule or the settings. */
const MAX_SKELETON_WAIT_MS = 10_000;

/** Whether the skeleton covers the feed; at a new hub it also waits for an egg banner's image. */
export function useFeedLoading() {
  const rows = useAppSelector(selectHomeContainers);
  const isScheduleLoading = useAppSelector(selectEditorialGroupsDataLoading);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const isSwitching = useAppSelector(selectCurrentAssortmentSwitching);
  const [isWaitingForBanner, setIsWaitingForBanner] = useState(true);

  // The rows start empty, so an empty list only counts as a result once a load has been seen.
  const [hasStartedLoading, setHasStartedLoading] = useState(false);
  if (isScheduleLoading && !hasStartedLoading) setHasStartedLoading(true);
  const hubId = useAppSelector(selectHubId);
  const [shownHubId, setShownHubId] = useState(hubId);
  if (hubId !== shownHubId) {
    setShownHubId(hubId);
    setHasStartedLoading(false);
    setIsWaitingForBanner(true);
  }
  const isLoaded =
    !isScheduleLoading && (rows.length > 0 || (hasStartedLoading && isInventoryLoaded));
  const hasBanner = rows.some((row) => row.containerType === WidgetTypes.X_LARGE_EGG_BANNER);
  if (isWaitingForBanner && isLoaded && !hasBanner) setIsWaitingForBanner(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsWaitingForBanner(false), MAX_SKELETON_WAIT_MS);
    return () => clearTimeout(timer);
  }, [hubId]);

  const areFlagsLoading = useAppSelector(selectIsFeatureFlagsLoading);
  const isDataLoading = isScheduleLoading || areFlagsLoading;
  const [isDataLate, setIsDataLate] = useState(false);
  useEffect(() => {
    if (!isDataLoading) return undefined;
    const timer = setTimeout(() => setIsDataLate(true), MAX_SKELETON_WAIT_MS);
    return () => {
      clearTimeout(timer);
      setIsDataLate(false);
    };
  }, [isDataLoading]);

  return {
    isFeedLoading: (isDataLoading && !isDataLate) || isWaitingForBanner || isSwitching,
    onLoadEnd: () => setIsWaitingForBanner(false),
  };
}
