import type { CategoryTable } from '../catalogueTypes.ts';

export const bakery: CategoryTable = {
  id: 'bakery',
  title: 'Padaria | Panadería',
  cover: ['peach', 'croissant', 'baguette-bread', 'bread'],
  subCategories: [
    {
      title: 'Pães Frescos | Pan del Día',
      about:
        'Sai do forno da nossa padaria várias vezes ao dia. | Sale de nuestro horno varias veces al día.',
      lines: [
        {
          name: 'Pão Francês | Bolillo',
          emoji: 'french-roll',
          sizes: { '4 un': 4.9, '10 un': 11.5 },
        },
        {
          name: 'Baguete | Baguette',
          emoji: 'baguette-bread',
          kinds: ['Tradicional', 'Integral | Integral', 'Multigrãos | Multigrano'],
          sizes: { '1 un': 7.9 },
        },
        {
          name: 'Croissant | Cuernito',
          emoji: 'croissant',
          kinds: ['Manteiga | Mantequilla', 'Chocolate', 'Queijo'],
          sizes: { '1 un': 7.5, '4 un': 26.9 },
        },
        {
          name: 'Pão de Queijo | Pan de Queso',
          emoji: 'cheese-bread',
          sizes: { '6 un': 12.9 },
        },
        { name: 'Ciabatta | Chapata', emoji: 'ciabatta', sizes: { '2 un': 8.9 } },
        {
          name: '| Concha',
          emoji: 'concha',
          kinds: ['Baunilha', 'Chocolate'],
          sizes: { '2 un': 6.5 },
        },
        { name: 'Sonho | Dona', emoji: 'doughnut', sizes: { '2 un': 9.9, '6 un': 25.9 } },
      ],
    },
    {
      title: 'Pães de Forma | Pan de Caja',
      about: 'Macio do começo ao fim do pacote. | Suave de principio a fin.',
      pack: 'pouch',
      emoji: 'bread',
      brands: ['Trigálio', 'Tostarela', 'Tovu'],
      lines: [
        {
          name: 'Pão | Pan',
          kinds: [
            'de Forma | Blanco | #e8b25c',
            'Integral | Integral | #a9774b',
            '12 Grãos | 12 Granos | #7f6a3c',
            'Sem Casca | Sin Orilla | #f0c987',
          ],
          sizes: { '480 g': 9.9 },
        },
        {
          name: 'Pão | Pan',
          emoji: 'hamburger',
          kinds: ['Gergelim | Ajonjolí', 'Brioche'],
          sizes: { '4 un': 10.9 },
        },
        { name: 'Pão de Hot Dog | Medias Noches', emoji: 'hot-dog', sizes: { '6 un': 9.9 } },
        {
          name: 'Tortilha | Tortilla',
          emoji: 'flat-dough',
          kinds: ['Tradicional', 'Integral | Integral | #a9774b'],
          sizes: { '10 un': 12.9 },
        },
      ],
    },
    {
      title: 'Bolos e Tortas | Pasteles y Tartas',
      about:
        'Receita de casa, feita em fornadas pequenas. | Receta de casa, hecha en hornadas pequeñas.',
      pack: 'box',
      brands: ['Trigálio', 'Tovu'],
      emoji: 'shortcake',
      lines: [
        {
          name: 'Bolo Caseiro | Panqué',
          kinds: ['Cenoura', 'Chocolate', 'Laranja', 'Banana', 'Limão'],
          sizes: { '400 g': 18.9 },
        },
        { name: 'Torta | Tarta', emoji: 'pie', kinds: ['Maçã', 'Limão'], sizes: { '700 g': 42.9 } },
        {
          name: 'Bolo Festa | Pastel Fiesta',
          emoji: 'birthday-cake',
          kinds: ['Nozes | Nuez | #8a5a35', 'Morango'],
          sizes: { '1 kg': 69.9 },
        },
        {
          name: 'Cupcake | Cupcake',
          emoji: 'cupcake',
          kinds: ['Baunilha', 'Chocolate', 'Amora'],
          sizes: { '2 un': 14.9 },
        },
      ],
    },
    {
      title: 'Torradas e Salgados | Tostadas y Bocadillos',
      about: 'Crocante na primeira mordida. | Crujiente a la primera mordida.',
      pack: 'pouch',
      brands: ['Tostarela', 'Trigálio'],
      emoji: 'bread',
      lines: [
        {
          name: 'Torrada | Pan Tostado',
          kinds: ['Tradicional', 'Integral | Integral | #a9774b', 'Alho'],
          sizes: { '142 g': 6.9 },
        },
        { name: 'Croutons | Crutones', kinds: ['Alho', 'Queijo'], sizes: { '120 g': 7.9 } },
        {
          name: 'Pretzel | Pretzel',
          emoji: 'pretzel',
          kinds: ['com Sal', 'Queijo'],
          sizes: { '150 g': 10.9 },
        },
        {
          name: 'Bagel | Bagel',
          emoji: 'bagel',
          kinds: ['Tradicional', 'Cebola'],
          sizes: { '4 un': 15.9 },
        },
      ],
    },
    {
      title: 'Prontos para Comer | Listo para Comer',
      about:
        'Montado hoje de manhã, com ingredientes da nossa feira. | Preparado hoy por la mañana, con ingredientes de nuestro mercado.',
      pack: 'tray',
      tags: ['Refrigerated'],
      brands: ['Tovu'],
      lines: [
        {
          name: 'Sanduíche … Natural | Sándwich',
          emoji: 'sandwich',
          kinds: ['Frango', 'Atum', 'Queijo'],
          sizes: { '180 g': 14.9 },
        },
        {
          name: 'Wrap | Wrap',
          emoji: 'burrito',
          kinds: ['Frango', 'Falafel | Falafel'],
          sizes: { '220 g': 17.9 },
        },
        { name: 'Sushi Combinado | Sushi Surtido', emoji: 'sushi', sizes: { '12 un': 42.9 } },
        {
          name: 'Poke | Poke',
          emoji: 'bento-box',
          kinds: ['Salmão', 'Atum'],
          sizes: { '350 g': 36.9 },
        },
        {
          name: 'Salada … Completa | Ensalada … Completa',
          emoji: 'green-salad',
          kinds: ['Frango', 'Queijo'],
          sizes: { '300 g': 22.9 },
        },
      ],
    },
  ],
};
