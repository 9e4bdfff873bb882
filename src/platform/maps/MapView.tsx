import { createContext, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewInstance } from 'react-native';
import { getCurrentPosition } from '../device/location';
import type { BrowserMap } from './browserMap';
import type { MapPolygonProps, MapViewProps } from './mapTypes';

const RETRY_DELAY_MS = 3000;
const DOT_FIX = { enableHighAccuracy: true, timeoutMs: 15_000, maximumAgeMs: 0 };

const MapContext = createContext<BrowserMap | undefined>(undefined);

export function MapView({ camera, showsUserLocation, children, ...props }: MapViewProps) {
  const box = useRef<ViewInstance>(null);
  const [map, setMap] = useState<BrowserMap>();
  const onCameraSettled = useEffectEvent(props.onCameraSettled);
  const onTouchStart = useEffectEvent(props.onTouchStart);
  const onUserLocationChange = useEffectEvent(props.onUserLocationChange);
  const { accessibilityLabel } = props;

  useEffect(() => {
    let created: BrowserMap | undefined;
    let retry: ReturnType<typeof setTimeout>;
    let isRemoved = false;
    // Loaded on demand: most launches show no map.
    const load = async () => {
      const loaded = await import('./browserMap').catch(() => undefined);
      if (isRemoved) return;
      if (!loaded) retry = setTimeout(() => void load(), RETRY_DELAY_MS);
      created = loaded?.createBrowserMap(box.current as unknown as HTMLElement, {
        accessibilityLabel,
        onCameraSettled: (settled) => onCameraSettled(settled),
        onTouchStart: () => onTouchStart(),
      });
      setMap(created);
    };
    void load();
    return () => {
      isRemoved = true;
      clearTimeout(retry);
      created?.remove();
    };
  }, [accessibilityLabel]);

  useEffect(() => map?.moveTo(camera), [map, camera]);

  useEffect(() => {
    if (!map || !showsUserLocation) return;
    let isCurrent = true;
    const show = async () => {
      const position = await getCurrentPosition(DOT_FIX).catch(() => undefined);
      if (!position || !isCurrent) return;
      map.showUser(position);
      onUserLocationChange(position);
    };
    void show();
    return () => {
      isCurrent = false;
      map.showUser(undefined);
    };
  }, [map, showsUserLocation]);

  return (
    <View style={styles.frame}>
      <View ref={box} style={StyleSheet.absoluteFill} />
      {!map && <ActivityIndicator color={props.loadingIndicatorColor} style={styles.loader} />}
      <MapContext value={map}>{children}</MapContext>
    </View>
  );
}

export function MapPolygon(polygon: MapPolygonProps) {
  const map = use(MapContext);
  useEffect(() => map?.addPolygon(polygon), [map, polygon]);
  return null;
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, backgroundColor: '#ebe6da' },
  loader: { marginTop: '60%' },
});
