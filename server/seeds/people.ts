import type { People, Person } from '../world/people.ts';
import { addressIn, ciudadDeMexico, ilhabela, saoPaulo } from './addresses.ts';

const OFFICE = '002';
const DIEGOS_VERIFIED_NUMBER = '+5511955550199';
const OTHER = '999';

/** As many as a customer may save; the last one is outside every delivery area. */
const renatasAddresses = [
  ...[
    'Rua Harmonia',
    'Rua Girassol',
    'Rua Purpurina',
    'Rua Fidalga',
    'Rua Wisard',
    'Rua Aspicuelta',
    'Rua Simpatia',
    'Rua Original',
    'Rua Rodésia',
  ].map((route, index) =>
    addressIn(saoPaulo, {
      id: `address-renata-${index + 1}`,
      isActive: index === 0,
      ...(index > 0 && { labelId: index === 1 ? OFFICE : OTHER }),
      route,
      street: String(140 + 75 * index),
      aptNumber: String(11 + index),
      neighborhood: 'Vila Madalena',
      zip: '05435-000',
      lat: -23.549 - 0.00126 * index,
      lng: -46.6905,
    }),
  ),
  addressIn(ilhabela, {
    id: 'address-renata-beach',
    isActive: false,
    labelId: OTHER,
    route: 'Rua da Praia',
    street: '30',
    neighborhood: 'Perequê',
    zip: '11630-000',
    lat: -23.8162,
    lng: -45.3671,
  }),
];

const nothingSaved = {
  addresses: [],
  paymentMethods: [],
  points: 0,
  deliveryTokens: 0,
  refundWallet: 0,
};

