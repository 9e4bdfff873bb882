import type { GeocodingResult, Place } from '@/platform/maps/placesTypes';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

type Rule = [type: string, toFields: (name: string, shortName: string) => DeliveryAddress];

const zipRule: Rule = ['postal_code', (zip) => ({ zip })];
const toNeighborhood: Rule[1] = (neighborhood) => ({ neighborhood });

const areaAndStreetRules: Rule[] = [
  ['country', (country, countryCode) => ({ country, countryCode })],
  ['administrative_area_level_1', (province, provinceCode) => ({ province, provinceCode })],
  ['locality', (city) => ({ city })],
  ['sublocality', toNeighborhood],
  ['route', (route) => ({ route })],
  ['street_number', (street) => ({ street })],
];

const placeRules: Rule[] = [zipRule, ...areaAndStreetRules];

const geocodingRules: Rule[] = [
  zipRule,
  ['sublocality_level_1', toNeighborhood],
  ['administrative_area_level_4', toNeighborhood],
  ...areaAndStreetRules,
  // Stands before "plus_code", so that the plus code of a subpremise is ignored.
  ['subpremise', () => ({})],
  ['plus_code', (plusCode) => ({ plusCode })],
];

/** The first rule that fits a component applies; a later component overwrites an earlier one. */
function applyRules(components: Place['addressComponents'] = [], rules: Rule[]): DeliveryAddress {
  const fields = components.map(({ name, shortName, types }) =>
    rules.find(([type]) => types.includes(type))?.[1](name, shortName),
  );
  return Object.assign({}, ...fields);
}

export function getAddressFromGooglePlace(place?: Place): DeliveryAddress {
  const { address, addressComponents, plusCode } = place ?? {};
  return {
    formattedAddress: address,
    ...applyRules(addressComponents, placeRules),
    ...(plusCode && Boolean(addressComponents?.length) && { plusCode: plusCode.globalCode }),
  };
}

export function getAddressFromGoogleMap(result?: GeocodingResult): DeliveryAddress {
  const components = result?.addressComponents?.map(({ longName, ...component }) => ({
    ...component,
    name: longName,
  }));
  return { formattedAddress: result?.formattedAddress, ...applyRules(components, geocodingRules) };
}
