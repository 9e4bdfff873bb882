import {
  type AllPolygonsFromHubConfigQuery,
  useAllPolygonsFromHubConfigQuery,
} from '@/api/operations.generated';
import { MapPolygon } from '@/platform/maps/MapView';
import { Colors } from '@/ui/theme';

/** The server's points have the latitude first, unlike GeoJSON. */
const toRing = (points?: number[][] | null) =>
  (points ?? []).map(([latitude = 0, longitude = 0]) => ({ latitude, longitude }));

export const transformPolygonObject = (polygons?: AllPolygonsFromHubConfigQuery['polygons']) =>
  (polygons ?? []).map(({ outer, inner }) => ({
    outer: toRing(outer),
    inner: (inner ?? []).map(toRing),
  }));

function usePolygonsData() {
  const { data } = useAllPolygonsFromHubConfigQuery({ fetchPolicy: 'no-cache' });
  return transformPolygonObject(data?.polygons);
}

/** Only drawn: whether a point is served is decided by the hub lookup. */
export function DeliveryAreas() {
  return usePolygonsData().map(({ outer, inner }, index) => (
    <MapPolygon
      key={index}
      coordinates={outer}
      holes={inner}
      zIndex={1}
      strokeWidth={3}
      strokeColor={Colors.accentPrimary400}
      fillColor={Colors.polygon}
    />
  ));
}
