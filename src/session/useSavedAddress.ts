import { useEffect } from 'react';
import { addUserAddress, fetchUserAddresses } from '@/api/services/user';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectDeliveryAddress, selectHasCoordinates, selectHubId } from '@/state/hub/hubSelectors';
import { hasMoved, updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { selectFeatureFlags, selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { savedAddressSync } from '@/state/session/sessionSlice';
import {
  normalizeSavedAddress,
  parseAddressToSave,
  parseAddressToState,
  toConfirmedHubState,
  toPlace,
} from './addressConversions';
import { findHubFor } from './hubLookups';
import { activateHeldAddress, findActiveAddress, findSavedCopy } from './savedAddresses';

/** Repeated by `retryFailedRequests` after a failure. */
export const syncSavedAddress = savedAddressSync.implement(
  async (_: void, { dispatch, getState }) => {
    if (!selectFeatureFlags(getState()).SAVE_ADDRESS_2_8?.isEnabled) return;
    // With `hubId`, so that the hub listeners count the address change.
    const hold = (deliveryAddress: DeliveryAddress) =>
      dispatch(updateHubState({ hubId: selectHubId(getState()), deliveryAddress }));

    const response = await fetchUserAddresses();
    const held = selectDeliveryAddress(getState());
    if (!selectHasCoordinates(getState())) {
      // The account of the customer before was deleted, and their address with it.
      const active = held.isLeftBehind && findActiveAddress(response?.addresses ?? []);
      if (!active) return;
      const address = normalizeSavedAddress(active);
      const hubData = await findHubFor(address, getState());
      // Unless the customer has chosen another address during the lookup.
      if (!hubData.hubByCoordinates || selectHasCoordinates(getState())) return;
      dispatch(updateHubState(toConfirmedHubState(hubData, address)));
      return;
    }

    const saved = held.id ? response?.addresses?.find(({ id }) => id === held.id) : undefined;
    if (saved) {
      if (saved.zip !== held.zip) hold(parseAddressToState(saved));
      return;
    }

    const copy = findSavedCopy(response?.addresses, held.id ? toPlace(held) : held);
    if (copy) {
      hold(copy);
      if (!copy.isActive) void dispatch(activateHeldAddress());
      return;
    }

    // It came from an account, and this one does not have it.
    if (held.isLeftBehind) return;
    if (held.id) {
      hold(toPlace(held));
      return;
    }

    const limit = response?.allowedMaxAddressCount;
    const isAccountFull = Boolean(limit && (response.addresses?.length ?? 0) >= limit);
    const added = await addUserAddress(parseAddressToSave(held)).catch((error: unknown) => {
      // A full account would refuse every retry too.
      if (!isAccountFull) throw error;
    });
    const current = selectDeliveryAddress(getState());
    // An address that the customer chose during the request must not be overwritten.
    const isStillHeld = current.id === held.id && !hasMoved(held, current);
    if (!isStillHeld) void dispatch(activateHeldAddress());
    else if (added) hold(normalizeSavedAddress(added));
  },
);

/**
 * On each sign-in, saves a guest's delivery address that the account lacks, or takes the account's copy
 * when its postal code differs.
 */
export function useSavedAddress(): void {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  useEffect(() => {
    if (isLoggedIn) void dispatch(syncSavedAddress());
  }, [dispatch, isLoggedIn]);
}
