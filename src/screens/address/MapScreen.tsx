import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import type { RootStackParamList } from '@/navigation/routes';
import type { Coordinates } from '@/platform/device/locationTypes';
import { MapView } from '@/platform/maps/MapView';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { Screen } from '@/ui';
import { Colors } from '@/ui/theme';
import { useLocation } from './location/useLocation';
import { mapLocationOf } from './map/defaultRegion';
import { DeliveryAreas } from './map/DeliveryAreas';
import { LocationServiceDialog } from './map/LocationServiceDialog';
import { MapContainer } from './map/MapContainer';
import { MapFooter } from './map/MapFooter';
import { type MapNotice, MapNotificationToast, OutsideAreaToast } from './map/MapToasts';
import { useTrackMapScreenViewed } from './map/mapTracking';
import { useConfirmLocation } from './map/useConfirmLocation';
import { type MapParams, isSamePoint, usePinAddress } from './map/usePinAddress';

type Props = NativeStackScreenProps<RootStackParamList, 'MapScreen'>;

const NO_PARAMS: MapParams = {};

/** The customer moves the map under a fixed pin, and confirms the address there. */
export function MapScreen({ navigation, route: { params = NO_PARAMS } }: Props) {
  const { formatMessage } = useIntl();
  const isFocused = useIsFocused();
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const [notice, setNotice] = useState<MapNotice | undefined>(
    params.hasLookupFailed ? 'ERROR' : undefined,
  );

  // A sign-out notice is not replaced: its closing completes the confirmation.
  const showError = () => setNotice((shown) => shown ?? 'ERROR');

  const pin = usePinAddress(params, showError);
  const confirmation = useConfirmLocation({ params, pin, showNotice: setNotice });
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
    pin.moveTo(position);
  };
  const onLocationButtonClick = () => {
    if (permissionResult === 'granted' && location) pin.moveTo(location);
    else if (permissionResult) setIsDialogOpen(true);
  };

  return (
    <Screen testID="map-screen">
      {isFocused && (
        <MapView
          camera={pin.camera}
          accessibilityLabel={formatMessage({ defaultMessage: 'Map' })}
          loadingIndicatorColor={Colors.accentSecondary300}
          showsUserLocation={permissionResult === 'granted'}
          onCameraSettled={pin.onCameraSettled}
          onUserLocationChange={followDevice}
          onTouchStart={pin.onMapTouch}
        >
          <DeliveryAreas />
        </MapView>
      )}
      <MapContainer
        cameraCenter={pin.cameraCenter}
        zoomCamera={pin.zoomCamera}
        onUpdateZoom={pin.zoomTo}
        onBackPress={params.backButton ? navigation.goBack : undefined}
        toasts={
          <>
            <OutsideAreaToast isOutside={pin.isOutsideArea} />
            <MapNotificationToast
              notice={notice}
              onClose={() => {
                setNotice(undefined);
                if (notice !== 'ERROR') confirmation.onValidationComplete();
              }}
            />
          </>
        }
      >
        <MapFooter
          inputValue={pin.inputValue}
          inputHandler={pin.editText}
          coordinates={isAtDefaultCentre ? location : pin.region}
          outsideOfDeliveryArea={pin.isOutsideArea}
          isInValidAddress={pin.button === 'rejected'}
          isInvalidNotCompleteAddress={pin.isInvalidNotCompleteAddress}
          disabledButton={pin.button !== 'enabled'}
          buttonLoading={pin.button === 'loading'}
          onSuggestionPress={pin.handleSuggestionPress}
          onSearchError={showError}
          onLocationButtonClick={onLocationButtonClick}
          onPress={confirmation.onConfrim}
        />
      </MapContainer>
      <LocationServiceDialog isOpen={isDialogOpen} onClose={() => setIsDialogOpen(false)} />
    </Screen>
  );
}
