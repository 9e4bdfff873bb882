import { hasMoved } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { PRESET_ADDRESS_LABEL_ID } from './addressConversions';

export interface AddressChoice {
  address: DeliveryAddress;
  /**
   * What is still to do:
   * - "save": the account lacks the address, or something of it.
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

const isSameBuilding = (a: DeliveryAddress, b: DeliveryAddress): boolean =>
  !hasMoved(a, b) ||
  // The pin is not at exactly the same point each time. Without a number, the text is a whole street's.
  Boolean(a.street && b.street && a.formattedAddress === b.formattedAddress);

const normalize = (text = '') => text.replace(/\s/g, '').toLowerCase();
const flatOf = ({ aptNumber }: DeliveryAddress) => normalize(aptNumber);
const instructionsOf = (address: DeliveryAddress) => normalize(address.deliveryInstructions);

const haveSameInstructions = (a: DeliveryAddress, b: DeliveryAddress): boolean =>
  instructionsOf(a) === instructionsOf(b);

/**
 * Whether an entry leads to the door of a known address. In a condominium, each tower can have a flat 42,
 * and only the instructions tell them apart. An entry without any counts as the known flat.
 */
const isSameFlat = (known: DeliveryAddress, entry: DeliveryAddress): boolean =>
  isSameBuilding(known, entry) &&
  flatOf(known) === flatOf(entry) &&
  (!instructionsOf(entry) || haveSameInstructions(known, entry));

/**
 * Which of the known addresses was entered once more. An entry with another label is another address, as for
 * a second door. If it could be several of them, it is only one with the same instructions.
 */
export function findCopy(
  entry: DeliveryAddress,
  known: DeliveryAddress[],
): DeliveryAddress | undefined {
  const hasLabel = ({ labelId }: DeliveryAddress) => !entry.labelId || labelId === entry.labelId;
  const flats = known.filter((address) => isSameFlat(address, entry));
  if (flats.length < 2) return flats.find(hasLabel);
  return flats.find((flat) => hasLabel(flat) && haveSameInstructions(flat, entry));
}

/**
 * `findCopy` for the phone's address. A guest may have left the preset label as it was, so it counts only in a
 * building where the account has an address with that label.
 */
function findHeld(held: DeliveryAddress, flats: DeliveryAddress[]): DeliveryAddress | undefined {
  const isPreset = held.labelId === PRESET_ADDRESS_LABEL_ID;
  const countsLabel = !isPreset || flats.some(({ labelId }) => labelId === held.labelId);
  return findCopy(countsLabel ? held : { ...held, labelId: undefined }, flats);
}

/** The only address of a building or, of several flats, the active one. */
const findOnly = (flats: DeliveryAddress[]): DeliveryAddress | undefined =>
  flats.length === 1 ? flats[0] : flats.find(({ isActive }) => isActive);

/** Whether it is only where somebody has shopped: a sign-out leaves no more of an address. */
const isPlace = ({ id, isActive, aptNumber }: DeliveryAddress): boolean =>
  !id && !isActive && aptNumber === undefined;

/** The account's copy of a flat that was entered on this phone, at the point where the entry has its pin. */
const withPinOf = (entered: DeliveryAddress, copy: DeliveryAddress): AddressChoice =>
  hasMoved(copy, entered)
    ? { address: { ...copy, lat: entered.lat, lng: entered.lng }, next: 'save' }
    : { address: copy };

/**
 * The address that counts for a signed-in customer: `held` by the phone, or one of those `saved` in
 * the account. While these are unknown, and when a response has none, the phone's address stays.
 */
export function chooseAddress(held: DeliveryAddress, saved: DeliveryAddress[] = []): AddressChoice {
  const flats = saved.filter((address) => isSameBuilding(address, held));
  const copy =
    saved.find(({ id }) => id && id === held.id) ??
    (isPlace(held) ? findOnly(flats) : findHeld(held, flats));
  const isOwn = !held.id && !isPlace(held);
  if (copy) return isOwn ? withPinOf(held, copy) : { address: copy };
  if (isOwn) return { address: held, next: 'save' };
  // The phone's was deleted elsewhere, was never this customer's, or could be any of several flats.
  const active = findActiveAddress(flats.length > 0 ? flats : saved);
  if (active) return { address: active, next: 'show' };
  return isPlace(held) ? { address: held, next: 'complete' } : { address: held };
}
