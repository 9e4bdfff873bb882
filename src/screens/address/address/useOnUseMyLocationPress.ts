import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useAddressRoutes } from './useAddressRoutes';

export interface AddressLimit {
  isUserExceedsMaxAddressLimit: boolean;
  showMaxAddressErrorToast: () => void;
}

export function useOnUseMyLocationPress({
  isUserExceedsMaxAddressLimit,
  showMaxAddressErrorToast,
}: AddressLimit) {
  const { openMap } = useAddressRoutes();
  return () => {
    AnalyticsService.trackUseCurrentLocationClicked({
      'User Exceeded Max Address Limit': isUserExceedsMaxAddressLimit,
    });
    if (isUserExceedsMaxAddressLimit) showMaxAddressErrorToast();
    else openMap({ focusOnMyLocation: true });
  };
}
