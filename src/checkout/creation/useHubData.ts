import { useQuery } from '@/api/client/queryHooks';
import { HubDataByCoordinatesFromHubConfigDocument } from '@/api/operations.generated';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddressLatLng } from '@/state/hub/hubSelectors';
import type { CheckoutConfiguration, HubRecord } from '../state/checkoutRecords';

/** The current record of the hub that serves the delivery address. */
export function useHubData() {
  const { data, loading, refetch } = useQuery(HubDataByCoordinatesFromHubConfigDocument, {
    variables: useAppSelector(selectDeliveryAddressLatLng),
    fetchPolicy: 'network-only',
  });
  /** Asks again when the first request has failed or is still running. */
  const getHubData = async () => data ?? (await refetch()).data;
  return { hubData: data, getHubData, hubDataLoading: loading };
}

export const toCheckoutConfiguration = (hub: HubRecord): CheckoutConfiguration => ({
  deliveryConfiguration: hub.deliveryConfiguration,
  hubConfiguration: hub.hubConfiguration,
  paymentConfiguration: hub.paymentConfiguration,
  currencySymbol: hub.countryConfiguration?.currencySymbol,
  currencyCode: hub.countryConfiguration?.currencyCode,
});
