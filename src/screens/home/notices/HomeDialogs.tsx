import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { InvalidHubModalContainer } from '@/screens/address/dialogs/InvalidHubModalContainer';
import { useAppDispatch, useAppSelector } from '@/state/access';
import {
  selectIsHubIdValid,
  selectShowSuperTovuUnavailableModal,
} from '@/state/session/sessionSelectors';
import { setShowSuperTovuUnavailableModal } from '@/state/session/sessionSlice';
import { HubChangeModalContainer } from './HubChangeModalContainer';
import { TovuPlusUnavailableModalContainer } from './TovuPlusUnavailableModalContainer';

export function HomeDialogs({ onValidateAddress }: { onValidateAddress: () => void }) {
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
          onValidateAddress();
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
