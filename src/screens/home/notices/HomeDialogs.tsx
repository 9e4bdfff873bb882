import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { mapLocationOf } from '@/screens/address/defaultRegion';
import { InvalidHubModalContainer } from '@/screens/address/dialogs/InvalidHubModalContainer';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import {
  selectIsHubIdValid,
  selectShowSuperTovuUnavailableModal,
} from '@/state/session/sessionSelectors';
import { setShowSuperTovuUnavailableModal } from '@/state/session/sessionSlice';
import { HubChangeModalContainer } from './HubChangeModalContainer';
import { TovuPlusUnavailableModalContainer } from './TovuPlusUnavailableModalContainer';

export function HomeDialogs() {
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const isPlusUnavailable = useAppSelector(selectShowSuperTovuUnavailableModal);
  const isHubIdValid = useAppSelector(selectIsHubIdValid);
  const [isInvalidHubOpen, setIsInvalidHubOpen] = useState(false);
  // Asks again each time the customer returns without an address that a hub serves.
  useFocusEffect(useCallback(() => setIsInvalidHubOpen(!isHubIdValid), [isHubIdValid]));

  return (
    <>
      <InvalidHubModalContainer
        open={isInvalidHubOpen}
        onPress={() => {
          setIsInvalidHubOpen(false);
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
