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
  const hubId = useAppSelector(selectHubId);
  // Both hold the hub that they are true of. Under another screen, home may apply an update only once
  // it is back in front, and by then the hub may have changed.
  const [requestedHubId, setRequestedHubId] = useState<string>();
  const [uncoveredHubId, setUncoveredHubId] = useState<string>();
  const isWaitingForBanner = uncoveredHubId !== hubId;

  // The rows start empty, so an empty list only counts as a result once a load has been seen.
  if (isScheduleLoading && requestedHubId !== hubId) setRequestedHubId(hubId);
  // Without a catalogue the rows, and the images that still load in them, are those of the last hub.
  const isLoaded =
    isInventoryLoaded && !isScheduleLoading && (rows.length > 0 || requestedHubId === hubId);
  const hasBanner = rows.some((row) => row.containerType === WidgetTypes.X_LARGE_EGG_BANNER);
  if (isWaitingForBanner && isLoaded && !hasBanner) setUncoveredHubId(hubId);

  useEffect(() => {
    const timer = setTimeout(() => setUncoveredHubId(hubId), MAX_SKELETON_WAIT_MS);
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
    onLoadEnd: () => {
      if (isLoaded) setUncoveredHubId(hubId);
    },
  };
}
