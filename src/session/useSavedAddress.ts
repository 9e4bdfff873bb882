import { useEffect } from 'react';
import { addUserAddress, fetchUserAddresses } from '@/api/services/user';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/access';
import { selectDeliveryAddress, selectHubId } from '@/state/hub/hubSelectors';
import { hasMoved, updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { selectFeatureFlags, selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { selectUserId } from '@/state/user/userSelectors';
import {
  normalizeSavedAddress,
  parseAddressToSave,
  parseAddressToState,
} from './addressConversions';

const isSameAddress = (a: DeliveryAddress, b: DeliveryAddress) =>
  !hasMoved(a, b) &&
  (a.aptNumber ?? '') === (b.aptNumber ?? '') &&
  (a.deliveryInstructions ?? '') === (b.deliveryInstructions ?? '');

const reconcileSavedAddress = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectFeatureFlags(getState()).SAVE_ADDRESS_2_8?.isEnabled) return;
  const userId = selectUserId(getState());
  const isSameUser = () => selectUserId(getState()) === userId;
  // With `hubId`, so that the hub listeners count the address change.
  const hold = (deliveryAddress: DeliveryAddress) =>
    dispatch(updateHubState({ hubId: selectHubId(getState()), deliveryAddress }));

  const response = await fetchUserAddresses();
  const held = selectDeliveryAddress(getState());
  if (!isSameUser() || !held.lat || !held.lng) return;

  const saved = held.id ? response?.addresses?.find(({ id }) => id === held.id) : undefined;
  if (saved) {
    if (saved.zip !== held.zip) hold(parseAddressToState(saved));
    return;
  }

  // An earlier save may have succeeded although its response was lost.
  const copy = response?.addresses
    ?.map(normalizeSavedAddress)
    .find((address) => address.isActive && isSameAddress(address, held));
  if (copy) return void hold(copy);

  const added = await addUserAddress(parseAddressToSave(held));
  const current = selectDeliveryAddress(getState());
  // An address that the customer chose during the request must not be overwritten.
  const isStillHeld = current.id === held.id && !hasMoved(held, current);
  if (added && isSameUser() && isStillHeld) hold(normalizeSavedAddress(added));
};

/**
 * On each sign-in, saves a delivery address that the account lacks, or takes the account's copy when
 * its postal code differs. A failure changes nothing.
 */
export function useSavedAddress(): void {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  useEffect(() => {
    if (isLoggedIn) ignoreFailure(dispatch(reconcileSavedAddress()));
  }, [dispatch, isLoggedIn]);
}
