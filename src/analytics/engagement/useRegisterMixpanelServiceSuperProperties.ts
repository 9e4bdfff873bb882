import { createSelector } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { useAppSelector } from '@/state/access';
import {
  selectCurrentAssortment,
  selectDeliveryArea,
  selectHubEta,
  selectHubState,
} from '@/state/hub/hubSelectors';
import { selectInstallationIdentifier, selectSessionId } from '@/state/session/sessionSelectors';
import { selectIsUserPhoneVerified } from '@/state/user/userSelectors';
import { containFailure } from '../containFailure';
import { selectUserAttributes } from '../providers/contextAttributes';
import { MixPanelService } from '../providers/mixpanel/MixPanelService';
import { useNotificationsStatus } from './push/useNotificationsStatus';

const selectSuperProperties = createSelector(
  [
    selectUserAttributes,
    selectHubEta,
    selectSessionId,
    selectInstallationIdentifier,
    selectIsUserPhoneVerified,
    selectHubState,
    selectCurrentAssortment,
    selectDeliveryArea,
  ],
  (user, hubEta, sessionId, installationId, isPhoneVerified, hubState, assortment, area) => ({
    ...user,
    'ETA Time': hubEta?.eta?.mins,
    'X-TOPSORT-ID': sessionId,
    'Installation ID': installationId,
    'Phone Verified': isPhoneVerified,
    'Hub Status': hubState,
    'Assortment Type': assortment,
    'Delivery Area': area ?? '',
  }),
);

/** Keeps the user, hub and session properties current that Mixpanel adds to every event. */
export function useRegisterMixpanelServiceSuperProperties(): void {
  const { status: notificationsStatus = '' } = useNotificationsStatus();
  const properties = useAppSelector(selectSuperProperties);
  useEffect(() => {
    containFailure('registerSuperProperties', () =>
      MixPanelService.registerSuperProperties({
        ...properties,
        'Notifications Enabled': notificationsStatus,
      }),
    );
  }, [properties, notificationsStatus]);
}
