import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useText } from '@/i18n/useText';
import { useRouteParams } from '@/navigation/useRouteParams';
import { announce } from '@/platform/device/announce';
import type { Coordinates } from '@/platform/device/locationTypes';
import { MapView } from '@/platform/maps/MapView';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { Screen } from '@/ui';
import { Colors } from '@/ui/theme';
import { mapLocationOf } from '../defaultRegion';
import { useLocation } from '../location/useLocation';
import { DeliveryAreas } from './DeliveryAreas';
import { LocationServiceDialog } from './LocationServiceDialog';
import { MapContainer } from './MapContainer';
import { MapFooter } from './MapFooter';
import { type MapNotice, MapNotificationToast, OutsideAreaToast } from './MapToasts';
import { useTrackMapScreenViewed } from './mapTracking';
import { DEFAULT_ZOOM, isPrecise } from './pinState';
import { useConfirmLocation } from './useConfirmLocation';
import { usePinAddress } from './usePinAddress';

/** The customer moves the map under a fixed pin, and confirms the address there. */
export function MapScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<'MapScreen'>();
  const t = useText();
  const isFocused = useIsFocused();
  /** Undefined until the customer has opened or closed the dialog. */
  const [isDialogOpen, setIsDialogOpen] = useState<boolean>();
  const [notice, setNotice] = useState<MapNotice | undefined>(
    params.hasLookupFailed ? 'ERROR' : undefined,
  );

  // A sign-out notice is not replaced: its closing completes the confirmation.
  const showError = () => setNotice((shown) => shown ?? 'ERROR');

  const pin = usePinAddress(params, showError);
  const { onConfrim, isConfirming, onValidationComplete } = useConfirmLocation({
    params,
    pin,
    showNotice: setNotice,
  });
  const foundText = pin.canConfirm ? pin.inputValue : '';
  useEffect(() => {
    if (foundText) announce(foundText);
  }, [foundText]);
  const hasSignOutNotice = notice !== undefined && notice !== 'ERROR';
  useTrackMapScreenViewed();

  const { location, permissionResult } = useLocation({
    shouldWait: false,
    isFirstRender: pin.isFirstRender,
    onPermissionChangeWithAppState: () => setIsDialogOpen(false),
  });
  /** The newest position: the map goes on reporting it after the fix. */
  const phonePosition = useRef<Coordinates>(undefined);
  const onPhoneLocated = (position: Coordinates) => {
    phonePosition.current = position;
    pin.report({ type: 'phoneLocated', position });
  };
  const onFix = useEffectEvent(onPhoneLocated);
  useEffect(() => {
    if (location) onFix(location);
  }, [location]);

  const isLocated = permissionResult === 'granted' && location && isPrecise(location);
  const isPositionMissing =
    params.focusOnMyLocation && pin.isWaitingForPosition && permissionResult && !isLocated;
  const onLocationButtonClick = () => {
    const point = permissionResult === 'granted' ? phonePosition.current : undefined;
    if (point && isPrecise(point)) pin.report({ type: 'sentTo', point });
    else if (permissionResult) setIsDialogOpen(true);
  };
  const home = mapLocationOf(useAppSelector(selectDeliveryAddress));
  const searchCentre = (!params.location && location) || pin.region || home;

  return (
    <Screen testID="map-screen">
      {isFocused && (
        <MapView
          camera={pin.camera}
          accessibilityLabel={t('Map')}
          loadingIndicatorColor={Colors.accentSecondary300}
          showsUserLocation={permissionResult === 'granted'}
          onCameraSettled={(camera) => pin.report({ type: 'cameraSettled', camera })}
          onUserLocationChange={onPhoneLocated}
          onTouchStart={() => {
            // First, or the text that the field is left with would be looked up.
            pin.report({ type: 'mapTouched' });
            Keyboard.dismiss();
          }}
        >
          <DeliveryAreas />
        </MapView>
      )}
      <MapContainer
        cameraCenter={pin.settled?.screenPoint}
        zoomCamera={pin.settled?.zoom ?? DEFAULT_ZOOM}
        onUpdateZoom={(zoom) => pin.report({ type: 'zoomed', zoom })}
        onBackPress={params.backButton ? navigation.goBack : undefined}
        toasts={
          <>
            <OutsideAreaToast isOutside={pin.isOutsideArea} />
            <MapNotificationToast
              notice={notice}
              onClose={() => {
                setNotice(undefined);
                if (hasSignOutNotice) onValidationComplete();
              }}
            />
          </>
        }
      >
        <MapFooter
          inputValue={pin.inputValue}
          inputHandler={(text) => pin.report({ type: 'textEdited', text })}
          onFieldLeft={() => pin.report({ type: 'fieldLeft', near: searchCentre })}
          coordinates={searchCentre}
          isOutOfAreaTextShown={pin.isOutOfAreaTextShown}
          isLookingUp={Boolean(pin.lookup) || (pin.isWaitingForPosition && !permissionResult)}
          isInValidAddress={pin.button === 'rejected'}
          isInvalidNotCompleteAddress={pin.isInvalidNotCompleteAddress}
          disabledButton={!pin.canConfirm}
          buttonLoading={pin.button === 'loading' || isConfirming || hasSignOutNotice}
          onSuggestionPress={(placeId, text) =>
            pin.report({ type: 'suggestionPicked', placeId, text })
          }
          onSearchError={showError}
          onLocationButtonClick={onLocationButtonClick}
          onPress={onConfrim}
          onRetry={pin.button === 'failed' ? () => pin.report({ type: 'retried' }) : undefined}
        />
      </MapContainer>
      <LocationServiceDialog
        isOpen={isDialogOpen ?? Boolean(isPositionMissing)}
        onClose={() => setIsDialogOpen(false)}
      />
    </Screen>
  );
}
