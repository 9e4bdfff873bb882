import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { toConfirmedHubState } from '@/session/addressConversions';
import { trackConfirmedLocation } from '../locationEvents';
import { mapLocationOf } from '../map/defaultRegion';
import { resolveSuggestion } from '../places/placeLookups';
import { useAddressRoutes } from './useAddressRoutes';
import { useHubOfAddress } from './useHubOfAddress';

/** Leads a picked suggestion to the details form or, if its position needs a check, to the map. */
export function usePickSuggestion() {
  const navigation = useNavigation();
  const { openMap, openDetails } = useAddressRoutes();
  const findHub = useHubOfAddress();
  // A ref, not state, because a running pick must see the newest value after its await.
  const latestPlaceId = useRef('');

  const pick = async (placeId: string, text: string) => {
    latestPlaceId.current = placeId;
    const address = await resolveSuggestion(placeId, text);
    // Drops the result if another suggestion was picked or the screen was left during the lookup;
    // otherwise a slow first answer could navigate over the second.
    if (latestPlaceId.current !== placeId || !navigation.isFocused()) return;

    const suggestion = { address: { formattedAddress: text }, autoCompletePlaceId: placeId };
    // Without a resolved address there are no coordinates to search a hub with, so the map gets
    // just the text and the place id.
    if (!address) return openMap(suggestion);
    const location = mapLocationOf(address);
    findHub(address, {
      // Here the suggestion is left out; the map gets the location and the failure flag instead.
      onError: () => openMap({ location, hasLookupFailed: true }),
      onCompleted: (fetchedHubData) => {
        const hub = fetchedHubData.hubByCoordinates;
        const isComplete = address.street && address.route;
        // The details form needs a hub, a street and a route. A hub that allows incomplete
        // addresses goes to the map even when both are present.
        if (!hub?.id || !isComplete || hub.hubConfiguration?.allowIncompleteAddress) {
          return openMap({ ...suggestion, location });
        }
        // Tracked on this path alone, since the map paths have not confirmed a location yet.
        trackConfirmedLocation(
          toConfirmedHubState(fetchedHubData, address).deliveryAddress,
          hub.id,
        );
        openDetails({ googleAddress: address, fetchedHubData });
      },
    });
  };
  return (placeId: string, text: string) => void pick(placeId, text);
}
