import type { HubByCoordinatesFromHubConfigQuery } from '@/api/operations.generated';
import type { RootStackParamList } from '@/navigation/routes';
import type { Coordinates } from '@/platform/device/locationTypes';
import type { Camera, SettledCamera } from '@/platform/maps/mapTypes';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { DEFAULT_REGION } from '../defaultRegion';
import type { LocatedAddress } from '../places/placeLookups';

export const DEFAULT_ZOOM = 19;

/** A position that is known less exactly can be streets away from the customer's door. */
const MAX_ACCURACY_M = 200;
/** About a metre: native maps don't come to rest at exactly the point that they were given. */
const SAME_SPOT_DEGREES = 1e-5;

export type MapParams = NonNullable<RootStackParamList['MapScreen']>;

/** A place that was picked, or a text that was only typed. */
type Search =
  | { find: 'place'; placeId: string; text: string }
  | { find: 'text'; text: string; near?: Coordinates };

/** What is asked for the pin, one at a time: a newer lookup replaces it. */
export type PinLookup = { find: 'hub' | 'address'; point: Coordinates } | Search;

export interface PinState {
  /** Where the map was last told to go. */
  camera: Camera;
  /** Where it came to rest. */
  settled?: SettledCamera;
  /** Where the map started without a position. Nothing is looked up until it leaves this point. */
  origin?: Coordinates;
  /** The pin's position. */
  region?: Coordinates;
  /** The hub that serves `region`; null when none does. */
  hub?: HubByCoordinatesFromHubConfigQuery['hubByCoordinates'];
  /** What "Confirm Location" confirms. */
  googleAddress?: LocatedAddress;
  /** What the customer has typed, until they leave the field. */
  typedText?: string;
  isOutsideArea: boolean;
  /**
   * The Confirm button. "failed" sends `failedLookup` again; "rejected" is disabled, with the field's
   * error shown.
   */
  button: 'loading' | 'enabled' | 'disabled' | 'failed' | 'rejected';
  lookup?: PinLookup;
  /** The last lookup, if it has found nothing. */
  failedLookup?: PinLookup;
  /** On while the address was given or searched, so that reverse geocoding does not replace it. */
  shouldSkipRegionChange: boolean;
  /** On from the return from the details form until the customer next acts on the map or field. */
  renderAddressDetails: boolean;
  /** The place that `googleAddress` was found by. */
  lastPlaceId: string;
  appliedParams?: MapParams;
}

export type PinEvent =
  | { type: 'focused'; params: MapParams }
  | { type: 'blurred' }
  | { type: 'cameraSettled'; camera: SettledCamera }
  | { type: 'mapTouched' }
  | { type: 'zoomed'; zoom: number }
  | { type: 'phoneLocated'; position: Coordinates }
  | { type: 'sentTo'; point: Coordinates }
  | { type: 'textEdited'; text: string }
  | { type: 'fieldLeft'; near?: Coordinates }
  | { type: 'suggestionPicked'; placeId: string; text: string }
  | { type: 'hubFound'; point: Coordinates; hub: PinState['hub'] }
  | { type: 'addressFound'; address: LocatedAddress }
  | { type: 'placeFound'; placeId: string; address: LocatedAddress }
  | { type: 'nothingFound' }
  | { type: 'lookupFailed' }
  | { type: 'retried' }
  | { type: 'confirmed' }
  | { type: 'rejected' }
  | { type: 'confirmationFailed' };

const isSamePoint = (a: Coordinates, b?: Coordinates) =>
  a.latitude === b?.latitude && a.longitude === b.longitude;

const isSameSpot = (a: Coordinates, b: Coordinates) =>
  Math.abs(a.latitude - b.latitude) < SAME_SPOT_DEGREES &&
  Math.abs(a.longitude - b.longitude) < SAME_SPOT_DEGREES;

export const isPrecise = ({ accuracy }: Coordinates) => (accuracy ?? 0) <= MAX_ACCURACY_M;

const isSearch = (lookup?: PinLookup): lookup is Search =>
  lookup?.find === 'place' || lookup?.find === 'text';

const textOf = (address?: DeliveryAddress) =>
  address?.selectedAddress || address?.formattedAddress || '';

/** The field's text; undefined while it says that the pin is outside every delivery area. */
export function fieldTextOf(pin: PinState): string | undefined {
  const { typedText, isOutsideArea, googleAddress, lookup = pin.failedLookup } = pin;
  if (typedText !== undefined) return typedText;
  if (lookup?.find === 'text') return lookup.text;
  if (isOutsideArea) return undefined;
  return isSearch(lookup) ? lookup.text : textOf(googleAddress);
}

/** Whether the field shows `googleAddress`, and it can be confirmed. */
export const canConfirm = ({ button, typedText }: PinState) =>
  button === 'enabled' && typedText === undefined;

