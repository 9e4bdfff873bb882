import { useHubDataByCoordinatesFromHubConfigQuery } from '@/api/operations.generated';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddressLatLng } from '@/state/hub/hubSelectors';
import type { CheckoutConfiguration, HubRecord } from '../state/checkoutRecords';

/** The current record of the hub that serves the delivery address. */
export function useHubData() {
  const { data, loading } = useHubDataByCoordinatesFromHubConfigQuery({
    variables: useAppSelector(selectDeliveryAddressLatLng),
    fetchPolicy: 'network-only',
  });
  return { hubData: data, hubDataLoading: loading };
}

export const toCheckoutConfiguration = (hub: HubRecord): CheckoutConfiguration => ({
  deliveryConfiguration: hub.deliveryConfiguration,
  hubConfiguration: hub.hubConfiguration,
  paymentConfiguration: hub.paymentConfiguration,
  currencySymbol: hub.countryConfiguration?.currencySymbol,
  currencyCode: hub.countryConfiguration?.currencyCode,
});
