import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useHubDataByCoordinatesFromHubConfigLazyQuery } from '@/api/operations.generated';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { clearCart } from '@/cart/cartSlice';
import { type HubData, toConfirmedHubState } from '@/session/addressConversions';
import { logOutUser } from '@/session/logOutUser';
import { getState, useAppDispatch } from '@/state/access';
import { AuthState } from '@/state/enums/enumerations';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectDeliveryAddress, selectHubId } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import { incrementIsHubUpdated } from '@/state/session/sessionSlice';
import { selectUser } from '@/state/user/userSelectors';
import { enterShop } from '../enterShop';
import { trackConfirmedLocation } from '../locationEvents';
import type { MapNotice } from './MapToasts';
import type { MapParams, PinAddress } from './usePinAddress';

interface ConfirmOptions {
  params: MapParams;
  pin: PinAddress;
  showNotice: (notice: MapNotice) => void;
}

/** An account belongs to one country. */
function shouldShowSignOutMsg(state: RootState, { hubByCoordinates: hub }: HubData): boolean {
  const from = selectDeliveryAddress(state).countryCode?.toLowerCase();
  const to = hub?.fullAddress?.countryCode?.toLowerCase();
  const isSignedIn = selectUser(state).authStatus === AuthState.Authenticated;
  return Boolean(isSignedIn && from && to && from !== to);
}

function shouldShowClearCartMsg(state: RootState, newHubId?: string): boolean {
  const hubId = selectHubId(state);
  return hubId !== '' && hubId !== newHubId && selectCartTotalQuantity(state) > 0;
}

/** The steps from a press on "Confirm Location" to the next screen. */
export function useConfirmLocation({ params, pin, showNotice }: ConfirmOptions) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const asksForDetails = useFeatureFlag('SAVE_ADDRESS_2_8');
  // Kept together: the pin can move before the confirmation completes.
  const confirmed = useRef<{ address: DeliveryAddress; hubData?: HubData }>(undefined);
  const { initialUrl, isBackButtonDisabled } = params;

  const handleNavigationOnConfirm = () => {
    // `isBackButtonDisabled`: the map was opened from the first screen, with no tabs below.
    if (params.backButton && !isBackButtonDisabled) navigation.navigate('BottomTabNavigator');
    else enterShop(navigation, initialUrl);
  };

  const onValidationComplete = () => {
    const { address, hubData } = confirmed.current ?? {};
    if (!address || !hubData) return;
    const hub = hubData.hubByCoordinates;
    pin.setButton('disabled');
    if (!hub) LOG.error('MapScreen: hubByCoordinates is undefined when confirming location');
    trackConfirmedLocation(selectDeliveryAddress(getState()), pin.hubId ?? hub?.id);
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

  const [fetchHubData] = useHubDataByCoordinatesFromHubConfigLazyQuery({
    fetchPolicy: 'no-cache',
    onError: () => {
      pin.setButton('enabled');
      showNotice('ERROR');
    },
    onCompleted: (hubData) => {
      confirmed.current &&= { ...confirmed.current, hubData };
      // The pin has no hub when its own lookup failed.
      const hubId = pin.hubId ?? hubData.hubByCoordinates?.id;
      const leavesCart = shouldShowClearCartMsg(getState(), hubId);
      if (shouldShowSignOutMsg(getState(), hubData)) {
        // `onValidationComplete` follows when the notice closes.
        showNotice(leavesCart ? 'BOTH' : 'ONLY_SIGN_OUT');
        dispatch(clearCart());
        logOutUser();
        return;
      }
      if (leavesCart) dispatch(incrementIsHubUpdated());
      onValidationComplete();
    },
  });

  const onConfrim = () => {
    const address = pin.acceptedAddress;
    pin.setButton(address ? 'loading' : 'rejected');
    if (!address) return;
    confirmed.current = { address };
    void fetchHubData({ variables: { lat: String(address.lat), lng: String(address.lng) } });
  };

  return { onConfrim, onValidationComplete };
}
