import 'leaflet/dist/leaflet.css';
import * as L from 'leaflet';
import type { Coordinates } from '../device/locationTypes';
import { SERVER_ORIGIN } from '../services/serverOrigin';
import type { Camera, MapPolygonProps, MapViewProps } from './mapTypes';

const MIN_ZOOM = 11;
const MAX_ZOOM = 21;
/** In the marker pane, above the polygons. */
const USER_DOT = {
  pane: 'markerPane',
  radius: 8,
  weight: 3,
  color: '#fff',
  fillColor: '#1a73e8',
  fillOpacity: 1,
};

type Options = Pick<MapViewProps, 'accessibilityLabel' | 'onCameraSettled' | 'onTouchStart'>;

export type BrowserMap = ReturnType<typeof createBrowserMap>;

const toLatLng = ({ latitude, longitude }: Coordinates) => L.latLng(latitude, longitude);

/** A map over the development server's tiles. It shows nothing until the first `moveTo`. */
export function createBrowserMap(parent: HTMLElement, options: Options) {
  const stage = document.createElement('div');
  stage.style.cssText = 'height: 100%; background: none; outline: none';
  stage.setAttribute('role', 'application');
  stage.setAttribute('aria-label', options.accessibilityLabel);
  parent.append(stage);

  // Zooming keeps the centre, where the pin is.
  const map = L.map(stage, {
    zoomControl: false,
    attributionControl: false,
    minZoom: MIN_ZOOM,
    maxZoom: MAX_ZOOM,
    scrollWheelZoom: 'center',
    touchZoom: 'center',
    doubleClickZoom: 'center',
    worldCopyJump: true,
    // A resize would round the centre, which counts as a move of the pin.
    trackResize: false,
    renderer: L.svg({ padding: 1 }),
  });
  L.tileLayer(`${SERVER_ORIGIN}/maps/tiles/{z}/{x}/{y}.svg`, { maxZoom: MAX_ZOOM }).addTo(map);

  map.on('moveend', () => {
    const center = map.getCenter();
    options.onCameraSettled({
      center: { latitude: center.lat, longitude: center.lng },
      zoom: map.getZoom(),
      screenPoint: map.latLngToContainerPoint(center),
    });
  });
  stage.addEventListener('pointerdown', options.onTouchStart);
  stage.addEventListener('keydown', ({ key }) => key.startsWith('Arrow') && options.onTouchStart());

  let userDot: L.Layer | undefined;
  return {
    moveTo({ center, zoom }: Camera): void {
      // Without `reset` the move is animated and ends on a whole pixel, not at `center`.
      map.setView(toLatLng(center), zoom, { reset: true } as L.ZoomPanOptions);
    },
    showUser(position: Coordinates | undefined): void {
      userDot?.remove();
      userDot = position && L.circleMarker(toLatLng(position), { ...USER_DOT, interactive: false });
      userDot?.addTo(map);
    },
    /** Returns the function that removes the polygon. */
    addPolygon({ coordinates, holes, strokeWidth, strokeColor, fillColor }: MapPolygonProps) {
      const rings = [coordinates, ...holes].map((ring) => ring.map(toLatLng));
      const style = { weight: strokeWidth, color: strokeColor, fillColor, fillOpacity: 1 };
      const polygon = L.polygon(rings, { ...style, interactive: false }).addTo(map);
      return () => void polygon.remove();
    },
    remove(): void {
      // Leaflet ends a zoom by a timer that outlives the map, and throws unless this flag is cleared.
      Object.assign(map, { _animatingZoom: false });
      map.off('moveend').remove();
      stage.remove();
    },
  };
}
