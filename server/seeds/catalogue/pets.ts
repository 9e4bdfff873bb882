/*
 * Describes the pet range by animal, with a section each for dogs and cats, one for hygiene and
 * toys, and one for birds, fish and rodents. Each section sets a pack, an emoji and its brands,
 * and a line replaces whichever does not suit it; Bolinha replaces none and shows the loose tennis
 * ball of its section. Sizes have no default in any section, so each line carries its prices.
 * There are no tags in this table. The type-only import gives the literal its checks and leaves
 * nothing to load at run time.
 */
import type { CategoryTable } from '../catalogueTypes.ts';

/**
 * Most food names hold "…" so that the kind comes before the animal: "Ração … para Cães" with
 * Filhotes gives "Ração Filhotes para Cães", then the brand. A name cut short on a card thus still
 * shows the kind. Alimento para Peixes has no kinds and needs no such mark. Only a leading "+"
 * makes a plus size; the multipack "4 x 14 g" is an ordinary one. Plus packs are priced below the
 * singles they replace: 10 kg of dog Ração costs 159.9 against 229 for ten bags of 1 kg, and
 * twelve Sachê 38.9 against 41.88.
 */
export const pets: CategoryTable = {
  id: 'pets',
  title: 'Pets | Mascotas',
  cover: ['peach', 'dog-face', 'cat-face', 'bone'],
  subCategories: [
    {
      title: 'Cães | Perros',
      about: 'O pote fica limpo sozinho. | El plato queda limpio solo.',
      pack: 'bag',
      emoji: 'dog-face',
      brands: ['Patudim', 'Tovu'],
      lines: [
        {
          name: 'Ração … para Cães | Croquetas … para Perro',
          kinds: [
            'Filhotes | Cachorro | #7fb8e6',
            'Adultos | Adulto | #e07b2a',
            'Mini | Mini | #8a6fd0',
          ],
          sizes: { '1 kg': 22.9, '+10 kg': 159.9 },
        },
        {
          name: 'Sachê … para Cães | Sobre … para Perro',
          pack: 'pouch',
          emoji: 'dog-face',
          kinds: ['Cordeiro | Cordero | #b5453c', 'Peru | Pavo | #e0a040'],
          sizes: { '100 g': 3.49, '+12 x 100 g': 38.9 },
        },
        {
          name: 'Petisco … para Cães | Premio … para Perro',
          pack: 'pouch',
          emoji: 'bone',
          kinds: [
            'Ossinho | Huesito | #c8843a',
            'Bifinho | Tiras de Carne | #b5453c',
            'Dental | Dental | #2fae74',
          ],
          brands: ['Patudim'],
          sizes: { '60 g': 7.9, '250 g': 22.9 },
        },
      ],
    },
    {
      title: 'Gatos | Gatos',
      about: 'Aprovado por quem não aprova nada. | Aprobado por quien no aprueba nada.',
      pack: 'bag',
      emoji: 'cat-face',
      brands: ['Miaulito', 'Tovu'],
      lines: [
        {
          name: 'Ração … para Gatos | Croquetas … para Gato',
          kinds: ['Gatinhos | Gatito | #7fb8e6', 'Castrados | Castrado | #7a5cc0', 'Salmão'],
          sizes: { '1 kg': 29.9, '+3 kg': 79.9 },
        },
        {
          name: 'Sachê … para Gatos | Sobre … para Gato',
          pack: 'pouch',
          emoji: 'cat-face',
          kinds: ['Salmão', 'Frango', 'Atum', 'Carne'],
          sizes: { '85 g': 3.29, '+12 x 85 g': 36.9 },
        },
        {
          name: 'Areia … para Gatos | Arena … para Gato',
          kinds: ['Tradicional', 'Lavanda', 'Vegetal | Vegetal | #5a9e4b'],
          sizes: { '4 kg': 19.9, '+12 kg': 52.9 },
        },
        {
          name: 'Petisco … para Gatos | Premio … para Gato',
          pack: 'tube',
          kinds: ['Salmão', 'Frango'],
          brands: ['Miaulito'],
          sizes: { '4 x 14 g': 15.9 },
        },
      ],
    },
    {
      title: 'Higiene e Brinquedos | Higiene y Juguetes',
      about: 'Rabo abanando é garantia. | La cola feliz es la garantía.',
      pack: 'loose',
      emoji: 'tennis',
      brands: ['Patudim'],
      lines: [
        {
          name: 'Tapete Higiênico | Tapete',
          pack: 'pouch',
          emoji: 'paw-prints',
          kinds: ['Médio | Mediano', 'Grande | Grande | #6f5bd0'],
          sizes: { '7 un': 16.9, '+30 un': 57.9 },
        },
        { name: 'Bolinha | Pelota', sizes: { '2 un': 14.9 } },
        {
          name: 'Novelo de Lã | Bola de Estambre',
          emoji: 'yarn',
          brands: ['Miaulito'],
          sizes: { '1 un': 12.9 },
        },
        {
          name: 'Xampu … para Pets | Champú … para Mascotas',
          pack: 'pump',
          emoji: 'paw-prints',
          kinds: ['Aloe Vera', 'Coco'],
          sizes: { '500 ml': 21.9 },
        },
        {
          name: 'Saquinhos Cata-caca | Bolsitas para Paseo',
          pack: 'rolls',
          emoji: 'dog',
          sizes: { '60 un': 12.9 },
        },
      ],
    },
    {
      title: 'Outros Bichos | Otras Mascotas',
      about: 'Pequenos também têm fome. | Los pequeños también tienen hambre.',
      pack: 'pouch',
      emoji: 'parrot',
      brands: ['Patudim'],
      lines: [
        {
          name: 'Alimento … para Pássaros | Alimento … para Pájaros',
          kinds: ['Calopsita | Ninfa', 'Canário | Canario | #f2c52f'],
          sizes: { '500 g': 12.9 },
        },
        {
          name: 'Alimento para Peixes | Alimento para Peces',
          pack: 'tub',
          emoji: 'tropical-fish',
          sizes: { '50 g': 13.9 },
        },
        {
          name: 'Ração … para Roedores | Alimento … para Roedores',
          emoji: 'hamster',
          kinds: ['Hamster | Hámster', 'Coelho | Conejo | #a8dfb8'],
          sizes: { '500 g': 17.9 },
        },
      ],
    },
  ],
};
