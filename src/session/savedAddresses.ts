import type { AddUserAddressInput, SavedAddressFieldsFragment } from '@/api/operations.generated';
import {
  addUserAddress,
  deleteUserAddress,
  editUserAddress,
  fetchUserAddresses,
} from '@/api/services/user';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { hasMoved } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { AddressMutationResultStatus } from '@/state/schemaEnums.generated';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import { normalizeSavedAddress } from './addressConversions';

export function findActiveAddress<Address extends { isActive?: boolean | null }>(
  addresses: Address[],
): Address | undefined {
  return addresses.find(({ isActive }) => isActive) ?? addresses[0];
}

/**
 * The account's copy of an address: what a save left there, if the server acted although its response
 * was lost, or where the customer lives whose place has stayed on the phone.
 */
export const findSavedCopy = (
  addresses: SavedAddressFieldsFragment[] | null | undefined,
  sent: DeliveryAddress,
): DeliveryAddress | undefined =>
  addresses
    ?.map(normalizeSavedAddress)
    .find(
      (saved) =>
        !hasMoved(saved, sent) &&
        (sent.isLeftBehind ||
          (saved.aptNumber === (sent.aptNumber ?? '') &&
            saved.deliveryInstructions === (sent.deliveryInstructions ?? ''))),
    );

/**
 * Edits the saved address with `id`, or adds a new one. `attempts` are earlier adds whose outcome is
 * unknown: what one of them has left in the account is edited, since another add would duplicate it.
 */
export async function saveInAccount(
  address: AddUserAddressInput,
  id: string | undefined,
  attempts: DeliveryAddress[],
): Promise<SavedAddressFieldsFragment | null | undefined> {
  const savedId = id || (attempts.length > 0 && (await findAttempt(attempts)));
  return savedId
    ? editUserAddress({ address: { ...address, id: savedId, isActive: true } })
    : addUserAddress({ address });
}

/** Rejects when the account cannot be read. */
async function findAttempt(attempts: DeliveryAddress[]): Promise<string | undefined> {
  const response = await fetchUserAddresses();
  const copies = attempts.map((sent) => findSavedCopy(response?.addresses, sent));
  return copies.find(Boolean)?.id;
}

/** Rejects unless the address is gone from the account. */
export async function deleteFromAccount(addressId: string): Promise<void> {
  const status = await deleteUserAddress(addressId).catch((error: unknown) =>
    LOG.error('deleteUserAddressMutation failed', error),
  );
  if (status === AddressMutationResultStatus.Success) return;
  // After a lost response the retry is refused, because the first request has deleted it.
  const response = await fetchUserAddresses();
  const isGone = response?.addresses?.every(({ id }) => id !== addressId) ?? false;
  if (!isGone) throw new Error('The address is still in the account');
}

/** Makes the phone's address the active one in the account as well. */
export const activateHeldAddress = createCustomerThunk(
  'session/activateHeldAddress',
  async (_: void, { getState }) => {
    let { id } = selectDeliveryAddress(getState());
    let activeId: string | undefined;
    // Again when another address was chosen meanwhile: this request may have arrived after its own.
    while (id && id !== activeId) {
      await editUserAddress({ address: { id, isActive: true } });
      activeId = id;
      id = selectDeliveryAddress(getState()).id;
    }
  },
);

/** The signed-in customer's active saved address; undefined without one or on failure. */
export async function validateDeliveryAddress(): Promise<DeliveryAddress | undefined> {
  try {
    const response = await fetchUserAddresses();
    if (!response?.addresses) throw new Error('The response has no addresses');
    LOG.debug('User Addresses', response.addresses);
    const address = findActiveAddress(response.addresses);
    return address && normalizeSavedAddress(address);
  } catch (error) {
    LOG.error(` -- [App Session Init] user init failure: ${(error as Error).message}`);
    return undefined;
  }
}
