import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useEditUserAddressMutation } from '@/api/operations.generated';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { resetCategoryTab } from '@/navigation/resetCategoryTab';
import { type HubData, toConfirmedHubState } from '@/session/addressConversions';
import { findActiveAddress } from '@/session/savedAddresses';
import { getState, useAppDispatch } from '@/state/access';
import { selectHasCoordinates, selectHubId } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { trackConfirmedLocation } from '../locationEvents';
import { useHubOfAddress } from './useHubOfAddress';

/** The id of the card that shows the delivery address until the saved ones have loaded. */
export const PLACEHOLDER_ID = 'DEFAULT_ADDRESS_ID';

interface ChoiceOptions {
  savedAddresses?: DeliveryAddress[];
  onChosen: () => void;
  onOutsideArea: () => void;
  onError: () => void;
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
  const findHub = useHubOfAddress();
  const [edit, { loading: isActivating }] = useEditUserAddressMutation();

  const deliverTo = (address: DeliveryAddress, hubData: HubData) => {
    const { id, lat, lng } = address;
    const hub = hubData.hubByCoordinates;
    if (!hub) {
      onOutsideArea();
      AnalyticsService.trackLocationSet({ Status: 'Failure', Latitude: lat, Longitude: lng });
      return;
    }
    if (!id) return;
    ignoreFailure(edit({ variables: { address: { id, isActive: true } } }));
    const hubState = toConfirmedHubState(hubData, address);
    trackConfirmedLocation(hubState.deliveryAddress, hub.id);
    dispatch(updateHubState(hubState));
    onChosen();
  };

  const choose = (address: DeliveryAddress) => {
    if (address.id === PLACEHOLDER_ID) return onChosen();
    resetCategoryTab(navigation);
    AnalyticsService.trackSelectAddress();
    findHub(address, { onCompleted: (hubData) => deliverTo(address, hubData), onError });
  };

  // Start-up gives a customer without an address the active saved one. After a start without a
  // network the customer is known only later, and gets it here.
  const active = findActiveAddress(savedAddresses);
  const restoreActive = useEffectEvent(() => {
    if (!active || selectHubId(getState()) || selectHasCoordinates(getState())) return;
    findHub(active, {
      onCompleted: (hubData) => {
        if (hubData.hubByCoordinates)
          dispatch(updateHubState(toConfirmedHubState(hubData, active)));
      },
    });
  });
  const activeId = active?.id;
  useEffect(() => {
    if (activeId) restoreActive();
  }, [activeId]);

  return { choose, isActivating };
}