/** Whether the phone's position would still be of use: the customer has done nothing else yet. */
export const isWaitingForPosition = ({ origin, typedText, lookup, failedLookup }: PinState) =>
  Boolean(origin) && typedText === undefined && !lookup && !failedLookup;

/** `home` is the position of the delivery address. */
export function startPin({ location }: MapParams, home?: Coordinates): PinState {
  const center = location ?? home ?? DEFAULT_REGION;
  return {
    camera: { center, zoom: DEFAULT_ZOOM },
    origin: location ? undefined : center,
    isOutsideArea: false,
    button: 'loading',
    shouldSkipRegionChange: false,
    renderAddressDetails: false,
    lastPlaceId: '',
  };
}

const ask = (pin: PinState, lookup: PinLookup): PinState => ({
  ...pin,
  lookup,
  failedLookup: undefined,
});

const handleHubByCoordinates = (pin: PinState, point: Coordinates): PinState => ({
  ...ask(pin, { find: 'hub', point }),
  origin: undefined,
  region: point,
  button: 'loading',
});

const loadAddressFromGoogle = (pin: PinState, point: Coordinates): PinState =>
  ask(pin, { find: 'address', point });

const searchFor = (pin: PinState, search: Search): PinState => ({
  ...ask(pin, search),
  typedText: undefined,
  button: 'loading',
  shouldSkipRegionChange: true,
  renderAddressDetails: false,
  lastPlaceId: '',
});

const sendTo = (pin: PinState, center: Coordinates): PinState => ({
  ...handleHubByCoordinates(pin, center),
  camera: { center, zoom: DEFAULT_ZOOM },
  typedText: undefined,
  shouldSkipRegionChange: false,
  renderAddressDetails: false,
  lastPlaceId: '',
});

const handleGoogleAddressResponse = (
  pin: PinState,
  googleAddress: LocatedAddress,
  lastPlaceId = '',
): PinState => ({
  ...pin,
  googleAddress,
  lastPlaceId,
  isOutsideArea: false,
  button: 'enabled',
  lookup: undefined,
});

/** Puts the pin on an address that is known already. */
function showAddress(pin: PinState, address: LocatedAddress, placeId?: string): PinState {
  const center = { latitude: address.lat, longitude: address.lng };
  return {
    ...handleHubByCoordinates(handleGoogleAddressResponse(pin, address, placeId), center),
    camera: { center, zoom: DEFAULT_ZOOM },
    shouldSkipRegionChange: true,
  };
}

const handleSuggestionPress = (pin: PinState, placeId: string, text: string): PinState =>
  placeId === pin.lastPlaceId
    ? { ...pin, typedText: undefined, renderAddressDetails: false }
    : searchFor(pin, { find: 'place', placeId, text });

function applyParams(pin: PinState, params: MapParams): PinState {
  const { address, location, autoCompletePlaceId, focusOnMyLocation } = params;
  const text = address?.formattedAddress;
  if (text && autoCompletePlaceId) return handleSuggestionPress(pin, autoCompletePlaceId, text);
  if (focusOnMyLocation || (!text && !location)) return { ...pin, button: 'disabled' };
  if (!location) return searchFor(pin, { find: 'text', text: textOf(address) });
  if (!text) return sendTo(pin, location);
  return showAddress(pin, { ...address, lat: location.latitude, lng: location.longitude });
}

/** Back from the details form, pin and address stay as they were confirmed. */
function resume(pin: PinState): PinState {
  // Its outcome was dropped while another screen was in front, so it is asked for again.
  if (pin.lookup) return { ...pin, lookup: { ...pin.lookup } };
  if (!pin.googleAddress || pin.isOutsideArea || pin.failedLookup) return pin;
  return { ...pin, renderAddressDetails: true, shouldSkipRegionChange: true, button: 'enabled' };
}

/** Puts the pin's address back into the field. */
function returnToPin(pin: PinState): PinState {
  const { hub, region, lookup, failedLookup, typedText, renderAddressDetails } = pin;
  const returned = { ...pin, typedText: undefined, renderAddressDetails: false };
  if (!region)
    return lookup ? returned : { ...returned, failedLookup: undefined, button: 'disabled' };
  // The search may have replaced the pin's own lookup.
  if (isSearch(lookup ?? failedLookup)) {
    return handleHubByCoordinates({ ...returned, shouldSkipRegionChange: false }, region);
  }
  const isIdle = !lookup && !failedLookup;
  const isOutdated = hub && isIdle && (typedText === '' || renderAddressDetails);
  return isOutdated ? loadAddressFromGoogle(returned, region) : returned;
}

/**
 * Whichever the customer has used last counts, the field or the map: a text that was typed and left
 * is looked up, and a touch on the map drops it.
 */
