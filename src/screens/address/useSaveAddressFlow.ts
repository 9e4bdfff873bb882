import { useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { SavedAddressFieldsFragment } from '@/api/operations.generated';
import type { HubData } from '@/api/services/hub';
import {
  DEFAULT_ADDRESS_LABEL_ID,
  normalizeSavedAddress,
  parseBaseAddress,
  toConfirmedHubState,
  toHubState,
} from '@/session/addressConversions';
import { activateHeldAddress, deleteFromAccount, saveInAccount } from '@/session/savedAddresses';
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
const saveDetails = async (
  details: AddressDetails,
  ...[address, id, attempts]: Parameters<typeof saveInAccount>
) => ({ details, saved: await saveInAccount(address, id, attempts) });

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
  /** What this form has tried to add; the server may have saved it even if the request failed. */
  const attempts = useRef<DeliveryAddress[]>([]);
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
    onError: (error) => {
      const reason = redactedMessage(String(error), attempts.current);
      LOG.error(`${savedId ? 'edit' : 'add'}UserAddressMutation failed`, reason);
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

  const saveOnServer = (details: AddressDetails) => {
    const baseAddress = parseBaseAddress(googleAddress);
    const fields = toAddressFields(details);
    const additionalAddressAttributes = { ...fields, neighborhood: googleAddress.neighborhood };
    save(details, { baseAddress, additionalAddressAttributes }, savedId, [...attempts.current]);
    attempts.current.push({ ...baseAddress, ...fields });
  };

  return {
    /** Not the address in use, nor one of an account that the customer has left. */
    canDelete: isLoggedIn && Boolean(savedId) && !paramAddressObject?.isActive,
    handleSaveAndContinue: (details: AddressDetails) => {
      if (isLoggedIn && fetchedHubData) saveOnServer(details);
      else if (!fetchedHubData || fetchedHubData.hubByCoordinates) {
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