const people: Person[] = [
  {
    id: 'b1a7c04|66f0a1d2c3b4e5f601a2b3c4',
    phoneNumber: '+5511912345678',
    profile: {
      firstName: 'Ana',
      lastName: 'Ribeiro',
      email: 'ana.ribeiro@example.com',
      country: 'Brasil',
      birthdate: '14/03/1991',
      wantsNewsletter: true,
    },
    addresses: [
      addressIn(saoPaulo, {
        id: 'address-ana-home',
        route: 'Rua Oscar Freire',
        street: '900',
        aptNumber: '42',
        neighborhood: 'Jardim Paulista',
        zip: '01426-003',
        lat: -23.5629,
        lng: -46.669,
        deliveryInstructions: 'Deixar na portaria',
      }),
      addressIn(saoPaulo, {
        id: 'address-ana-office',
        isActive: false,
        labelId: OFFICE,
        route: 'Avenida Paulista',
        street: '1000',
        aptNumber: '12º andar',
        neighborhood: 'Bela Vista',
        zip: '01310-100',
        lat: -23.5655,
        lng: -46.652,
      }),
    ],
    paymentMethods: [
      {
        id: '5001',
        kind: 'card',
        nickname: 'Dia a dia',
        name: 'Visa',
        brand: 'visa',
        lastFour: '4242',
        requestSecurityCode: true,
      },
      {
        id: '5002',
        kind: 'card',
        nickname: 'Reserva',
        name: 'Mastercard',
        brand: 'mc',
        lastFour: '5100',
        requestSecurityCode: true,
      },
    ],
    points: 1250,
    deliveryTokens: 2,
    refundWallet: 18.5,
    taxDocument: { type: 'cpf', number: '52998224725' },
  },
  {
    id: 'd92e6f1|66f0a1d2c3b4e5f601a2b3c5',
    phoneNumber: '+5511955550101',
    profile: {
      firstName: 'Bruno',
      lastName: 'Teixeira',
      email: 'bruno.teixeira@example.com',
      country: 'Brasil',
      birthdate: '02/11/1998',
      wantsNewsletter: false,
    },
    ...nothingSaved,
  },
  {
    id: '7c3f58a|66f0a1d2c3b4e5f601a2b3c6',
    phoneNumber: '+525512345678',
    profile: {
      firstName: 'Sofía',
      lastName: 'Hernández',
      email: 'sofia.hernandez@example.com',
      country: 'México',
      birthdate: '27/06/1987',
      wantsNewsletter: true,
    },
    addresses: [
      addressIn(ciudadDeMexico, {
        id: 'address-sofia-home',
        route: 'Calle Orizaba',
        street: '87',
        aptNumber: '3B',
        neighborhood: 'Roma Norte',
        zip: '06700',
        lat: 19.418,
        lng: -99.16,
      }),
    ],
    paymentMethods: [
      {
        id: '5003',
        kind: 'card',
        nickname: 'Súper',
        name: 'Mastercard',
        brand: 'mc',
        lastFour: '0008',
        requestSecurityCode: true,
      },
    ],
    points: 900,
    deliveryTokens: 1,
    refundWallet: 45,
  },
  {
    id: '4e80bd6|66f0a1d2c3b4e5f601a2b3c7',
    phoneNumber: '+525555550101',
    profile: {
      firstName: 'Mateo',
      lastName: 'Castillo',
      email: 'mateo.castillo@example.com',
      country: 'México',
      birthdate: '19/01/2001',
      wantsNewsletter: false,
    },
    ...nothingSaved,
  },
  {
    id: '29c5e7d|66f0a1d2c3b4e5f601a2b3c8',
    phoneNumber: '+5511955550102',
    profile: {
      firstName: 'Clara',
      lastName: 'Nogueira',
      email: 'clara.nogueira@example.com',
      country: 'Brasil',
      birthdate: '',
      wantsNewsletter: false,
    },
    ...nothingSaved,
  },
  {
    id: 'f60b93e|66f0a1d2c3b4e5f601a2b3c9',
    phoneNumber: '+5511955550103',
    profile: {
      firstName: 'Davi',
      lastName: 'Moreira',
      email: 'davi.moreira@example.com',
      country: 'Brasil',
      birthdate: `08/05/${new Date().getFullYear() - 16}`,
      wantsNewsletter: false,
    },
    ...nothingSaved,
  },
  {
    id: '2f6b91c|66f0a1d2c3b4e5f601a2b3ca',
    phoneNumber: '+5511955550110',
    profile: {
      firstName: 'Renata',
      lastName: 'Campos',
      email: 'renata.campos@example.com',
      country: 'Brasil',
      birthdate: '08/09/1985',
      wantsNewsletter: false,
    },
    ...nothingSaved,
    addresses: renatasAddresses,
  },
  {
    id: 'a53d9e2|66f0a1d2c3b4e5f601a2b3cc',
    phoneNumber: '+5511955550105',
    isUnverified: true,
    profile: {
      firstName: 'Paula',
      lastName: 'Vieira',
      email: 'paula.vieira@example.com',
      country: 'Brasil',
      birthdate: '08/09/1985',
      wantsNewsletter: false,
    },
    ...nothingSaved,
  },
  {
    id: '19fb7c8|66f0a1d2c3b4e5f601a2b3cd',
    phoneNumber: '+5511955550106',
    contactNumber: DIEGOS_VERIFIED_NUMBER,
    profile: {
      firstName: 'Diego',
      lastName: 'Moraes',
      email: 'diego.moraes@example.com',
      country: 'Brasil',
      birthdate: '23/05/1993',
      wantsNewsletter: false,
    },
    ...nothingSaved,
  },
  { id: 'e6028d5|66f0a1d2c3b4e5f601a2b3ce', phoneNumber: DIEGOS_VERIFIED_NUMBER, ...nothingSaved },
  {
    id: '83c41ab|66f0a1d2c3b4e5f601a2b3cb',
    phoneNumber: '+5511955550104',
    accountStatus: 'DELETION_REQUESTED',
    profile: {
      firstName: 'Elisa',
      lastName: 'Prado',
      email: 'elisa.prado@example.com',
      country: 'Brasil',
      birthdate: '30/12/1979',
      wantsNewsletter: false,
    },
    ...nothingSaved,
  },
];

/**
 * In each country one customer with past orders and one without. For the age check, Clara has no
 * birth date and Davi is under 18. Renata has as many addresses as one may save.
 * Paula's phone is unverified, Diego has verified the number of an unfinished sign-up, and Elisa
 * has asked for deletion.
 */
export function seedPeople(): People {
  return new Map(people.map((person) => [person.id, structuredClone(person)]));
}
