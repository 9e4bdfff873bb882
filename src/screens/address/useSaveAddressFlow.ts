import { useRef, useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import {
  type SavedAddressFieldsFragment,
  useAddUserAddressMutation,
  useDeleteUserAddressMutation,
  useEditUserAddressMutation,
} from '@/api/operations.generated';
import { fetchUserAddresses } from '@/api/services/user';
import { ignoreFailure } from '@/lib/ignoreFailure';
import {
  DEFAULT_ADDRESS_LABEL_ID,
  type HubData,
  normalizeSavedAddress,
  parseBaseAddress,
  toConfirmedHubState,
  toHubState,
} from '@/session/addressConversions';
import { findSavedCopy } from '@/session/savedAddresses';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { AddressMutationResultStatus } from '@/state/enums/serverEnumerations';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { labelAttributes } from './addressLabels';

export interface AddressDetails {
  aptNumber: string;
  deliveryInstructions: string;
  addressLabelId: string;
  isAptNumberNotRequired: boolean;
}

interface SaveAddressOptions {
  /** The address found on the map or by search. */
  googleAddress?: DeliveryAddress;
  /** The saved address that is edited or deleted. */
  paramAddressObject?: DeliveryAddress;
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

const parseHubDataToState = (hubData: HubData, details: AddressDetails, address: DeliveryAddress) =>
  toConfirmedHubState(hubData, { ...address, ...toAddressFields(details) });

/** False too when the account cannot be read. */
const isGoneFromAccount = (addressId: string) =>
  fetchUserAddresses().then(
    (response) => response?.addresses?.every(({ id }) => id !== addressId) ?? false,
    () => false,
  );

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
  const sentDetails = useRef<AddressDetails>(undefined);
  /** The address of the last add, which the server may have saved even if the request failed. */
  const lastAdded = useRef<DeliveryAddress>(undefined);
  const [isLookingForCopy, setIsLookingForCopy] = useState(false);
  const savedId = paramAddressObject?.id;

  const saveAddressToAppState = (saved?: SavedAddressFieldsFragment | null) => {
    const details = sentDetails.current;
    if (saved) {
      const hubData = fetchedHubData ?? { hubByCoordinates: null };
      dispatch(updateHubState(toHubState(hubData, normalizeSavedAddress(saved))));
    } else if (fetchedHubData && details) {
      dispatch(updateHubState(parseHubDataToState(fetchedHubData, details, googleAddress)));
    }
    handleNavigationOnConfirm?.();
  };

  const [add, { loading: loadingAddUserAddressMutation }] = useAddUserAddressMutation({
    onCompleted: (data) => saveAddressToAppState(data.addUserAddress?.address),
    onError: (error) => {
      LOG.error('addUserAddressMutation failed', error);
      onSaveError?.();
    },
  });
  const [edit, { loading: loadingEditUserAddressMutation }] = useEditUserAddressMutation({
    onCompleted: (data) => saveAddressToAppState(data.editUserAddress?.address),
    onError: (error) => {
      LOG.error('editUserAddressMutation failed', error);
      onSaveError?.();
    },
  });
  const [remove] = useDeleteUserAddressMutation({
    onError: (error) => LOG.error('deleteUserAddressMutation failed', error),
  });

  /** Rejects when the account cannot be read, since another add could then make a duplicate. */
  const findIdOfLastAdd = (sent: DeliveryAddress) => {
    setIsLookingForCopy(true);
    return fetchUserAddresses()
      .then((response) => findSavedCopy(response?.addresses, sent)?.id)
      .catch((error: unknown) => {
        onSaveError?.();
        throw error;
      })
      .finally(() => setIsLookingForCopy(false));
  };

  const saveOnServer = async (details: AddressDetails) => {
    sentDetails.current = details;
    const address = {
      baseAddress: parseBaseAddress(googleAddress),
      additionalAddressAttributes: {
        ...toAddressFields(details),
        neighborhood: googleAddress.neighborhood,
      },
    };
    const id = savedId || (lastAdded.current && (await findIdOfLastAdd(lastAdded.current)));
    if (id) return edit({ variables: { address: { ...address, id, isActive: true } } });
    lastAdded.current = { ...address.baseAddress, ...toAddressFields(details) };
    return add({ variables: { address } });
  };

  const handleSaveAndContinue = (details: AddressDetails) => {
    if (isLoggedIn) ignoreFailure(saveOnServer(details));
    else if (fetchedHubData?.hubByCoordinates) {
      dispatch(updateHubState(parseHubDataToState(fetchedHubData, details, googleAddress)));
      handleNavigationOnConfirm?.();
    }
    AnalyticsService.trackSaveAddressClicked(labelAttributes(details.addressLabelId));
  };

  const deleteOnServer = async (addressId: string) => {
    const result = await remove({ variables: { addressId } }).catch(() => undefined);
    const isDeleted =
      result?.data?.deleteUserAddress?.status === AddressMutationResultStatus.Success ||
      // After a lost response the retry is refused, because the first request has deleted it.
      (await isGoneFromAccount(addressId));
    if (isDeleted) onAddressDeleted();
    else onAddressDeletedError?.();
  };

  const deleteAddress = () => {
    if (savedId) void deleteOnServer(savedId);
  };

  return {
    handleSaveAndContinue,
    deleteAddress,
    loadingAddUserAddressMutation: loadingAddUserAddressMutation || isLookingForCopy,
    loadingEditUserAddressMutation,
  };
}
