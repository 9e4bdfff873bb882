import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import NativeMap, { PROVIDER_GOOGLE, Polygon, type Region } from 'react-native-maps';
import type { MapPolygonProps, MapViewProps } from './mapTypes';

export function MapView({ camera, onCameraSettled, onUserLocationChange, ...props }: MapViewProps) {
  const map = useRef<NativeMap>(null);
  const [initialCamera] = useState(camera);
  // The native map ignores a camera move until it is ready.
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    if (isReady && camera !== initialCamera) map.current?.animateCamera(camera);
  }, [camera, initialCamera, isReady]);

  const reportCamera = async ({ latitude, longitude }: Region) => {
    const read = await map.current?.getCamera().catch(() => undefined);
    const center = read?.center ?? { latitude, longitude };
    const screenPoint = await map.current?.pointForCoordinate(center).catch(() => undefined);
    if (map.current) onCameraSettled({ center, zoom: read?.zoom ?? camera.zoom, screenPoint });
  };

  return (
    <NativeMap
      {...props}
      ref={map}
      provider={PROVIDER_GOOGLE}
      style={StyleSheet.absoluteFill}
      initialCamera={{ ...initialCamera, heading: 0, pitch: 0, altitude: 0 }}
      showsMyLocationButton={false}
      showsCompass={false}
      pitchEnabled={false}
      zoomEnabled
      moveOnMarkerPress={false}
      loadingEnabled
      cacheEnabled={false}
      onMapReady={() => setIsReady(true)}
      onRegionChangeComplete={(region) => void reportCamera(region)}
      onUserLocationChange={({ nativeEvent: { coordinate } }) =>
        coordinate && onUserLocationChange(coordinate)
      }
    />
  );
}

export function MapPolygon(props: MapPolygonProps) {
  return <Polygon {...props} />;
}
