import type { DeliveryAddress } from '@/state/hub/hubTypes';

/**
 * The address as it can be confirmed; undefined when a rider could not find it. Where the hub allows
 * incomplete addresses a street name is enough, and a plus code stands in for a missing one.
 */
export function acceptAddress<Address extends DeliveryAddress>(
  address: Address,
  allowIncompleteAddress: boolean,
): Address | undefined {
  if (address.street && address.route) return address;
  const route = address.route || address.plusCode;
  return allowIncompleteAddress && route ? { ...address, route } : undefined;
}
