import type { CategoryTable } from '../catalogueTypes.ts';

export const dairy: CategoryTable = {
  id: 'dairy',
  title: 'Laticínios e Ovos | Lácteos y Huevo',
  cover: ['sky', 'glass-of-milk', 'egg', 'butter'],
  subCategories: [
    {
      title: 'Leites | Leche',
      about:
        'Leite de fazendas que conhecemos pelo nome. | Leche de ranchos que conocemos por su nombre.',
      pack: 'carton',
      emoji: 'cow-face',
      brands: ['Orvália', 'Campinhal', 'Tovu'],
      lines: [
        {
          name: 'Leite | Leche',
          kinds: [
            'Integral | Entera | #2f6fd0',
            'Semi | Semi | #3fa7d6',
            'Desnatado | Light | #7cc4e8',
            'Zero Lactose | sin Lactosa | #8a6fd0',
          ],
          sizes: { '1 l': 5.49, '+12 x 1 l': 61.9 },
        },
        {
          name: 'Leite Fresco | Leche Fresca',
          pack: 'bottle',
          emoji: 'glass-of-milk',
          tags: ['Refrigerated'],
          kinds: ['Integral | Entera | #2f6fd0'],
          sizes: { '1 l': 7.99 },
        },
        {
          name: 'Achocolatado | Malteada',
          emoji: 'chocolate-bar',
          kinds: ['Original | Original | #7a4a30', 'Light | Light | #8a6fd0'],
          sizes: { '200 ml': 2.79, '1 l': 8.9, '+27 x 200 ml': 69.9 },
        },
      ],
    },
    {
      title: 'Iogurtes | Yogur',
      about:
        'Cremoso, com fruta de verdade e fermento vivo. | Cremoso, con fruta de verdad y cultivos vivos.',
      pack: 'tub',
      emoji: 'glass-of-milk',
      tags: ['Refrigerated'],
      brands: ['Orvália', 'Campinhal'],
      lines: [
        {
          name: 'Iogurte | Yogur',
          kinds: ['Morango', 'Pêssego', 'Coco', 'Amora', 'Natural | Natural | #6aa9e0'],
          sizes: { '170 g': 3.99, '500 g': 9.9 },
        },
        {
          name: 'Iogurte Grego | Yogur Griego',
          kinds: ['Tradicional', 'Mel', 'Morango', 'Baunilha'],
          tags: ['Refrigerated', 'High Protein'],
          sizes: { '100 g': 4.49, '+4 x 100 g': 15.9 },
        },
        {
          name: 'Smoothie',
          pack: 'bottle',
          kinds: ['Morango', 'Pêssego', 'Mirtilo'],
          sizes: { '170 g': 3.79, '850 g': 11.9 },
        },
        {
          name: 'Fermentado',
          pack: 'bottle',
          kinds: ['Natural | Natural | #e24b4b', 'Uva'],
          sizes: { '6 x 80 g': 9.9 },
        },
      ],
    },
    {
      title: 'Manteigas e Cremes | Mantequilla y Crema',
      about: 'Feita de nata e paciência. | Hecha de nata y paciencia.',
      pack: 'tub',
      emoji: 'butter',
      tags: ['Refrigerated'],
      brands: ['Serrabrisa', 'Campinhal'],
      lines: [
        {
          name: 'Manteiga | Mantequilla',
          kinds: ['com Sal | con Sal | #d99a1f', 'sem Sal | sin Sal | #4f9bd6'],
          sizes: { '200 g': 12.9, '500 g': 29.9 },
        },
        {
          name: 'Margarina | Margarina',
          kinds: ['Cremosa | Untable | #f0b429', 'Vegetal | Vegetal | #6aa84f'],
          sizes: { '500 g': 8.9 },
        },
        {
          name: 'Creme de Leite | Crema … para Batir',
          emoji: 'glass-of-milk',
          pack: 'carton',
          kinds: ['Tradicional', 'Leve | Ligera | #7cc4e8'],
          sizes: { '200 g': 3.99, '+12 x 200 g': 43.9 },
        },
        {
          name: 'Leite Cond. | Leche Cond.',
          emoji: 'custard',
          pack: 'tin',
          kinds: ['Tradicional | Tradicional | #2f6fd0', 'Light | Ligera | #8a6fd0'],
          tags: [],
          sizes: { '395 g': 7.9 },
        },
      ],
    },
    {
      title: 'Ovos | Huevo',
      about:
        'Galinhas soltas, ovos de casca firme e gema laranja. | Gallinas libres, huevo de cáscara firme y yema naranja.',
      pack: 'tray',
      emoji: 'egg',
      brands: ['Galinheira', 'Campinhal'],
      lines: [
        {
          name: 'Ovos | Huevo',
          kinds: [
            'Brancos | Blanco | #d9d2c4 | white-egg',
            'Vermelhos | Rojo',
            'Orgânicos | Orgánico | #5a9e4b',
          ],
          sizes: { '10 un': 11.9, '20 un': 20.9, '+30 un': 28.9 },
        },
        {
          name: 'Ovos de Codorna | Huevo de Codorniz',
          emoji: 'quail-egg',
          sizes: { '30 un': 11.9 },
        },
      ],
    },
  ],
};
