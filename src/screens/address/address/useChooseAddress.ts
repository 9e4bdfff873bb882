import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { resetCategoryTab } from '@/navigation/resetCategoryTab';
import { toConfirmedHubState } from '@/session/addressConversions';
import { findHubFor } from '@/session/hubLookups';
import { activateHeldAddress, findActiveAddress } from '@/session/savedAddresses';
import { getState, useAppDispatch } from '@/state/access';
import { selectHasCoordinates, selectHubId } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { useRequest } from '@/state/useRequest';
import { trackConfirmedLocation } from '../locationEvents';

/** The id of the card that shows the delivery address until the saved ones have loaded. */
export const PLACEHOLDER_ID = 'DEFAULT_ADDRESS_ID';

interface ChoiceOptions {
  savedAddresses?: DeliveryAddress[];
  onChosen: () => void;
  onOutsideArea: () => void;
  onError: () => void;
}

/** Without hub data after a failure. */
async function findHubOf(address: DeliveryAddress, isChosen: boolean) {
  const lookup = findHubFor(address);
  return { address, isChosen, hubData: await lookup.catch(() => undefined) };
}

/** Makes a saved address the delivery address, with the hub that serves it. */
export function useChooseAddress({
  savedAddresses = [],
  onChosen,
  onOutsideArea,
  onError,
}: ChoiceOptions) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [activate, isActivating] = useRequest(() => dispatch(activateHeldAddress()), {
    latestWins: true,
  });

  const [choosingId, setChoosingId] = useState<string>();
  const [lookUpHub, isLookingUp] = useRequest(findHubOf, {
    latestWins: true,
    onDone: ({ address, isChosen, hubData }) => {
      const hub = hubData?.hubByCoordinates;
      if (!isChosen) {
        if (hub) dispatch(updateHubState(toConfirmedHubState(hubData, address)));
      } else if (!hubData) {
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
    lookUpHub(address, true);
  };

  // Start-up gives a customer without an address the active saved one. After a start without a
  // network the customer is known only later, and gets it here.
  const active = findActiveAddress(savedAddresses);
  const restoreActive = useEffectEvent(() => {
    if (!active || selectHubId(getState()) || selectHasCoordinates(getState())) return;
    lookUpHub(active, false);
  });
  const activeId = active?.id;
  useEffect(() => {
    if (activeId) restoreActive();
  }, [activeId]);

  return { choose, choosingId: isLookingUp ? choosingId : undefined, isActivating };
}
