/*
 * Answers the app's map requests from the simulated town. `serveMaps` picks the operation by path;
 * each one finds places through the town's search or by coordinates, then reshapes them as JSON,
 * while tiles are drawn as SVG. Place details and reverse geocoding share `componentsOf` and
 * differ in the field names they give its parts. Coordinates from clients go through `pointFrom`
 * before they are used.
 */
import { type Place, areaOf, placeAt } from '../town/places.ts';
import { findPlace, placeIdOf, searchPlaces } from '../town/search.ts';
import { drawMapTile } from '../town/tiles.ts';
import type { Point } from '../world/shop.ts';
import type { Handler } from './createApp.ts';

const MAX_LATITUDE = 85;
/**
 * Longer input is cut to this length, not refused.
 */
const MAX_INPUT_LENGTH = 200;

const refuse = (status: number, message: string) =>
  Response.json({ error: { code: status, message } }, { status });

/**
 * Accepts numbers or numeric text. A missing coordinate becomes NaN, which fails both comparisons,
 * so the result is undefined just as for one out of range.
 */
function pointFrom(lat: unknown, lng: unknown): Point | undefined {
  const point: Point = [Number(lat), Number(lng)];
  return Math.abs(point[0]) <= MAX_LATITUDE && Math.abs(point[1]) <= 180 ? point : undefined;
}

const formatted = (place: Place) => `${place.title} - ${areaOf(place)}`;

function componentsOf({ town: { place }, houseNumber, route, neighborhood, zip }: Place) {
  const components: [types: string[], long: string | undefined, short?: string][] = [
    [['street_number'], houseNumber?.toString()],
    [['route'], route],
    [['sublocality_level_1', 'sublocality', 'political'], neighborhood],
    [['locality', 'political'], place.city],
    [['administrative_area_level_1', 'political'], place.province, place.provinceCode],
    [['country', 'political'], place.country, place.countryCode],
    [['postal_code'], zip],
  ];
  // Parts that the place lacks are dropped, and the short form falls back to the long one: a city
  // appears twice under the same name, a province with its code.
  return components.flatMap(([types, long, short = long]) => (long ? { types, long, short } : []));
}

async function autocomplete(request: Request): Promise<Response> {
  // `Object` turns the undefined left by invalid JSON into an empty object, so a bad body ends in
  // the 400 below instead of an exception.
  const { input, locationBias } = Object(await request.json().catch(() => undefined));
  if (typeof input !== 'string' || !input.trim()) return refuse(400, 'input must be non-empty');
  const centre = locationBias?.circle?.center;
  // Without a usable centre this is undefined, and the search runs without a location.
  const near = pointFrom(centre?.latitude, centre?.longitude);
  const suggestions = searchPlaces(input.slice(0, MAX_INPUT_LENGTH), near).map((place) => ({
    placePrediction: {
      placeId: placeIdOf(place),
      text: { text: formatted(place) },
      structuredFormat: { mainText: { text: place.title }, secondaryText: { text: areaOf(place) } },
    },
  }));
  // The real service leaves an empty list out.
  return Response.json(suggestions.length ? { suggestions } : {});
}

function placeDetails(id: string): Response {
  const place = findPlace(id);
  if (!place) return refuse(404, 'There is no place with this id');
  // A place without a point or a plus code leaves those fields undefined, and JSON omits them.
  return Response.json({
    formattedAddress: formatted(place),
    addressComponents: componentsOf(place).map(({ types, long, short }) => ({
      types,
      longText: long,
      shortText: short,
    })),
    location: place.point && { latitude: place.point[0], longitude: place.point[1] },
    plusCode: place.plusCode && { globalCode: place.plusCode },
  });
}

function reverseGeocode(latlng: string): Response {
  // The text is `lat,lng`, such as `-23.5,-46.6`. Without a comma the longitude is undefined,
  // which leads to the 400.
  const [lat, lng] = latlng.split(',');
  const point = pointFrom(lat, lng);
  if (!point) return Response.json({ status: 'INVALID_REQUEST', results: [] }, { status: 400 });
  const place = placeAt(point);
  const { plusCode } = place;
  const components = [
    ...(plusCode ? [{ types: ['plus_code'], long: plusCode, short: plusCode }] : []),
    ...componentsOf(place),
  ];
  const result = {
    formatted_address: formatted(place),
    address_components: components.map(({ types, long, short }) => ({
      types,
      long_name: long,
      short_name: short,
    })),
  };
  return Response.json({ status: 'OK', results: [result] });
}

/** Place search, place details and reverse geocoding in the real services' shapes, and map tiles. */
export const serveMaps: Handler = (request) => {
  const { pathname, searchParams } = new URL(request.url);
  if (pathname === '/maps/v1/places:autocomplete') return autocomplete(request);
  if (pathname === '/maps/api/geocode/json')
    return reverseGeocode(searchParams.get('latlng') ?? '');

  // An id is a single path segment of word characters and hyphens, so a longer path falls through
  // to the tiles.
  const [, placeId] = /^\/maps\/v1\/places\/([\w-]+)$/.exec(pathname) ?? [];
  if (placeId) return placeDetails(placeId);

  // Zoom runs from 10 to 21. At 21 a map has 2,097,152 tiles per axis, so seven digits are enough
  // for x and y.
  const [, zoom, x, y] =
    /^\/maps\/tiles\/(1\d|2[01])\/(\d{1,7})\/(\d{1,7})\.svg$/.exec(pathname) ?? [];
  // Zoom is undefined when the pattern did not match; a matched zoom is non-empty text and so
  // passes this test.
  if (!zoom) return new Response('Not found', { status: 404 });
  return new Response(drawMapTile(Number(zoom), Number(x), Number(y)), {
    headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=3600' },
  });
};
