import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard } from 'react-native';
import {
  type HubByCoordinatesFromHubConfigQuery,
  useHubByCoordinatesFromHubConfigLazyQuery,
} from '@/api/operations.generated';
import { useStableCallback } from '@/lib/useStableCallback';
import type { RootStackParamList } from '@/navigation/routes';
import type { Coordinates } from '@/platform/device/locationTypes';
import type { Camera, SettledCamera } from '@/platform/maps/mapTypes';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import {
  type LocatedAddress,
  getAddressFromGoogle,
  resolveSuggestion,
} from '../places/placeLookups';
import { acceptAddress } from './acceptAddress';
import { mapLocationOf } from './defaultRegion';
import { trackPinLookup } from './mapTracking';

export const DEFAULT_ZOOM = 19;

export type MapParams = NonNullable<RootStackParamList['MapScreen']>;
export type PinAddress = ReturnType<typeof usePinAddress>;

/** The Confirm button. "rejected" is disabled, with the field's error shown. */
type ButtonState = 'loading' | 'enabled' | 'disabled' | 'rejected';

export const isSamePoint = (a: Coordinates, b?: Coordinates) =>
  a.latitude === b?.latitude && a.longitude === b.longitude;

const textOf = (address?: DeliveryAddress) =>
  address?.selectedAddress || address?.formattedAddress || '';

const placedAt = (address: DeliveryAddress, { latitude, longitude }: Coordinates) => ({
  ...address,
  lat: latitude,
  lng: longitude,
});

export function useOutOfDeliveryAreaMessage(): string {
  return useIntl().formatMessage({
    id: 'Si/0aa',
    defaultMessage: 'Please try a different address!',
  });
}

