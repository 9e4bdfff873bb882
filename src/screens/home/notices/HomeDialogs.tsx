import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { mapLocationOf } from '@/screens/address/defaultRegion';
import { HubChangeModalContainer } from '@/screens/address/dialogs/HubChangeModalContainer';
import { InvalidHubModalContainer } from '@/screens/address/dialogs/InvalidHubModalContainer';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import {
  selectIsHubIdValid,
  selectShowSuperTovuUnavailableModal,
} from '@/state/session/sessionSelectors';
import { setShowSuperTovuUnavailableModal } from '@/state/session/sessionSlice';
import { TovuPlusUnavailableModalContainer } from './TovuPlusUnavailableModalContainer';

export function HomeDialogs() {
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const isPlusUnavailable = useAppSelector(selectShowSuperTovuUnavailableModal);
  const isHubIdValid = useAppSelector(selectIsHubIdValid);
  // Once for each time that no hub serves the address any longer: home is also the way to an order that
  // is being delivered. The cart asks again.
  const [isAddressAsked, setIsAddressAsked] = useState(false);
  if (isHubIdValid && isAddressAsked) setIsAddressAsked(false);

  return (
    <>
      <InvalidHubModalContainer
        open={!isHubIdValid && !isAddressAsked}
        onPress={() => {
          setIsAddressAsked(true);
          const address = selectDeliveryAddress(getState());
          if (!address.lat) LOG.warn('User Delivery Coordinates Not Found');
          navigate('MapScreen', { backButton: true, location: mapLocationOf(address), address });
        }}
      />
      <TovuPlusUnavailableModalContainer
        open={isPlusUnavailable}
        onPress={() => dispatch(setShowSuperTovuUnavailableModal(false))}
      />
      <HubChangeModalContainer />
    </>
  );
}
