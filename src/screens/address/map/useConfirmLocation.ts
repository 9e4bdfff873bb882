/*
 * Takes the address accepted for the pin, looks up its hub and finishes by opening the details
 * form or by storing the hub and entering the shop. The outcome travels as one `Confirmation` from
 * the request to `complete`. If the new hub means a sign-out, it is parked in a ref until the
 * notice closes, and `complete` runs then. The pin's button is kept in step through `pin.report`.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { HubData } from '@/api/services/hub';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { clearCart } from '@/cart/cartSlice';
import { toConfirmedHubState } from '@/session/addressConversions';
import { findHubFor } from '@/session/hubLookups';
import { logOutUser } from '@/session/logOutUser';
import { getState, useAppDispatch } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectDeliveryAddress, selectHubId } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import { incrementIsHubUpdated } from '@/state/session/sessionSlice';
import { selectUser } from '@/state/user/userSelectors';
import { AuthState } from '@/state/user/userStatuses';
import { useRequest } from '@/state/useRequest';
import { enterShop } from '../enterShop';
import { trackConfirmedLocation } from '../locationEvents';
import type { MapNotice } from './MapToasts';
import type { MapParams } from './pinState';
import type { PinAddress } from './usePinAddress';

interface ConfirmOptions {
  params: MapParams;
  pin: PinAddress;
  showNotice: (notice: MapNotice) => void;
}

/** An account belongs to one country. */
function shouldShowSignOutMsg(state: RootState, { hubByCoordinates: hub }: HubData): boolean {
  // Codes are compared in lower case, so 'DE' and 'de' are one country. If either is missing, no
  // sign-out follows.
  const from = selectDeliveryAddress(state).countryCode?.toLowerCase();
  const to = hub?.fullAddress?.countryCode?.toLowerCase();
  const isSignedIn = selectUser(state).authStatus === AuthState.Authenticated;
  return Boolean(isSignedIn && from && to && from !== to);
}

function shouldShowClearCartMsg(state: RootState, newHubId?: string): boolean {
  const hubId = selectHubId(state);
  return hubId !== '' && hubId !== newHubId && selectCartTotalQuantity(state) > 0;
}

/** Kept together: the pin can move before the confirmation completes. */
interface Confirmation {
  address: DeliveryAddress;
  hubData: HubData;
}

const findHubOf = async (address: DeliveryAddress): Promise<Confirmation> => ({
  address,
  hubData: await findHubFor(address),
});

/** The steps from a press on "Confirm Location" to the next screen. */
export function useConfirmLocation({ params, pin, showNotice }: ConfirmOptions) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const asksForDetails = useFeatureFlag('SAVE_ADDRESS_2_8');
  const { initialUrl, isBackButtonDisabled } = params;

  const handleNavigationOnConfirm = () => {
    // `isBackButtonDisabled`: the map was opened from the first screen, with no tabs below.
    if (params.backButton && !isBackButtonDisabled) navigation.navigate('BottomTabNavigator');
    else enterShop(navigation, initialUrl);
  };

  const complete = ({ address, hubData }: Confirmation) => {
    const hub = hubData.hubByCoordinates;
    if (!hub) LOG.error('MapScreen: hubByCoordinates is undefined when confirming location');
    // Comes before `updateHubState`, so the address passed on is the one stored so far, not the
    // one being confirmed.
    trackConfirmedLocation(selectDeliveryAddress(getState()), hub?.id);
    if (!hub?.id) return showNotice('ERROR');

    if (asksForDetails) {
      navigation.navigate('SaveAddressScreen', {
        initialUrl,
        isBackButtonDisabled,
        googleAddress: address,
        fetchedHubData: hubData,
        paramAddressObject: params.address,
      });
    } else {
      dispatch(updateHubState(toConfirmedHubState(hubData, address)));
      handleNavigationOnConfirm();
    }
  };

  // A ref, because the value has to outlast renders and nothing that is rendered depends on it.
  const afterSignOut = useRef<Confirmation>(undefined);
  const [confirm, isConfirming] = useRequest(findHubOf, {
    onDone: (confirmation) => {
      const { hubData } = confirmation;
      // Read before the branch below clears the cart, since the choice between the two notices
      // depends on what was in it.
      const leavesCart = shouldShowClearCartMsg(getState(), hubData.hubByCoordinates?.id);
      if (shouldShowSignOutMsg(getState(), hubData)) {
        afterSignOut.current = confirmation;
        showNotice(leavesCart ? 'BOTH' : 'ONLY_SIGN_OUT');
        dispatch(clearCart());
        logOutUser();
        // Completion is left to `onValidationComplete`, so that the customer sees the notice
        // before the screen changes.
        return;
      }
      if (leavesCart) dispatch(incrementIsHubUpdated());
      complete(confirmation);
    },
    onError: () => {
      // Enables the button again only if it is still 'disabled'; a pin that has moved on meanwhile
      // keeps its own state.
      pin.report({ type: 'confirmationFailed' });
      showNotice('ERROR');
    },
  });

  return {
    isConfirming,
    onConfrim: () => {
      // Without an accepted address the pin shows the field's error and no request is sent.
      // Otherwise 'confirmed' disables the button while the hub is looked up.
      pin.report({ type: pin.acceptedAddress ? 'confirmed' : 'rejected' });
      if (pin.acceptedAddress) confirm(pin.acceptedAddress);
    },
    /** Called when the notice of a sign-out closes. */
    onValidationComplete: () => {
      // The ref is unset unless a sign-out took place, and the focus check keeps a toast that
      // closes late from navigating away from another screen.
      if (afterSignOut.current && navigation.isFocused()) complete(afterSignOut.current);
    },
  };
}
