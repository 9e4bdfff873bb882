/*
 * Gathers chocolates, sweet biscuits, candies and traditional sweets under one category, each
 * section with its own pack, emoji and brands. Lines inherit these three unless they name their
 * own, so the biscuit lines are little more than names, kinds and prices, while Bombons and Trufas
 * swap the bar for a box and narrow the brands. Sizes are never inherited here, and every line
 * states them. One line, Chiclete, has a tag. The import serves type checking alone and is erased
 * before the module runs.
 */
import type { CategoryTable } from '../catalogueTypes.ts';

/**
 * Chocolate kinds carry two colours with separate places: in "ao Leite | con Leche | #b5722f |
 * chocolate #8f5a36" the third part belongs to the kind and the last tints the picture. Menta
 * names another picture, mint, without a tint. All six kinds share 8.9 for 90 g, because a price
 * belongs to a size. In "Doce … de Leite | Cajeta" only the Portuguese has a "…", so Tradicional
 * goes inside that name but follows Cajeta. Plus savings vary widely: 500 g of Bombons costs 34.9
 * against 35.8 for two boxes, and fifty Pirulitos 29.9 against 44.5 for five packs of ten.
 */
export const sweets: CategoryTable = {
  id: 'sweets',
  title: 'Doces e Chocolates | Dulces y Chocolates',
  cover: ['rose', 'chocolate-bar', 'lollipop', 'cookie'],
  subCategories: [
    {
      title: 'Chocolates | Chocolates',
      about: 'Cacau de origem, derrete sem pressa. | Cacao de origen, se derrite sin prisa.',
      pack: 'bar',
      emoji: 'chocolate-bar',
      brands: ['Theobrina', 'Bomburi', 'Tovu'],
      lines: [
        {
          name: 'Chocolate | Chocolate',
          kinds: [
            'ao Leite | con Leche | #b5722f | chocolate #8f5a36',
            'Branco | Blanco | #d9b56a | chocolate #fbf0d2',
            'Amargo | Amargo | #c8843a | chocolate #5f3a28',
            '70% | 70% | #a9774b | chocolate #3d251c',
            'Menta | Menta | #58b88a | mint',
            'Laranja',
          ],
          sizes: { '90 g': 8.9 },
        },
        {
          name: 'Bombons | Bombones',
          pack: 'box',
          kinds: ['Sortidos | Surtidos | #d43f6b', 'Avelã', 'Caramelo'],
          brands: ['Theobrina', 'Bomburi'],
          sizes: { '250 g': 17.9, '+500 g': 34.9 },
        },
        {
          name: 'Trufas | Trufas',
          pack: 'box',
          kinds: ['Chocolate', 'Maracujá', 'Coco'],
          brands: ['Theobrina'],
          sizes: { '150 g': 26.9 },
        },
      ],
    },
    {
      title: 'Biscoitos Doces | Galletas Dulces',
      about: 'Abre o pacote, chama alguém. | Abre el paquete, llama a alguien.',
      pack: 'pouch',
      emoji: 'cookie',
      brands: ['Biscotuga', 'Tovu'],
      lines: [
        {
          name: 'Biscoito | Galletas',
          kinds: ['Chocolate', 'Morango', 'Baunilha', 'Limão'],
          sizes: { '130 g': 3.9, '+6 x 130 g': 21.9 },
        },
        {
          name: 'Cookies',
          kinds: ['Chocolate', 'Baunilha', 'Avelã'],
          sizes: { '100 g': 6.9 },
        },
        {
          name: 'Wafer | Barquillos',
          emoji: 'waffle',
          kinds: ['Chocolate', 'Morango', 'Baunilha'],
          sizes: { '110 g': 4.5 },
        },
        {
          name: 'Rosquinha | Marías',
          kinds: ['Tradicional', 'Chocolate', 'Integral | Integral | #a9774b'],
          sizes: { '350 g': 6.9 },
        },
      ],
    },
    {
      title: 'Balas e Chicletes | Dulces y Chicles',
      about: 'Um pouco de festa no bolso. | Un poco de fiesta en el bolsillo.',
      pack: 'pouch',
      emoji: 'candy',
      brands: ['Bomburi'],
      lines: [
        {
          name: 'Balas de Goma | Gomitas',
          kinds: ['Sortidas | Surtidas | #e86ea4', 'Morango', 'Melancia', 'Uva'],
          sizes: { '90 g': 5.9, '250 g': 12.9 },
        },
        {
          name: 'Pirulitos | Paletas de Caramelo',
          emoji: 'lollipop',
          kinds: ['Sortidos | Surtidas | #e86ea4', 'Morango'],
          sizes: { '10 un': 8.9, '+50 un': 29.9 },
        },
        {
          name: 'Chiclete | Chicles',
          pack: 'box',
          kinds: ['Hortelã', 'Morango', 'Canela | Canela | #b5453c'],
          tags: ['Sugar Free'],
          sizes: { '28 g': 5.9 },
        },
        {
          name: 'Marshmallow | Malvaviscos',
          kinds: ['Baunilha', 'Morango'],
          sizes: { '150 g': 7.9 },
        },
      ],
    },
    {
      title: 'Doces Típicos | Dulces Típicos',
      about: 'Receita que passa de avó para neta. | Receta que pasa de abuela a nieta.',
      pack: 'box',
      emoji: 'custard',
      brands: ['Serrabrisa', 'Tovu'],
      lines: [
        {
          name: 'Doce … de Leite | Cajeta',
          pack: 'jar',
          emoji: 'honey-pot',
          kinds: ['Tradicional', 'Coco'],
          sizes: { '400 g': 16.9 },
        },
        {
          name: 'Paçoca | Mazapán',
          emoji: 'peanuts',
          kinds: ['Tradicional', 'Zero Açúcar'],
          sizes: { '12 un': 10.9 },
        },
        { name: 'Goiabada | Ate', kinds: ['Goiaba', 'Pêssego'], sizes: { '300 g': 8.9 } },
        {
          name: 'Cocada | Cocada',
          emoji: 'coconut',
          kinds: ['Branca | Blanca', 'Queimada | Horneada | #a9774b'],
          sizes: { '200 g': 11.9 },
        },
      ],
    },
  ],
};
