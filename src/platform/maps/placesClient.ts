import { buildSettings } from '../buildSettings';
import { uuid } from '../device/uuid';
import { fetchInTime } from '../services/fetchInTime';
import { appIdentity } from './appIdentity';
import type { AutocompleteOptions, GeocodingResult, Place, Prediction } from './placesTypes';

const { PLACES_URL, GEOCODING_URL, PLACES_API_KEY } = buildSettings;
const ADDRESS_TYPES = ['street_address', 'route', 'premise', 'subpremise'];

const optionsDefaults: AutocompleteOptions = {
  type: '',
  useSessionToken: true,
  location: { longitude: 0, latitude: 0 },
  radius: 0,
};

interface AutocompleteResponse {
  suggestions?: {
    placePrediction?: {
      placeId: string;
      text: { text: string };
      structuredFormat?: { mainText?: { text: string }; secondaryText?: { text: string } };
    };
  }[];
}

interface PlaceResponse extends Pick<Place, 'location' | 'plusCode'> {
  formattedAddress?: string;
  addressComponents?: { longText: string; shortText: string; types?: string[] }[];
}

interface GeocodingResponse {
  status: string;
  results: {
    formatted_address: string;
    address_components?: { long_name: string; short_name: string; types: string[] }[];
  }[];
}

async function fetchJson<Body>(
  url: string,
  init?: Omit<RequestInit, 'headers'> & { headers: Record<string, string> },
): Promise<Body> {
  const headers = { ...init?.headers, ...appIdentity };
  return fetchInTime(url, { ...init, headers }, (response) => {
    if (!response.ok) throw new Error(`The places service responded with ${response.status}`);
    return response.json() as Promise<Body>;
  });
}

let sessionToken: string | undefined;

async function getAutocompletePredictions(
  query: string,
  options: Partial<AutocompleteOptions> = {},
): Promise<Prediction[]> {
  const { type, useSessionToken, location, radius } = { ...optionsDefaults, ...options };
  if (useSessionToken) sessionToken ??= uuid();
  const hasCentre = location.latitude !== 0 || location.longitude !== 0;
  const { suggestions = [] } = await fetchJson<AutocompleteResponse>(
    `${PLACES_URL}/v1/places:autocomplete`,
    {
      method: 'POST',
      headers: { 'content-type': 'application/json', 'x-goog-api-key': PLACES_API_KEY },
      body: JSON.stringify({
        input: query,
        ...(useSessionToken && { sessionToken }),
        ...(type === 'address' && { includedPrimaryTypes: ADDRESS_TYPES }),
        ...(hasCentre && { locationBias: { circle: { center: location, radius } } }),
      }),
    },
  );
  return suggestions.flatMap(({ placePrediction }) => {
    if (!placePrediction) return [];
    const { placeId, text, structuredFormat } = placePrediction;
    return {
      placeID: placeId,
      fullText: text.text,
      primaryText: structuredFormat?.mainText?.text ?? text.text,
      secondaryText: structuredFormat?.secondaryText?.text ?? '',
    };
  });
}

async function lookUpPlaceByID(placeId: string, fields: (keyof Place)[]): Promise<Place> {
  const query = sessionToken ? `?sessionToken=${sessionToken}` : '';
  sessionToken = undefined;
  const fieldMask = fields.map((field) => (field === 'address' ? 'formattedAddress' : field));
  const place = await fetchJson<PlaceResponse>(
    `${PLACES_URL}/v1/places/${encodeURIComponent(placeId)}${query}`,
    { headers: { 'x-goog-api-key': PLACES_API_KEY, 'x-goog-fieldmask': fieldMask.join(',') } },
  );
  return {
    address: place.formattedAddress,
    addressComponents: place.addressComponents?.map(({ longText, shortText, types = [] }) => ({
      name: longText,
      shortName: shortText,
      types,
    })),
    location: place.location,
    plusCode: place.plusCode,
  };
}

async function getAddressFromGoogle(
  latitude: number,
  longitude: number,
): Promise<{ results: GeocodingResult[] }> {
  const { status, results } = await fetchJson<GeocodingResponse>(
    `${GEOCODING_URL}/maps/api/geocode/json?latlng=${latitude},${longitude}&key=${PLACES_API_KEY}`,
  );
  // This service reports a refused key or an exhausted quota with HTTP 200.
  if (status !== 'OK' && status !== 'ZERO_RESULTS') throw new Error(`Geocoding failed: ${status}`);
  return {
    results: results.map((result) => ({
      formattedAddress: result.formatted_address,
      addressComponents: result.address_components?.map((component) => ({
        longName: component.long_name,
        shortName: component.short_name,
        types: component.types,
      })),
    })),
  };
}

/** Place search and reverse geocoding over HTTP, on every target. Each call rejects on failure. */
export const placesClient = { getAutocompletePredictions, lookUpPlaceByID, getAddressFromGoogle };
