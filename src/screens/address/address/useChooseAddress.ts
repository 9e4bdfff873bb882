import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { resetCategoryTab } from '@/navigation/resetCategoryTab';
import { toConfirmedHubState } from '@/session/addressConversions';
import { findHubFor } from '@/session/hubLookups';
import { activateHeldAddress } from '@/session/savedAddresses';
import { useAppDispatch } from '@/state/access';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { useRequest } from '@/state/useRequest';
import { trackConfirmedLocation } from '../locationEvents';

/** The id of the card that shows the delivery address until the saved ones have loaded. */
export const PLACEHOLDER_ID = 'DEFAULT_ADDRESS_ID';

interface ChoiceOptions {
  onChosen: () => void;
  onOutsideArea: () => void;
  onError: () => void;
}

/** Without hub data after a failure. */
async function findHubOf(address: DeliveryAddress) {
  const lookup = findHubFor(address);
  return { address, hubData: await lookup.catch(() => undefined) };
}

/** Makes a saved address the delivery address, with the hub that serves it. */
export function useChooseAddress({ onChosen, onOutsideArea, onError }: ChoiceOptions) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [activate, isActivating] = useRequest(() => dispatch(activateHeldAddress()), {
    latestWins: true,
  });

  const [choosingId, setChoosingId] = useState<string>();
  const [lookUpHub, isLookingUp] = useRequest(findHubOf, {
    latestWins: true,
    onDone: ({ address, hubData }) => {
      const hub = hubData?.hubByCoordinates;
      if (!hubData) {
        onError();
      } else if (!hub) {
        onOutsideArea();
        const position = { Latitude: address.lat, Longitude: address.lng };
        AnalyticsService.trackLocationSet({ Status: 'Failure', ...position });
      } else {
        const hubState = toConfirmedHubState(hubData, address);
        trackConfirmedLocation(hubState.deliveryAddress, hub.id);
        dispatch(updateHubState(hubState));
        activate();
        onChosen();
      }
    },
  });

  const choose = (address: DeliveryAddress) => {
    if (address.id === PLACEHOLDER_ID) return onChosen();
    resetCategoryTab(navigation);
    AnalyticsService.trackSelectAddress();
    setChoosingId(address.id);
    lookUpHub(address);
  };

  return { choose, choosingId: isLookingUp ? choosingId : undefined, isActivating };
}
