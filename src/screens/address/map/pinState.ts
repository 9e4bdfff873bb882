import type { HubByCoordinatesFromHubConfigQuery } from '@/api/operations.generated';
import type { RootStackParamList } from '@/navigation/routes';
import type { Coordinates } from '@/platform/device/locationTypes';
import type { Camera, SettledCamera } from '@/platform/maps/mapTypes';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { mapLocationOf } from '../defaultRegion';
import type { LocatedAddress } from '../places/placeLookups';

export const DEFAULT_ZOOM = 19;

export type MapParams = NonNullable<RootStackParamList['MapScreen']>;

/** What is asked for the pin, one at a time: a newer lookup replaces it. */
export type PinLookup =
  | { find: 'hub' | 'address'; point: Coordinates }
  | { find: 'place'; placeId: string; text: string };

export interface PinState {
  /** Where the map was last told to go. */
  camera: Camera;
  /** Where it came to rest. */
  settled?: SettledCamera;
  /** The pin's position. */
  region?: Coordinates;
  /** The hub that serves `region`; null when none does. */
  hub?: HubByCoordinatesFromHubConfigQuery['hubByCoordinates'];
  /** What "Confirm Location" confirms. */
  googleAddress?: LocatedAddress;
  /** The field's text; undefined while it says that the pin is outside every delivery area. */
  inputValue?: string;
  isOutsideArea: boolean;
  /**
   * The Confirm button. "failed" sends `failedLookup` again; "rejected" is disabled, with the field's
   * error shown.
   */
  button: 'loading' | 'enabled' | 'disabled' | 'failed' | 'rejected';
  lookup?: PinLookup;
  failedLookup?: PinLookup;
  /** On while the address was given or picked, so that reverse geocoding does not replace it. */
  shouldSkipRegionChange: boolean;
  /** On from the return from the details form until the customer next acts on the map or field. */
  renderAddressDetails: boolean;
  lastPlaceId: string;
  appliedParams?: MapParams;
}

export type PinEvent =
  | { type: 'focused'; params: MapParams }
  | { type: 'blurred' }
  | { type: 'cameraSettled'; camera: SettledCamera }
  | { type: 'mapTouched' }
  | { type: 'zoomed'; zoom: number }
  | { type: 'sentTo'; point: Coordinates }
  | { type: 'textEdited'; text: string }
  | { type: 'suggestionPicked'; placeId: string; text: string }
  | { type: 'hubFound'; point: Coordinates; hub: PinState['hub'] }
  | { type: 'addressFound'; address: LocatedAddress }
  | { type: 'placeFound'; placeId: string; address: LocatedAddress }
  | { type: 'lookupFailed' }
  | { type: 'retried' }
  | { type: 'confirmed' }
  | { type: 'rejected' }
  | { type: 'confirmationFailed' };

export const isSamePoint = (a: Coordinates, b?: Coordinates) =>
  a.latitude === b?.latitude && a.longitude === b.longitude;

const textOf = (address?: DeliveryAddress) =>
  address?.selectedAddress || address?.formattedAddress || '';

export const startPin = ({ location, address }: MapParams): PinState => ({
  camera: { center: location ?? mapLocationOf(), zoom: DEFAULT_ZOOM },
  inputValue: textOf(address),
  isOutsideArea: false,
  button: 'loading',
  shouldSkipRegionChange: false,
  renderAddressDetails: false,
  lastPlaceId: '',
});

const handleHubByCoordinates = (pin: PinState, point: Coordinates): PinState => ({
  ...pin,
  region: point,
  button: 'loading',
  lookup: { find: 'hub', point },
});

const loadAddressFromGoogle = (pin: PinState, point: Coordinates): PinState => ({
  ...pin,
  lookup: { find: 'address', point },
});

const sendTo = (pin: PinState, center: Coordinates): PinState => ({
  ...pin,
  camera: { center, zoom: DEFAULT_ZOOM },
  shouldSkipRegionChange: false,
  renderAddressDetails: false,
});

const handleGoogleAddressResponse = (pin: PinState, googleAddress: LocatedAddress): PinState => ({
  ...pin,
  googleAddress,
  inputValue: textOf(googleAddress),
  isOutsideArea: false,
  button: 'enabled',
  lookup: undefined,
});

/** Puts the pin on an address that is known already. */
function showAddress(pin: PinState, address: LocatedAddress): PinState {
  const center = { latitude: address.lat, longitude: address.lng };
  return {
    ...handleHubByCoordinates(handleGoogleAddressResponse(pin, address), center),
    camera: { center, zoom: DEFAULT_ZOOM },
    shouldSkipRegionChange: true,
  };
}

function handleSuggestionPress(pin: PinState, placeId: string, text: string): PinState {
  const picked = {
    ...pin,
    inputValue: pin.isOutsideArea ? undefined : text,
    renderAddressDetails: false,
  };
  if (placeId === pin.lastPlaceId) return picked;
  const lookup: PinLookup = { find: 'place', placeId, text };
  return { ...picked, shouldSkipRegionChange: true, button: 'loading', lookup };
}