function leaveField(pin: PinState, near?: Coordinates): PinState {
  if (pin.typedText === undefined) return pin;
  const text = pin.typedText.trim();
  if (!text) return returnToPin(pin);
  const unedited = { ...pin, typedText: undefined };
  return text === fieldTextOf(unedited) ? unedited : searchFor(pin, { find: 'text', text, near });
}

function touchMap(pin: PinState): PinState {
  const { region, lookup, typedText } = pin;
  const touched = { ...pin, shouldSkipRegionChange: false };
  // A search that is under way goes on until the pin moves.
  const isSearching = isSearch(lookup) && typedText === undefined;
  return region && !isSearching ? returnToPin(touched) : touched;
}

function applyHub(pin: PinState, hub: PinState['hub']): PinState {
  const found: PinState = { ...pin, hub: hub ?? null, lookup: undefined };
  if (!hub?.id) return { ...found, lastPlaceId: '', isOutsideArea: true, button: 'disabled' };
  if (pin.shouldSkipRegionChange && pin.googleAddress) {
    return { ...found, isOutsideArea: false, button: 'enabled' };
  }
  return pin.region ? loadAddressFromGoogle(found, pin.region) : found;
}

function settle(pin: PinState, settled: SettledCamera): PinState {
  const { origin, region, lookup, failedLookup, shouldSkipRegionChange, lastPlaceId } = pin;
  // Where the map happens to be does not stand in for the place that the customer has asked for.
  const isPlaceWanted = shouldSkipRegionChange && isSearch(lookup ?? failedLookup);
  const isAtOrigin = origin && isSameSpot(settled.center, origin);
  if (isPlaceWanted || isAtOrigin || isSamePoint(settled.center, region))
    return { ...pin, settled };
  const kept = { settled, lastPlaceId: shouldSkipRegionChange ? lastPlaceId : '' };
  return handleHubByCoordinates({ ...pin, ...kept }, settled.center);
}

function failLookup(pin: PinState): PinState {
  const { lookup, shouldSkipRegionChange, googleAddress, isOutsideArea } = pin;
  const isAddressKnown = shouldSkipRegionChange && googleAddress && !isOutsideArea;
  // Moving the pin to try again would lose a given address, and Confirm looks the hub up itself.
  if (lookup?.find === 'hub' && isAddressKnown) {
    return { ...pin, lookup: undefined, hub: undefined, button: 'enabled' };
  }
  // The address in the field may not be the pin's, so it cannot be confirmed.
  return { ...pin, lookup: undefined, failedLookup: lookup, button: 'failed' };
}

const retry = (pin: PinState): PinState => ({
  ...pin,
  button: 'loading',
  lookup: pin.failedLookup,
  failedLookup: undefined,
});

/** The pin after an event. A new `lookup` in it is to be sent. */
export function reducePin(pin: PinState, event: PinEvent): PinState {
  switch (event.type) {
    case 'focused': {
      const { params } = event;
      if (pin.appliedParams === params) return resume(pin);
      return { ...applyParams(pin, params), appliedParams: params };
    }
    case 'blurred':
      // The map view is built anew on each focus, and must start where the customer left the pin.
      return pin.region ? { ...pin, camera: { center: pin.region, zoom: DEFAULT_ZOOM } } : pin;
    case 'cameraSettled':
      return settle(pin, event.camera);
    case 'mapTouched':
      return touchMap(pin);
    case 'zoomed':
      return { ...pin, camera: { center: pin.region ?? pin.camera.center, zoom: event.zoom } };
    case 'phoneLocated':
      return isWaitingForPosition(pin) && isPrecise(event.position)
        ? sendTo(pin, event.position)
        : pin;
    case 'sentTo':
      return sendTo(pin, event.point);
    case 'textEdited':
      return { ...pin, typedText: event.text, renderAddressDetails: false };
    case 'fieldLeft':
      return leaveField(pin, event.near);
    case 'suggestionPicked':
      return handleSuggestionPress(pin, event.placeId, event.text);
    case 'hubFound':
      return applyHub(pin, event.hub);
    case 'addressFound':
      return handleGoogleAddressResponse(pin, event.address);
    case 'placeFound':
      return showAddress(pin, event.address, event.placeId);
    case 'nothingFound':
      return { ...pin, lookup: undefined, failedLookup: pin.lookup, button: 'rejected' };
    case 'lookupFailed':
      return failLookup(pin);
    case 'retried':
      return retry(pin);
    case 'confirmed':
      return { ...pin, button: 'disabled' };
    case 'rejected':
      return { ...pin, button: 'rejected' };
    case 'confirmationFailed':
      // Unless the pin has moved on.
      return pin.button === 'disabled' && !pin.isOutsideArea ? { ...pin, button: 'enabled' } : pin;
  }
}
