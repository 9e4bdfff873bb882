import { toConfirmedHubState } from '@/session/addressConversions';
import { findHubFor } from '@/session/hubLookups';
import { useRequest } from '@/state/useRequest';
import { mapLocationOf } from '../defaultRegion';
import { trackConfirmedLocation } from '../locationEvents';
import { resolveSuggestion } from '../places/placeLookups';
import { useAddressRoutes } from './useAddressRoutes';

/** Without an address or without hub data where that lookup failed. */
async function locateSuggestion(placeId: string, text: string) {
  const suggestion = { address: { formattedAddress: text }, autoCompletePlaceId: placeId };
  const address = await resolveSuggestion(placeId, text);
  if (!address) return { suggestion };
  const lookup = findHubFor(address);
  return { suggestion, address, hubData: await lookup.catch(() => undefined) };
}

/** Leads a picked suggestion to the details form or, if its position needs a check, to the map. */
export function usePickSuggestion() {
  const { openMap, openDetails } = useAddressRoutes();
  return useRequest(locateSuggestion, {
    latestWins: true,
    onDone: ({ suggestion, address, hubData }) => {
      if (!address) return openMap(suggestion);
      const location = mapLocationOf(address);
      if (!hubData) return openMap({ location, hasLookupFailed: true });

      const hub = hubData.hubByCoordinates;
      const isComplete = address.street && address.route;
      if (!hub?.id || !isComplete || hub.hubConfiguration?.allowIncompleteAddress) {
        return openMap({ ...suggestion, location });
      }
      trackConfirmedLocation(toConfirmedHubState(hubData, address).deliveryAddress, hub.id);
      openDetails({ googleAddress: address, fetchedHubData: hubData });
    },
  });
}
