import type { CategoryTable } from '../catalogueTypes.ts';

export const deli: CategoryTable = {
  id: 'deli',
  title: 'Frios e Queijos | Quesos y Carnes Frías',
  cover: ['lemon', 'cheese-wedge', 'bacon', 'olive'],
  subCategories: [
    {
      title: 'Queijos | Quesos',
      about:
        'Maturado com calma e cortado na hora de embalar. | Madurado con calma y cortado al momento de empacar.',
      pack: 'wedge',
      emoji: 'cheese-wedge',
      tags: ['Refrigerated'],
      brands: ['Serrabrisa', 'Campinhal'],
      lines: [
        {
          name: 'Queijo | Queso',
          kinds: [
            'Muçarela | Mozzarella | #5a9e4b | cheese-round #fae9b0',
            'Prato | Manchego',
            'Minas Frescal | Panela | #6aa9e0 | cheese-round',
            'Parmesão | Reggiano',
            'Gouda',
          ],
          sizes: { '150 g': 12.9, '400 g': 29.9, '+1 kg': 64.9 },
        },
        {
          name: 'Queijo Coalho | Queso Oaxaca',
          emoji: 'cheese-round #faeec8',
          sizes: { '300 g': 22.9 },
        },
        { name: 'Brie | Brie', emoji: 'cheese-round', sizes: { '125 g': 24.9 } },
        {
          name: 'Queijo Ralado | Queso Rallado',
          pack: 'pouch',
          kinds: ['Parmesão | Reggiano', 'Muçarela | Mozzarella'],
          sizes: { '50 g': 5.9, '100 g': 10.9 },
        },
        {
          name: 'Requeijão | Queso Crema',
          pack: 'tub',
          kinds: ['Tradicional', 'Light | Light | #7cc4e8'],
          sizes: { '200 g': 8.9 },
        },
      ],
    },
    {
      title: 'Presuntos e Salames | Jamones y Salami',
      about:
        'Fatiado fino, em embalagem que abre e fecha. | Rebanado fino, en empaque que abre y cierra.',
      pack: 'platter',
      emoji: 'bacon',
      tags: ['Refrigerated'],
      brands: ['Defumélia', 'Brasálio'],
      lines: [
        {
          name: 'Presunto | Jamón',
          emoji: 'ham',
          kinds: ['Cozido | de Pierna', 'Defumado | Ahumado'],
          sizes: { '150 g': 9.9, '200 g': 12.9 },
        },
        {
          name: 'Peito de Peru | Pechuga Pavo',
          emoji: 'ham #f8cdb8',
          kinds: ['Defumado | Ahumada', 'Light'],
          sizes: { '150 g': 13.9 },
        },
        {
          name: 'Salame | Salami',
          emoji: 'salami',
          kinds: ['Italiano | Italiano', 'Milano | Milano'],
          sizes: { '100 g': 13.9 },
        },
        {
          name: 'Bacon | Tocino',
          kinds: ['em Fatias | Rebanado', 'em Cubos | en Cubos | #b5453c | cubes #dd7468'],
          sizes: { '150 g': 11.9, '250 g': 18.9 },
        },
        {
          name: 'Salsicha | Salchicha',
          emoji: 'sausages #e58358',
          kinds: ['Tradicional', 'Frango'],
          sizes: { '500 g': 10.9, '+3 kg': 52.9 },
        },
      ],
    },
    {
      title: 'Azeitonas e Antepastos | Aceitunas y Untables',
      about: 'Para abrir quando a visita chega. | Para abrir cuando llegan las visitas.',
      pack: 'jar',
      emoji: 'olive',
      brands: ['Temperê', 'Tovu'],
      lines: [
        {
          name: 'Azeitona | Aceitunas',
          kinds: [
            'Verde | Verdes | #8a9a3b',
            'Preta | Negras | #3b3346',
            'Grega | Griegas | #6a4a6e',
          ],
          sizes: { '160 g': 9.9, '360 g': 18.9 },
        },
        {
          name: 'Homus | Hummus',
          emoji: 'grains',
          pack: 'tub',
          tags: ['Refrigerated', 'Vegan'],
          kinds: ['Tradicional', 'Azeitona', 'Picante'],
          sizes: { '200 g': 14.9 },
        },
        {
          name: 'Guacamole | Guacamole',
          pack: 'tub',
          emoji: 'avocado',
          tags: ['Refrigerated', 'Vegan'],
          kinds: ['Tradicional', 'Picante'],
          sizes: { '200 g': 17.9 },
        },
        {
          name: 'Tomate Seco | Jitomate Seco',
          emoji: 'vine-tomato',
          sizes: { '150 g': 16.9 },
        },
      ],
    },
    {
      title: 'Massas Frescas | Pasta Fresca',
      about: 'Cozinha em quatro minutos. | Se cuece en cuatro minutos.',
      pack: 'tray',
      emoji: 'spaghetti',
      tags: ['Refrigerated'],
      brands: ['Nonna Pirula'],
      lines: [
        {
          name: 'Ravióli | Ravioles',
          emoji: 'ravioli',
          kinds: ['Queijo', 'Carne', 'Espinafre | Espinaca | #4f9a52'],
          sizes: { '400 g': 18.9 },
        },
        {
          name: 'Nhoque | Ñoquis',
          emoji: 'gnocchi',
          kinds: ['Tradicional', 'Recheado | Relleno'],
          sizes: { '500 g': 15.9 },
        },
        {
          name: 'Massa de Pizza | Base para Pizza',
          emoji: 'flat-dough',
          kinds: ['Tradicional', 'Integral | Integral | #a9774b'],
          sizes: { '300 g': 11.9 },
        },
      ],
    },
  ],
};
