import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useText } from '@/i18n/useText';
import { useRouteParams } from '@/navigation/useRouteParams';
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
import { DEFAULT_ZOOM, isSamePoint } from './pinState';
import { useConfirmLocation } from './useConfirmLocation';
import { usePinAddress } from './usePinAddress';

/** The customer moves the map under a fixed pin, and confirms the address there. */
export function MapScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<'MapScreen'>();
  const t = useText();
  const isFocused = useIsFocused();
  const [isDialogOpen, setIsDialogOpen] = useState(false);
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
  const hasSignOutNotice = notice !== undefined && notice !== 'ERROR';
  useTrackMapScreenViewed();

  const start = params.location ?? mapLocationOf();
  const isAtDefaultCentre = isSamePoint(start, mapLocationOf());
  const { location, permissionResult } = useLocation({
    currentPosition: start,
    shouldWait: false,
    isFirstRender: pin.isFirstRender,
    onPermissionChangeWithAppState: () => setIsDialogOpen(false),
  });

  const hasAddress = Boolean(useAppSelector(selectDeliveryAddress).lat);
  const followsDevice = useRef(
    params.focusOnMyLocation || (!hasAddress && isAtDefaultCentre && !params.autoCompletePlaceId),
  );
  const followDevice = (position: Coordinates) => {
    if (!followsDevice.current) return;
    followsDevice.current = false;
    pin.report({ type: 'sentTo', point: position });
  };
  const onLocationButtonClick = () => {
    if (permissionResult === 'granted' && location) pin.report({ type: 'sentTo', point: location });
    else if (permissionResult) setIsDialogOpen(true);
  };

  return (
    <Screen testID="map-screen">
      {isFocused && (
        <MapView
          camera={pin.camera}
          accessibilityLabel={t('Map')}
          loadingIndicatorColor={Colors.accentSecondary300}
          showsUserLocation={permissionResult === 'granted'}
          onCameraSettled={(camera) => pin.report({ type: 'cameraSettled', camera })}
          onUserLocationChange={followDevice}
          onTouchStart={() => {
            Keyboard.dismiss();
            pin.report({ type: 'mapTouched' });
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
          coordinates={isAtDefaultCentre ? location : pin.region}
          outsideOfDeliveryArea={pin.isOutsideArea}
          isInValidAddress={pin.button === 'rejected'}
          isInvalidNotCompleteAddress={pin.isInvalidNotCompleteAddress}
          disabledButton={pin.button !== 'enabled'}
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
      <LocationServiceDialog isOpen={isDialogOpen} onClose={() => setIsDialogOpen(false)} />
    </Screen>
  );
}
