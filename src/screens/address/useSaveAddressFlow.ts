import { useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { SavedAddressFieldsFragment } from '@/api/operations.generated';
import type { HubData } from '@/api/services/hub';
import {
  DEFAULT_ADDRESS_LABEL_ID,
  normalizeSavedAddress,
  toConfirmedHubState,
  toHubState,
} from '@/session/addressConversions';
import {
  type AddAttempts,
  activateHeldAddress,
  deleteFromAccount,
  saveEntered,
  saveInAccount,
} from '@/session/savedAddresses';
import { syncSavedAddress } from '@/session/syncSavedAddress';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { redactedMessage } from '@/state/log/redact';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { useRequest } from '@/state/useRequest';
import { labelAttributes } from './addressLabels';

export interface AddressDetails {
  aptNumber: string;
  deliveryInstructions: string;
  addressLabelId: string;
  isAptNumberNotRequired: boolean;
}

interface SaveAddressOptions {
  /** The address found on the map or by search, or the phone's, which lacks its details. */
  googleAddress?: DeliveryAddress;
  /** The saved address that is edited or deleted. */
  paramAddressObject?: DeliveryAddress;
  /** Absent for the phone's own address, whose hub is known. */
  fetchedHubData?: HubData;
  handleNavigationOnConfirm?: () => void;
  onSaveError?: () => void;
  onAddressDeleted: () => void;
  onAddressDeletedError?: () => void;
}

const toAddressFields = (details: AddressDetails) => ({
  labelId: details.addressLabelId || DEFAULT_ADDRESS_LABEL_ID,
  aptNumber: details.isAptNumberNotRequired ? '' : details.aptNumber,
  deliveryInstructions: details.deliveryInstructions,
});

/** Returns the details too: the response may have no address. */
async function saveDetails(
  details: AddressDetails,
  address: DeliveryAddress,
  attempts: AddAttempts,
) {
  try {
    const saved = await (address.id ? saveInAccount(address) : saveEntered(address, attempts));
    return { details, saved };
  } catch (error) {
    const reason = redactedMessage(String(error), address);
    LOG.error(`${address.id ? 'edit' : 'add'}UserAddressMutation failed`, reason);
    throw error;
  }
}

/** Makes a confirmed address the delivery address, saving it first for a signed-in customer. */
export function useSaveAddressFlow({
  googleAddress = {},
  paramAddressObject,
  fetchedHubData,
  handleNavigationOnConfirm,
  onSaveError,
  onAddressDeleted,
  onAddressDeletedError,
}: SaveAddressOptions) {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const attempts = useRef<AddAttempts>([]);
  const savedId = paramAddressObject?.id;

  const saveAddressToAppState = (
    details: AddressDetails,
    saved?: SavedAddressFieldsFragment | null,
  ) => {
    const address = { ...googleAddress, ...toAddressFields(details), isActive: true };
    if (!fetchedHubData) {
      dispatch(updateHubState({ deliveryAddress: address }));
    } else if (saved) {
      dispatch(updateHubState(toHubState(fetchedHubData, normalizeSavedAddress(saved))));
    } else {
      dispatch(updateHubState(toConfirmedHubState(fetchedHubData, address)));
    }
  };

  const [save, isSaving] = useRequest(saveDetails, {
    onDone: ({ details, saved }) => {
      saveAddressToAppState(details, saved);
      handleNavigationOnConfirm?.();
    },
    onError: () => {
      // The server may have saved the address, and made it the active one.
      void dispatch(activateHeldAddress());
      onSaveError?.();
    },
    onLeft: () => {
      // The save has made its own address the active one.
      void dispatch(activateHeldAddress());
      // It may have changed the address in use.
      void dispatch(syncSavedAddress());
    },
  });
  const [remove, isDeleting] = useRequest(deleteFromAccount, {
    onDone: onAddressDeleted,
    onError: onAddressDeletedError,
  });

  return {
    /** Not the address in use, nor one of an account that the customer has left. */
    canDelete: isLoggedIn && Boolean(savedId) && !paramAddressObject?.isActive,
    handleSaveAndContinue: (details: AddressDetails) => {
      if (isLoggedIn && fetchedHubData) {
        const address = { ...googleAddress, ...toAddressFields(details), id: savedId };
        save(details, address, attempts.current);
      } else if (!fetchedHubData || fetchedHubData.hubByCoordinates) {
        saveAddressToAppState(details);
        // Not awaited: an order that needs only the details does not depend on the account.
        if (isLoggedIn) void dispatch(syncSavedAddress());
        handleNavigationOnConfirm?.();
      }
      AnalyticsService.trackSaveAddressClicked(labelAttributes(details.addressLabelId));
    },
    deleteAddress: () => {
      if (savedId) remove(savedId);
    },
    isDeleting,
    loadingAddUserAddressMutation: isSaving && !savedId,
    loadingEditUserAddressMutation: isSaving && Boolean(savedId),
  };
}
