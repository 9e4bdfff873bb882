/*
 * Sets out the savoury snacks in four sections: potato crisps, corn snacks, nuts and salted
 * biscuits. The first three default to a pouch and the last to a box, and lines such as the crisps
 * in a tube or Polvilho choose another pack. Lines without an emoji fall back on the section's, as
 * Salgadinho does with the ear of corn and Amendoim with the peanuts. Prices are given line by
 * line, since no section has sizes to inherit.
 */
import type { CategoryTable } from '../catalogueTypes.ts';

/**
 * The halves of a text need not translate each other: the popcorn kind "Manteiga | Queso" is
 * butter in one country and cheese in the other, under one colour and one price. Naming a single
 * brand on "Batata … em Tubo" keeps the section's other two off that line. A larger size is not a
 * plus size by itself: Chips of 140 g has no "+", while Nachos of 300 g has one and costs 21.9,
 * against 24.75 at the rate of the 120 g bag.
 */
export const snacks: CategoryTable = {
  id: 'snacks',
  title: 'Salgadinhos e Petiscos | Botanas',
  cover: ['lemon', 'popcorn', 'pretzel', 'peanuts'],
  subCategories: [
    {
      title: 'Batatas Chips | Papas Fritas',
      about: 'Fatia fina, sal na medida. | Rebanada fina, la sal justa.',
      pack: 'pouch',
      emoji: 'potato',
      brands: ['Estalitos', 'Petiskito', 'Tovu'],
      lines: [
        {
          name: 'Chips | Papas',
          emoji: 'crisps',
          kinds: ['com Sal', 'Cebola', 'Churrasco', 'Queijo', 'Limão'],
          sizes: { '45 g': 5.9, '140 g': 13.9 },
        },
        {
          name: 'Batata … em Tubo | Papas … en Bote',
          emoji: 'crisps',
          pack: 'can',
          kinds: ['Original', 'Cebola', 'Queijo'],
          brands: ['Estalitos'],
          sizes: { '120 g': 15.9 },
        },
      ],
    },
    {
      title: 'Milho e Nachos | Totopos y Maíz',
      about: 'Feito para dividir (ou não). | Hecho para compartir (o no).',
      pack: 'pouch',
      emoji: 'ear-of-corn',
      brands: ['Estalitos', 'Petiskito'],
      lines: [
        {
          name: 'Nachos | Totopos',
          emoji: 'nachos',
          kinds: ['Queijo', 'Picante', 'com Sal'],
          sizes: { '120 g': 9.9, '+300 g': 21.9 },
        },
        {
          name: 'Salgadinho | Frituras',
          kinds: ['Queijo', 'Churrasco', 'Pimenta'],
          sizes: { '80 g': 5.5 },
        },
        {
          name: 'Pipoca | Palomitas',
          emoji: 'popcorn',
          kinds: ['Manteiga | Queso | #f5c542', 'Caramelo', 'com Sal'],
          sizes: { '100 g': 4.9, '+6 x 100 g': 24.9 },
        },
      ],
    },
    {
      title: 'Castanhas e Amendoins | Nueces y Cacahuates',
      about: 'Torrado em pequenos lotes. | Tostado en lotes pequeños.',
      pack: 'pouch',
      emoji: 'peanuts',
      brands: ['Petiskito', 'Grão & Broto'],
      lines: [
        {
          name: 'Amendoim | Cacahuates',
          kinds: ['Torrado | Tostados | #d9a05b', 'Japonês | Japoneses | #b5722f', 'Picante'],
          sizes: { '150 g': 6.9, '+500 g': 18.9 },
        },
        {
          name: 'Castanha | Nuez India',
          emoji: 'cashews',
          kinds: ['Torrada | Tostada', 'com Sal'],
          sizes: { '100 g': 17.9, '+400 g': 59.9 },
        },
        {
          name: 'Amêndoas | Almendras',
          emoji: 'almonds',
          kinds: ['Naturais | Naturales', 'Mel'],
          sizes: { '100 g': 16.9 },
        },
        {
          name: 'Mix … de Nozes | Mezcla … de Nueces',
          emoji: 'hazelnuts',
          kinds: ['Tradicional', 'Amora'],
          sizes: { '150 g': 21.9 },
        },
      ],
    },
    {
      title: 'Biscoitos Salgados | Galletas Saladas',
      about: 'Leve, salgadinho e bom com queijo. | Ligera, saladita y buena con queso.',
      pack: 'box',
      emoji: 'pretzel',
      brands: ['Biscotuga', 'Tovu'],
      lines: [
        {
          name: 'Cracker | Crackers',
          emoji: 'crackers',
          kinds: ['Tradicional', 'Integral | Integral | #a9774b', 'Gergelim | Ajonjolí | #e0a030'],
          sizes: { '200 g': 5.9, '400 g': 9.9 },
        },
        {
          name: 'Polvilho | Palitos de Pan',
          emoji: 'rings #f8e6b8',
          pack: 'pouch',
          kinds: ['Tradicional', 'Queijo', 'Alho'],
          sizes: { '100 g': 7.9 },
        },
        {
          name: 'Bolacha Arroz | Tortitas Arroz',
          emoji: 'rice-cracker',
          kinds: ['Tradicional', 'Chocolate'],
          tags: ['Low Calorie'],
          sizes: { '90 g': 7.9 },
        },
      ],
    },
  ],
};