/** The pin's position, and the hub and address that were found for it. */
export function usePinAddress(params: MapParams, onLookupError: () => void) {
  const outOfAreaText = useOutOfDeliveryAreaMessage();
  const [camera, setMapCamera] = useState<Camera>({
    center: params.location ?? mapLocationOf(),
    zoom: DEFAULT_ZOOM,
  });
  const [settled, setSettled] = useState<SettledCamera>();
  const [region, setRegion] = useState<Coordinates>();
  const [hub, setHub] = useState<HubByCoordinatesFromHubConfigQuery['hubByCoordinates']>();
  const [googleAddress, setGoogleAddress] = useState<LocatedAddress>();
  const [inputValue, setInputValue] = useState(textOf(params.address));
  const [isOutsideArea, setIsOutsideArea] = useState(false);
  const [button, setButton] = useState<ButtonState>('loading');

  /** On while the address was given or picked, so that reverse geocoding does not replace it. */
  const shouldSkipRegionChange = useRef(false);
  /** On from the return from the details form until the customer next acts on the map or field. */
  const renderAddressDetails = useRef(false);
  const lastPlaceId = useRef('');
  const latestGeocoding = useRef<Coordinates>(undefined);

  const handleGoogleAddressResponse = (address: LocatedAddress) => {
    setGoogleAddress(address);
    setInputValue(textOf(address));
    setIsOutsideArea(false);
    setButton('enabled');
  };

  /** The address in the field may not be the pin's, so it cannot be confirmed. */
  const failLookup = () => {
    setButton('disabled');
    onLookupError();
  };

  const loadAddressFromGoogle = async (point: Coordinates) => {
    latestGeocoding.current = point;
    const address = await getAddressFromGoogle(point.latitude, point.longitude).catch(() => null);
    // A response for a point that the pin has left would confirm the wrong address.
    if (latestGeocoding.current !== point) return;
    if (address) handleGoogleAddressResponse(placedAt(address, point));
    else failLookup();
  };

  const [lookUpHub, { loading: isLookingUp }] = useHubByCoordinatesFromHubConfigLazyQuery({
    fetchPolicy: 'no-cache',
    onError: () => {
      if (!shouldSkipRegionChange.current || !googleAddress) return failLookup();
      // Moving the pin to try again would lose a given address, and Confirm looks the hub up itself.
      setHub(undefined);
      setButton('enabled');
      onLookupError();
    },
    onCompleted: ({ hubByCoordinates }) => {
      if (!region) return;
      setHub(hubByCoordinates ?? null);
      trackPinLookup(region, Boolean(hubByCoordinates?.id));
      if (!hubByCoordinates?.id) {
        lastPlaceId.current = '';
        setIsOutsideArea(true);
        setInputValue(outOfAreaText);
        setButton('disabled');
      } else if (!shouldSkipRegionChange.current) void loadAddressFromGoogle(region);
      else if (googleAddress) setButton('enabled');
    },
  });

  const handleHubByCoordinates = (point: Coordinates) => {
    latestGeocoding.current = undefined;
    setRegion(point);
    setButton('loading');
    void lookUpHub({ variables: { lat: String(point.latitude), lng: String(point.longitude) } });
  };

  /** Puts the pin on an address that is known already. */
  const showAddress = (address: LocatedAddress) => {
    const center = { latitude: address.lat, longitude: address.lng };
    shouldSkipRegionChange.current = true;
    handleGoogleAddressResponse(address);
    handleHubByCoordinates(center);
    setMapCamera({ center, zoom: DEFAULT_ZOOM });
  };

  const handleSuggestionPress = async (placeId: string, text: string) => {
    if (placeId === lastPlaceId.current) return;
    shouldSkipRegionChange.current = true;
    latestGeocoding.current = undefined;
    setButton('loading');
    const address = await resolveSuggestion(placeId, text);
    if (address) {
      lastPlaceId.current = placeId;
      showAddress(address);
    } else {
      shouldSkipRegionChange.current = false;
      failLookup();
    }
  };

  const moveTo = ({ latitude, longitude }: Coordinates) => {
    shouldSkipRegionChange.current = false;
    renderAddressDetails.current = false;
    setMapCamera({ center: { latitude, longitude }, zoom: DEFAULT_ZOOM });
  };

  const applyParams = ({
    address,
    location,
    autoCompletePlaceId,
    focusOnMyLocation,
  }: MapParams) => {
    const point = location ?? mapLocationOf();
    if (!address?.formattedAddress) {
      setButton('disabled');
      if (location && !isSamePoint(location, camera.center)) moveTo(location);
      if (!focusOnMyLocation) void loadAddressFromGoogle(point);
    } else if (autoCompletePlaceId) {
      void handleSuggestionPress(autoCompletePlaceId, address.formattedAddress);
    } else if (location || !focusOnMyLocation) showAddress(placedAt(address, point));
  };

  /** Back from the details form, pin and address stay as they were confirmed. */
  const resume = () => {
    if (!googleAddress || isOutsideArea) return;
    renderAddressDetails.current = true;
    shouldSkipRegionChange.current = true;
    setButton('enabled');
  };

  const appliedParams = useRef<MapParams>(undefined);
  const onFocus = useStableCallback((current: MapParams) => {
    if (appliedParams.current === current) return resume();
    appliedParams.current = current;
    applyParams(current);
  });
  // The map view is built anew on each focus, and must start where the customer left the pin.
  const onBlur = useStableCallback(() => {
    if (region) setMapCamera({ center: region, zoom: DEFAULT_ZOOM });
  });
  useFocusEffect(
    useCallback(() => {
      onFocus(params);
      return onBlur;
    }, [onFocus, onBlur, params]),
  );

  const onCameraSettled = (settledCamera: SettledCamera) => {
    setSettled(settledCamera);
    if (isSamePoint(settledCamera.center, region)) return;
    if (!shouldSkipRegionChange.current) lastPlaceId.current = '';
    handleHubByCoordinates(settledCamera.center);
  };

  /** Leaves the text field, and puts back the text that the customer had changed or cleared. */
  const onMapTouch = () => {
    Keyboard.dismiss();
    shouldSkipRegionChange.current = false;
    if (isLookingUp) return;
    setInputValue(hub === null ? outOfAreaText : textOf(googleAddress));
    if (hub && region && (!inputValue || renderAddressDetails.current)) {
      void loadAddressFromGoogle(region);
    }
    renderAddressDetails.current = false;
  };

  const allowIncompleteAddress = Boolean(hub?.hubConfiguration?.allowIncompleteAddress);
  const acceptedAddress = googleAddress && acceptAddress(googleAddress, allowIncompleteAddress);

  return {
    camera,
    cameraCenter: settled?.screenPoint,
    zoomCamera: settled?.zoom ?? DEFAULT_ZOOM,
    region,
    hubId: hub?.id,
    isOutsideArea,
    isFirstRender: !googleAddress && hub !== null,
    acceptedAddress,
    // Off only for an incomplete address that the hub allows: `acceptAddress` returns it as a copy.
    isInvalidNotCompleteAddress: !acceptedAddress || acceptedAddress === googleAddress,
    inputValue,
    editText: (text: string) => {
      renderAddressDetails.current = false;
      setInputValue(text);
    },
    button,
    setButton,
    onCameraSettled,
    onMapTouch,
    handleSuggestionPress: (placeId: string, text: string) =>
      void handleSuggestionPress(placeId, text),
    moveTo,
    zoomTo: (zoom: number) => setMapCamera({ center: region ?? camera.center, zoom }),
  };
}
