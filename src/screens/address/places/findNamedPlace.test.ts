import { expect, test } from 'vitest';
import { findNamedPlace } from './findNamedPlace';

const places = [
  'Avenida Santos, 100',
  'Rua Santo André, 100',
  'Rua Santo André',
  'R. Augusta, 1500',
  'Av. Brigadeiro Faria Lima, 2000',
  'Rua 25 de Março',
  'Calle 13, 20',
  'Cra. 13A #20-30',
].map((primaryText) => ({
  placeID: primaryText,
  primaryText,
  secondaryText: 'São Paulo, 01426-003',
  fullText: `${primaryText} - Consolação, São Paulo, 01426-003`,
}));

test.each([
  ['Rua Santo André, 100', 'Rua Santo André, 100'],
  ['r. santo andre 100 sao paulo', 'Rua Santo André, 100'],
  ['Rua Santo André', 'Rua Santo André'],
  ['Rua Santo André, 10', undefined],
  ['Alameda Santos, 100', undefined],
  ['Rua Augusta 1500 apto 32', 'R. Augusta, 1500'],
  ['Rua Augusta nº1500 - Cerqueira César', 'R. Augusta, 1500'],
  ['1500 Rua Oscar Freire', undefined],
  ['av brig faria lima, 2000', 'Av. Brigadeiro Faria Lima, 2000'],
  ['Rua 25 de Janeiro', undefined],
  ['Calle 13, 20', 'Calle 13, 20'],
  ['Calle 13', undefined],
  ['Carrera 13A # 20 - 30 apto 401', 'Cra. 13A #20-30'],
  ['Carrera 13 # 20 - 30', undefined],
])('"%s" names %s', (text, expected) => {
  expect(findNamedPlace(text, places)?.placeID).toBe(expected);
});
