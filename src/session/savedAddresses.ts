import type { SavedAddressFieldsFragment } from '@/api/operations.generated';
import { fetchUserAddresses } from '@/api/services/user';
import { hasMoved } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { normalizeSavedAddress } from './addressConversions';

export function findActiveAddress<Address extends { isActive?: boolean | null }>(
  addresses: Address[],
): Address | undefined {
  return addresses.find(({ isActive }) => isActive) ?? addresses[0];
}

/** What a save of `sent` left in the account, if the server acted although its response was lost. */
export const findSavedCopy = (
  addresses: SavedAddressFieldsFragment[] | null | undefined,
  sent: DeliveryAddress,
): DeliveryAddress | undefined =>
  addresses
    ?.map(normalizeSavedAddress)
    .find(
      (saved) =>
        saved.isActive &&
        !hasMoved(saved, sent) &&
        saved.aptNumber === (sent.aptNumber ?? '') &&
        saved.deliveryInstructions === (sent.deliveryInstructions ?? ''),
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
