import type { CategoryTable } from '../catalogueTypes.ts';

/** Small on purpose: one sub-category, and too few products to fill the end of the list. */
export const flowers: CategoryTable = {
  id: 'flowers',
  title: 'Flores',
  cover: ['rose', 'bouquet', 'sunflower', 'tulip'],
  subCategories: [
    {
      title: 'Buquês e Vasos | Ramos y Macetas',
      about: 'Colhidas ontem, na sua mesa hoje. | Cortadas ayer, hoy en tu mesa.',
      pack: 'loose',
      lines: [
        { name: 'Buquê do Campo | Ramo Silvestre', emoji: 'bouquet', sizes: { '1 un': 39.9 } },
        { name: 'Girassóis | Girasoles', emoji: 'sunflower', sizes: { '3 un': 24.9 } },
        { name: 'Tulipas | Tulipanes', emoji: 'tulip', sizes: { '5 un': 44.9 } },
        {
          name: 'Planta no Vaso | Planta en Maceta',
          emoji: 'potted-plant',
          sizes: { '1 un': 29.9 },
        },
      ],
    },
  ],
};
