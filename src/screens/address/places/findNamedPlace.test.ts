import { expect, test } from 'vitest';
import { findNamedPlace } from './findNamedPlace';

const places = [
  'Avenida Santos, 100',
  'Rua Santo André, 100',
  'Rua Santo André',
  'Calle 13, 20',
].map((primaryText) => ({
  placeID: primaryText,
  primaryText,
  secondaryText: 'São Paulo, 01426-003',
  fullText: `${primaryText} - São Paulo, 01426-003`,
}));

test.each([
  ['Rua Santo André, 100', 'Rua Santo André, 100'],
  ['r. santo andre 100 sao paulo', 'Rua Santo André, 100'],
  ['Rua Santo André', 'Rua Santo André'],
  ['Rua Santo André, 10', undefined],
  ['Alameda Santos, 100', undefined],
  ['Calle 13, 20', 'Calle 13, 20'],
  ['Calle 13', undefined],
])('"%s" names %s', (text, expected) => {
  expect(findNamedPlace(text, places)?.placeID).toBe(expected);
});
