/*
 * Defines places and example addresses, and builds complete saved addresses from them. A place
 * gives the city, province and country, a seed gives the street and position, and `addressIn`
 * joins the two and fills in the rest. The places near São Paulo are copies of it with another
 * city, so they share its province and country.
 */
import type { SavedAddress } from '../world/people.ts';

export const saoPaulo = {
  city: 'São Paulo',
  province: 'São Paulo',
  provinceCode: 'SP',
  country: 'Brasil',
  countryCode: 'BR',
};

export const ciudadDeMexico = {
  city: 'Ciudad de México',
  province: 'Ciudad de México',
  provinceCode: 'CDMX',
  country: 'México',
  countryCode: 'MX',
};

/** Served by the core hub of São Paulo alone, although the settings leave plus on. */
export const guarulhos = { ...saoPaulo, city: 'Guarulhos' };
/** Served by the plus hub of São Paulo alone. */
export const santoAndre = { ...saoPaulo, city: 'Santo André' };

/** Outside every delivery area. */
export const ilhabela = { ...saoPaulo, city: 'Ilhabela' };

const HOME = '001';
/**
 * A constant instead of the current time, so that the addresses are the same on each run.
 */
const SINCE = '2025-08-04T12:00:00.000Z';

/**
 * The picked fields have no default and must be given. Any other field is optional and replaces
 * its default.
 */
type AddressSeed = Pick<SavedAddress, 'route' | 'street' | 'neighborhood' | 'zip' | 'lat' | 'lng'> &
  Partial<SavedAddress>;

export function addressIn(place: typeof saoPaulo, seed: AddressSeed): SavedAddress {
  // Rua Augusta and 1500 give "Rua Augusta, 1500", which also opens the formatted address.
  const line = `${seed.route}, ${seed.street}`;
  // The order matters: the seed is spread last and wins over the defaults and the place. The
  // formatted address is built from the place, so a seed with its own `city` changes that field
  // but not this text.
  return {
    id: '',
    labelId: HOME,
    aptNumber: '',
    deliveryInstructions: '',
    isActive: true,
    formattedAddress: `${line} - ${seed.neighborhood}, ${place.city}, ${seed.zip}, ${place.country}`,
    selectedAddress: line,
    plusCode: '',
    createdAt: SINCE,
    updatedAt: SINCE,
    ...place,
    ...seed,
  };
}

/** Addresses to try the app with. */
export const exampleAddresses: { name: string; address: SavedAddress }[] = [
  {
    name: 'São Paulo',
    address: addressIn(saoPaulo, {
      route: 'Rua Augusta',
      street: '1500',
      neighborhood: 'Consolação',
      zip: '01304-001',
      lat: -23.5563,
      lng: -46.6582,
    }),
  },
  {
    name: 'Mexico City',
    address: addressIn(ciudadDeMexico, {
      route: 'Avenida Ámsterdam',
      street: '240',
      neighborhood: 'Hipódromo',
      zip: '06100',
      lat: 19.4112,
      lng: -99.1697,
    }),
  },
  {
    name: 'Only Tovu',
    address: addressIn(guarulhos, {
      route: 'Rua Dom Pedro II',
      street: '230',
      neighborhood: 'Centro',
      zip: '07011-003',
      lat: -23.4668,
      lng: -46.5318,
    }),
  },
  {
    name: 'Only SuperTovu',
    address: addressIn(santoAndre, {
      route: 'Rua das Figueiras',
      street: '800',
      neighborhood: 'Jardim',
      zip: '09080-300',
      lat: -23.6552,
      lng: -46.5386,
    }),
  },
  {
    name: 'Outside every area',
    address: addressIn(ilhabela, {
      route: 'Avenida Princesa Isabel',
      street: '12',
      neighborhood: 'Perequê',
      zip: '11630-000',
      lat: -23.8137,
      lng: -45.3704,
    }),
  },
];
