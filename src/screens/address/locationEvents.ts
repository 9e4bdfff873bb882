import { AnalyticsService } from '@/analytics/AnalyticsService';
import { getState } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

/** Call before the hub state changes: the status compares `hubId` with the current hub. */
export function trackConfirmedLocation(address: DeliveryAddress, hubId = ''): void {
  const position = { Latitude: address.lat, Longitude: address.lng };
  AnalyticsService.trackLocationConfirmed({
    Status: hubId === selectHubId(getState()) && hubId ? 'Success' : 'Success - Switching Hubs',
    Country: address.country ?? '',
    City: address.city ?? '',
    Zipcode: address.zip ?? '',
    ShopShub: hubId,
    FormattedAddress: address.formattedAddress ?? '',
    ...position,
    Id: address.id,
    Street: address.street,
    Neighborhood: address.neighborhood,
    LabelId: address.labelId,
  });
  AnalyticsService.trackLocationSet({ Status: 'Success', ...position });
}
