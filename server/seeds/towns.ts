import type { SavedAddress } from '../world/people.ts';
import type { Point } from '../world/shop.ts';
import {
  ciudadDeMexico,
  exampleAddresses,
  guarulhos,
  ilhabela,
  santoAndre,
  saoPaulo,
} from './addresses.ts';
import { seedPeople } from './people.ts';

export interface Town {
  place: typeof saoPaulo;
  centre: Point;
  /** Streets are named kind, first name, surname. */
  kinds: { street: string; avenue: string };
  firstNames: string[];
  surnames: string[];
  districts: [District, ...District[]];
  /** The seeded addresses in the town; the streets through them carry their names. */
  addresses: SavedAddress[];
}

interface District {
  neighborhood: string;
  zip: string;
}

const seededAddresses = [
  ...exampleAddresses.map(({ address }) => address),
  ...[...seedPeople().values()].flatMap(({ addresses }) => addresses),
];

const inTown = (place: Town['place']) => ({
  place,
  addresses: seededAddresses.filter(({ city }) => city === place.city),
});

const portugueseNames = {
  kinds: { street: 'Rua', avenue: 'Avenida' },
  firstNames: `Afonso Alice Amélia Antônio Beatriz Bento Cecília Clara Davi Dora Elisa Francisco
    Helena Inês João José Laura Luís Manuel Maria Olga Paulo Pedro Teresa`.split(/\s+/),
  surnames: `Almeida Alves Andrade Barros Camargo Campos Cardoso Costa Dias Duarte Flores Freitas
    Gomes Lima Lopes Machado Mendes Moreira Nunes Pereira Prado Rocha Santos Silva Souza`.split(
    /\s+/,
  ),
};

export const towns: [Town, ...Town[]] = [
  {
    ...inTown(saoPaulo),
    ...portugueseNames,
    centre: [-23.56, -46.65],
    districts: [
      { neighborhood: 'Bela Vista', zip: '01310-100' },
      { neighborhood: 'Consolação', zip: '01304-001' },
      { neighborhood: 'Jardim Paulista', zip: '01426-003' },
      { neighborhood: 'Liberdade', zip: '01503-000' },
      { neighborhood: 'Paraíso', zip: '04103-000' },
      { neighborhood: 'República', zip: '01045-000' },
      { neighborhood: 'Vila Mariana', zip: '04101-000' },
    ],
  },
  {
    ...inTown(ciudadDeMexico),
    centre: [19.41, -99.165],
    kinds: { street: 'Calle', avenue: 'Avenida' },
    firstNames: `Adela Alfonso Benito Carmen Consuelo Diego Dolores Elena Emilio Felipe Gabriela
      Ignacio Jacinto Javier Josefa Juan Leona Lucía Miguel Pilar Ramón Rosario Vicente Ximena`.split(
      /\s+/,
    ),
    surnames: `Aguilar Álvarez Castillo Cruz Díaz Espinoza Fuentes García Guerrero Herrera Hidalgo
      Jiménez Juárez López Medina Morales Navarro Ortega Ramírez Reyes Romero Salazar Torres Vargas
      Vega`.split(/\s+/),
    districts: [
      { neighborhood: 'Condesa', zip: '06140' },
      { neighborhood: 'Del Valle', zip: '03100' },
      { neighborhood: 'Hipódromo', zip: '06100' },
      { neighborhood: 'Narvarte', zip: '03020' },
      { neighborhood: 'Roma Norte', zip: '06700' },
    ],
  },
  {
    ...inTown(guarulhos),
    ...portugueseNames,
    centre: [-23.4628, -46.5333],
    districts: [{ neighborhood: 'Centro', zip: '07011-000' }],
  },
  {
    ...inTown(santoAndre),
    ...portugueseNames,
    centre: [-23.6639, -46.5383],
    districts: [{ neighborhood: 'Jardim', zip: '09080-000' }],
  },
  {
    ...inTown(ilhabela),
    ...portugueseNames,
    centre: [-23.8137, -45.3704],
    districts: [{ neighborhood: 'Perequê', zip: '11630-000' }],
  },
];

/** What the page beside the phone suggests typing; each shows another way through the app. */
export const exampleSearches = [
  { text: 'Rua Augusta, 1500', outcome: 'a complete address' },
  { text: 'Avenida Paulista', outcome: 'offers the street without a number too' },
  { text: 'Parque do Ipê', outcome: 'only a plus code' },
  { text: 'Calle Orizaba, 87', outcome: 'in Mexico, where a number is optional' },
  { text: 'Rua Dom Pedro II, 230', outcome: 'only Tovu delivers there' },
  { text: 'Rua das Figueiras, 800', outcome: 'only SuperTovu delivers there' },
  { text: 'Avenida Princesa Isabel, 12', outcome: 'outside every area' },
  { text: 'Caixa Postal 100', outcome: 'has no location' },
];
