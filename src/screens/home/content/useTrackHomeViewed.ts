import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import useIsNewUserScheduleView from '@/navigation/useIsNewUserScheduleView';
import { useAppSelector } from '@/state/access';
import { selectHubEta } from '@/state/hub/hubSelectors';
import type { HubEta } from '@/state/hub/hubTypes';
import { EtaType, HubState } from '@/state/schemaEnums.generated';
import { selectIsHubIdValid } from '@/state/session/sessionSelectors';

function describeEta({ state, eta }: HubEta): string {
  if (state !== HubState.Open) return 'Store Closed';
  return eta?.type === EtaType.Default ? 'BAU' : 'Late';
}

/** Sends the view event on focus, and again with each new estimate while focused. */
export function useTrackHomeViewed(): void {
  const isFocused = useIsFocused();
  const hubEta = useAppSelector(selectHubEta);
  const isHubIdValid = useAppSelector(selectIsHubIdValid);
  const isNewUser = useIsNewUserScheduleView();
  useEffect(() => {
    if (!isFocused || !hubEta) return;
    AnalyticsService.trackHomeScreenViewed({
      'Delivery ETA': describeEta(hubEta),
      'View Type': isNewUser ? 'New User View' : 'Existing User View',
    });
  }, [isFocused, hubEta, isNewUser, isHubIdValid]);
}
