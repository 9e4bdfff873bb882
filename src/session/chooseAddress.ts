import { hasMoved } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

export interface AddressChoice {
  address: DeliveryAddress;
  /**
   * What is still to do:
   * - "save": the account lacks the address.
   * - "show": it stands in for the phone's, so the customer has to see it before they order.
   * - "complete": nobody knows the apartment, so the customer has to be asked.
   */
  next?: 'save' | 'show' | 'complete';
}

export function findActiveAddress<Address extends { isActive?: boolean | null }>(
  addresses: Address[],
): Address | undefined {
  return addresses.find(({ isActive }) => isActive) ?? addresses[0];
}

/** Whether two addresses lead a rider to the same door, with the same instructions. */
export const isSameDoor = (a: DeliveryAddress, b: DeliveryAddress): boolean =>
  !hasMoved(a, b) &&
  (a.aptNumber ?? '') === (b.aptNumber ?? '') &&
  (a.deliveryInstructions ?? '') === (b.deliveryInstructions ?? '');

/** The only address of a building or, of several flats, the active one. */
const findOnly = (flats: DeliveryAddress[]): DeliveryAddress | undefined =>
  flats.length === 1 ? flats[0] : flats.find(({ isActive }) => isActive);

/** Whether it is only where somebody has shopped: a sign-out leaves no more of an address. */
const isPlace = ({ id, isActive, aptNumber }: DeliveryAddress): boolean =>
  !id && !isActive && aptNumber === undefined;

/**
 * The address that counts for a signed-in customer: `held` by the phone, or one of those `saved` in
 * the account. While these are unknown, and when a response has none, the phone's address stays.
 */
export function chooseAddress(held: DeliveryAddress, saved: DeliveryAddress[] = []): AddressChoice {
  const flats = saved.filter((address) => !hasMoved(address, held));
  const copy =
    saved.find(({ id }) => id && id === held.id) ??
    (isPlace(held) ? findOnly(flats) : flats.find((address) => isSameDoor(address, held)));
  if (copy) return { address: copy };

  const isOwn = !held.id && !isPlace(held);
  if (isOwn) return { address: held, next: 'save' };
  // The phone's was deleted elsewhere, was never this customer's, or could be any of several flats.
  const active = findActiveAddress(flats.length > 0 ? flats : saved);
  if (active) return { address: active, next: 'show' };
  return isPlace(held) ? { address: held, next: 'complete' } : { address: held };
}