function applyParams(pin: PinState, params: MapParams): PinState {
  const { address, location, autoCompletePlaceId, focusOnMyLocation } = params;
  const point = location ?? mapLocationOf();
  if (!address?.formattedAddress) {
    const isElsewhere = location && !isSamePoint(location, pin.camera.center);
    const placed = isElsewhere ? sendTo(pin, location) : pin;
    const disabled: PinState = { ...placed, button: 'disabled', lookup: undefined };
    return focusOnMyLocation ? disabled : loadAddressFromGoogle(disabled, point);
  }
  if (autoCompletePlaceId)
    return handleSuggestionPress(pin, autoCompletePlaceId, address.formattedAddress);
  if (!location && focusOnMyLocation) return pin;
  return showAddress(pin, { ...address, lat: point.latitude, lng: point.longitude });
}

/** Back from the details form, pin and address stay as they were confirmed. */
function resume(pin: PinState): PinState {
  // Its outcome was dropped while another screen was in front, so it is asked for again.
  if (pin.lookup) return { ...pin, lookup: { ...pin.lookup } };
  if (!pin.googleAddress || pin.isOutsideArea) return pin;
  return { ...pin, renderAddressDetails: true, shouldSkipRegionChange: true, button: 'enabled' };
}

const isPlaceMissing = ({ button, failedLookup }: PinState): boolean =>
  button === 'failed' && failedLookup?.find === 'place';

/** Puts back the text that the customer had changed or cleared. */
function leaveField(pin: PinState): PinState {
  const { hub, region, googleAddress, inputValue, lookup, renderAddressDetails } = pin;
  if (lookup?.find === 'hub') return { ...pin, shouldSkipRegionChange: false };
  const restored = {
    ...pin,
    shouldSkipRegionChange: false,
    renderAddressDetails: false,
    inputValue: hub === null ? undefined : textOf(googleAddress),
  };
  const isOutdated =
    hub && region && (inputValue === '' || renderAddressDetails || isPlaceMissing(pin));
  return isOutdated ? loadAddressFromGoogle(restored, region) : restored;
}

function applyHub(pin: PinState, hub: PinState['hub']): PinState {
  const found: PinState = { ...pin, hub: hub ?? null, lookup: undefined };
  if (!hub?.id) {
    const outside = { lastPlaceId: '', isOutsideArea: true, inputValue: undefined };
    return { ...found, ...outside, button: 'disabled' };
  }
  if (pin.shouldSkipRegionChange && pin.googleAddress) return { ...found, button: 'enabled' };
  return pin.region ? loadAddressFromGoogle(found, pin.region) : found;
}

function settle(pin: PinState, settled: SettledCamera): PinState {
  const { region, lookup, shouldSkipRegionChange, lastPlaceId } = pin;
  // Where the map happens to be does not stand in for the place that the customer has picked.
  const isPlaceWanted = shouldSkipRegionChange && (lookup?.find === 'place' || isPlaceMissing(pin));
  if (isPlaceWanted || isSamePoint(settled.center, region)) return { ...pin, settled };
  const kept = { settled, lastPlaceId: shouldSkipRegionChange ? lastPlaceId : '' };
  return handleHubByCoordinates({ ...pin, ...kept }, settled.center);
}

function failLookup(pin: PinState): PinState {
  const { lookup, shouldSkipRegionChange, googleAddress } = pin;
  // Moving the pin to try again would lose a given address, and Confirm looks the hub up itself.
  if (lookup?.find === 'hub' && shouldSkipRegionChange && googleAddress) {
    return { ...pin, lookup: undefined, hub: undefined, button: 'enabled' };
  }
  // The address in the field may not be the pin's, so it cannot be confirmed.
  return { ...pin, lookup: undefined, failedLookup: lookup, button: 'failed' };
}

const retry = (pin: PinState): PinState => ({
  ...pin,
  button: 'loading',
  lookup: pin.failedLookup,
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
      return leaveField(pin);
    case 'zoomed':
      return { ...pin, camera: { center: pin.region ?? pin.camera.center, zoom: event.zoom } };
    case 'sentTo':
      return sendTo(pin, event.point);
    case 'textEdited':
      return { ...pin, inputValue: event.text, renderAddressDetails: false };
    case 'suggestionPicked':
      return handleSuggestionPress(pin, event.placeId, event.text);
    case 'hubFound':
      return applyHub(pin, event.hub);
    case 'addressFound':
      return handleGoogleAddressResponse(pin, event.address);
    case 'placeFound':
      return { ...showAddress(pin, event.address), lastPlaceId: event.placeId };
    case 'lookupFailed':
      return failLookup(pin);
    case 'retried':
      return retry(pin);
    case 'confirmed':
      return { ...pin, button: 'disabled' };
    case 'rejected':
      return { ...pin, button: 'rejected' };
    case 'confirmationFailed':
      return pin.lookup ? pin : { ...pin, button: 'enabled' };
  }
}
