import { expect, test } from 'vitest';
import { getAddressFromGoogleMap, getAddressFromGooglePlace } from './placeConversions';

test.each([
  [['street_number'], { street: 'Long' }, { street: 'Long' }],
  [['country'], { country: 'Long', countryCode: 'S' }, { country: 'Long', countryCode: 'S' }],
  [['sublocality', 'locality'], { city: 'Long' }, { city: 'Long' }],
  [['locality', 'sublocality_level_1'], { city: 'Long' }, { neighborhood: 'Long' }],
  [['administrative_area_level_4'], {}, { neighborhood: 'Long' }],
  [['plus_code'], {}, { plusCode: 'Long' }],
  [['plus_code', 'subpremise'], {}, {}],
])('a component of the types %j', (types, ofPlace, ofGeocoding) => {
  const component = { name: 'Long', longName: 'Long', shortName: 'S', types };
  expect(getAddressFromGooglePlace({ addressComponents: [component] })).toEqual(ofPlace);
  expect(getAddressFromGoogleMap({ addressComponents: [component] })).toEqual(ofGeocoding);
});

test("a place's own plus code counts only when it has components", () => {
  const place = { address: 'Park', plusCode: { globalCode: '588MC8VV+22' } };
  const addressComponents = [{ name: '', shortName: '', types: [] }];
  expect(getAddressFromGooglePlace(place)).toEqual({ formattedAddress: 'Park' });
  expect(getAddressFromGooglePlace({ ...place, addressComponents }).plusCode).toBe('588MC8VV+22');
});
