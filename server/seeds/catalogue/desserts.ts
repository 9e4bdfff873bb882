import type { CategoryTable } from '../catalogueTypes.ts';

export const desserts: CategoryTable = {
  id: 'desserts',
  title: 'Sorvetes e Sobremesas | Helados y Postres',
  cover: ['lilac', 'soft-ice-cream', 'ice-cream', 'custard'],
  subCategories: [
    {
      title: 'Potes de Sorvete | Helados en Bote',
      about: 'Batido devagar, com creme de verdade. | Batido despacio, con crema de verdad.',
      pack: 'tub',
      emoji: 'ice-cream',
      tags: ['Frozen'],
      brands: ['Nuvem Doce', 'Invernim', 'Tovu'],
      lines: [
        {
          name: 'Sorvete | Helado',
          kinds: ['Baunilha', 'Chocolate', 'Morango', 'Coco', 'Caramelo', 'Hortelã'],
          sizes: { '473 ml': 24.9, '1.5 l': 32.9 },
        },
        {
          name: 'Sorbet | Nieve',
          kinds: ['Manga', 'Limão', 'Amora'],
          tags: ['Frozen', 'Vegan'],
          brands: ['Nuvem Doce'],
          sizes: { '473 ml': 27.9 },
        },
      ],
    },
    {
      title: 'Picolés | Paletas',
      about: 'Para derreter na hora certa. | Para derretirse a la hora justa.',
      pack: 'box',
      emoji: 'soft-ice-cream',
      tags: ['Frozen'],
      brands: ['Nuvem Doce', 'Invernim'],
      lines: [
        {
          name: 'Picolé | Paleta',
          kinds: ['Limão', 'Morango', 'Abacaxi', 'Uva'],
          sizes: { '1 un': 4.5, '6 un': 21.9 },
        },
        {
          name: 'Picolé | Paleta',
          emoji: 'popsicle #8a5636',
          kinds: ['Chocolate', 'Coco', 'Amendoim'],
          sizes: { '1 un': 7.9, '4 un': 26.9 },
        },
        {
          name: 'Cone | Cono',
          emoji: 'soft-ice-cream',
          kinds: ['Baunilha', 'Chocolate'],
          sizes: { '4 un': 24.9 },
        },
      ],
    },
    {
      title: 'Sobremesas Geladas | Postres Refrigerados',
      about: 'Porção certa para depois do almoço. | La porción justa para después de comer.',
      pack: 'tub',
      emoji: 'custard',
      tags: ['Refrigerated'],
      brands: ['Campinhal', 'Orvália'],
      lines: [
        { name: 'Pudim | Flan', kinds: ['Caramelo', 'Chocolate', 'Coco'], sizes: { '110 g': 4.9 } },
        {
          name: 'Mousse | Mousse',
          kinds: ['Chocolate', 'Maracujá', 'Limão'],
          sizes: { '2 x 90 g': 8.9 },
        },
        {
          name: 'Arroz-doce | Arroz con Leche',
          emoji: 'cooked-rice',
          sizes: { '180 g': 6.9 },
        },
        {
          name: 'Gelatina | Gelatina',
          kinds: ['Morango', 'Limão', 'Uva'],
          sizes: { '4 x 110 g': 7.9 },
        },
      ],
    },
    {
      title: 'Para Preparar | Para Preparar',
      about:
        'Tudo para a receita dar certo de primeira. | Todo para que la receta salga a la primera.',
      pack: 'box',
      emoji: 'cupcake',
      brands: ['Celeirão', 'Tovu'],
      lines: [
        {
          name: 'Mistura … para Bolo | Harina … para Pastel',
          emoji: 'shortcake',
          kinds: ['Chocolate', 'Cenoura', 'Baunilha', 'Laranja'],
          sizes: { '400 g': 6.9 },
        },
        {
          name: 'Pó … para Gelatina | Polvo … para Gelatina',
          kinds: ['Morango', 'Limão', 'Uva', 'Abacaxi'],
          sizes: { '25 g': 1.99 },
        },
        {
          name: 'Panqueca | Hot Cakes',
          emoji: 'pancakes',
          kinds: ['Tradicional', 'Integral | Integral | #a9774b'],
          sizes: { '350 g': 11.9 },
        },
      ],
    },
  ],
};
