import { useEffect } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { APP_VERSION } from '@/platform/constants';
import { OS_NAME } from '@/platform/device/device';
import { crashReports } from '@/platform/services/crashReports';
import { CONFIG } from '@/session/ConfigurationService';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddress, selectDeliveryAddressLatLng } from '@/state/hub/hubSelectors';
import { datadogSetAttributes, datadogSetUser } from '@/state/log/datadog';
import { LOG } from '@/state/log/logger';
import { selectInstallationIdentifier, selectSessionId } from '@/state/session/sessionSelectors';
import { useUserInfo } from '@/state/user/userSelectors';

/** Reports the user and the delivery address to analytics, crash reports, logs and toggles. */
export function useCustomerIdentity(hubId: string): void {
  const { isLoggedIn, user } = useUserInfo();
  const { id, name } = user;
  const deliveryAddress = useAppSelector(selectDeliveryAddress);
  const coordinates = useAppSelector(selectDeliveryAddressLatLng);
  const installationIdentifier = useAppSelector(selectInstallationIdentifier);
  const sessionId = useAppSelector(selectSessionId);

  useEffect(() => {
    if (!isLoggedIn || !id) return;
    crashReports.setUserId(id);
    AnalyticsService.setUser(id);
    AnalyticsService.setProfileProperty('User ID', id);
    datadogSetUser({ id, name });
    ignoreFailure(CONFIG.setUser(id));
    LOG.info(`User logged in/session with the userId: ${id}`);
  }, [isLoggedIn, id, name]);

  useEffect(() => {
    if (!isLoggedIn || !id) return;
    LOG.info(`Updating customer user attributes for userId: ${id}`);
    AnalyticsService.setCustomUserAttributes({ hubId, ...deliveryAddress });
  }, [isLoggedIn, id, hubId, deliveryAddress]);

  useEffect(() => {
    const { city, country } = deliveryAddress;
    if (country && hubId) {
      AnalyticsService.setCustomUserAttributes({ hubId, ...deliveryAddress });
      ignoreFailure(CONFIG.setAttributes(APP_VERSION, OS_NAME, city, country, hubId, coordinates));
    }
    if (sessionId && installationIdentifier) {
      datadogSetAttributes(hubId, deliveryAddress, sessionId, installationIdentifier);
    }
  }, [deliveryAddress, hubId, installationIdentifier, sessionId, coordinates]);

  useEffect(() => {
    AnalyticsService.setInstallationId(installationIdentifier);
  }, [installationIdentifier]);
}
