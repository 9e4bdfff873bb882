import { useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import {
  type SavedAddressFieldsFragment,
  useAddUserAddressMutation,
  useDeleteUserAddressMutation,
  useEditUserAddressMutation,
} from '@/api/operations.generated';
import { ignoreFailure } from '@/lib/ignoreFailure';
import {
  DEFAULT_ADDRESS_LABEL_ID,
  type HubData,
  normalizeSavedAddress,
  parseBaseAddress,
  toConfirmedHubState,
  toHubState,
} from '@/session/addressConversions';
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
    onCompleted: ({ deleteUserAddress }) => {
      if (deleteUserAddress?.status === AddressMutationResultStatus.Success) onAddressDeleted();
    },
    onError: (error) => {
      LOG.error('deleteUserAddressMutation failed', error);
      onAddressDeletedError?.();
    },
  });

  const saveOnServer = (details: AddressDetails) => {
    sentDetails.current = details;
    const address = {
      baseAddress: parseBaseAddress(googleAddress),
      additionalAddressAttributes: {
        ...toAddressFields(details),
        neighborhood: googleAddress.neighborhood,
      },
    };
    return savedId
      ? edit({ variables: { address: { ...address, id: savedId, isActive: true } } })
      : add({ variables: { address } });
  };

  const handleSaveAndContinue = (details: AddressDetails) => {
    if (isLoggedIn) ignoreFailure(saveOnServer(details));
    else if (fetchedHubData?.hubByCoordinates) {
      dispatch(updateHubState(parseHubDataToState(fetchedHubData, details, googleAddress)));
      handleNavigationOnConfirm?.();
    }
    AnalyticsService.trackSaveAddressClicked(labelAttributes(details.addressLabelId));
  };

  const deleteAddress = () => {
    if (savedId) ignoreFailure(remove({ variables: { addressId: savedId } }));
  };

  return {
    handleSaveAndContinue,
    deleteAddress,
    loadingAddUserAddressMutation,
    loadingEditUserAddressMutation,
  };
}
