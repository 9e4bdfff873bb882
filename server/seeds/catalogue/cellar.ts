import type { CategoryTable } from '../catalogueTypes.ts';

export const cellar: CategoryTable = {
  id: 'cellar',
  title: 'Cervejas, Vinhos e Destilados | Cervezas, Vinos y Licores',
  cover: ['lemon', 'beer-mug', 'wine-glass', 'cocktail-glass'],
  subCategories: [
    {
      title: 'Cervejas | Cervezas',
      about: 'Entregue gelada, pronta para abrir. | Llega fría, lista para abrir.',
      pack: 'can',
      emoji: 'beer-mug',
      brands: ['Malteria Onze', 'Lupulaga'],
      alcohol: 4.7,
      lines: [
        {
          name: 'Cerveja | Cerveza',
          kinds: ['Tradicional', 'Puro Malte | Pura Malta | #c98b1d'],
          sizes: { '350 ml': 4.29, '473 ml': 5.49, '+12 x 350 ml': 46.9 },
        },
        {
          name: 'Cerveja | Cerveza',
          pack: 'beer',
          kinds: [
            'IPA | IPA | #d9822b',
            'Weiss | Trigo | #f2c52f',
            'Stout | Stout | #2f2320',
            'Red Ale | Roja | #a8432b',
          ],
          alcohol: 5.8,
          brands: ['Lupulaga', 'Malteria Onze'],
          sizes: { '355 ml': 12.9 },
        },
        {
          name: 'Cerveja | Cerveza',
          pack: 'beer',
          kinds: ['Lager | Clara | #c98b1d', 'Escura | Oscura | #5a3528'],
          sizes: { '330 ml': 6.49, '+6 x 330 ml': 35.9 },
        },
        {
          name: 'Cerveja sem Álcool | Cerveza sin Alcohol',
          alcohol: 0,
          sizes: { '350 ml': 4.79 },
        },
      ],
    },
    {
      title: 'Vinhos | Vinos',
      about: 'Escolhido às cegas pela nossa sommelière. | Elegido a ciegas por nuestra sommelier.',
      pack: 'wine',
      emoji: 'wine-glass',
      alcohol: 13,
      brands: ['Viña Calandreta', 'Quinta do Sabiá-Rei'],
      lines: [
        {
          name: 'Vinho | Vino',
          kinds: [
            'Malbec | Malbec | #5a1f35',
            'Cabernet | Cabernet | #6a1f2a',
            'Merlot | Merlot | #7a2f45',
          ],
          sizes: { '750 ml': 49.9, '+6 x 750 ml': 269.9 },
        },
        {
          name: 'Vinho | Vino',
          kinds: ['Riesling | Riesling | #d9c25a', 'Sauvignon | Sauvignon | #c2cf6a'],
          sizes: { '750 ml': 46.9 },
        },
        {
          name: 'Vinho Rosé | Vino Rosado',
          kinds: ['Seco | Seco | #ef9fa8'],
          sizes: { '750 ml': 44.9 },
        },
        {
          name: 'Espumante | Espumoso',
          emoji: 'bottle-with-popping-cork',
          kinds: ['Brut | Brut | #c9a83f', 'Moscatel | Moscatel | #e8c2a0'],
          alcohol: 11.5,
          sizes: { '750 ml': 54.9 },
        },
      ],
    },
    {
      title: 'Destilados | Licores y Destilados',
      about: 'Para o brinde e para o balcão de casa. | Para el brindis y para la barra de casa.',
      pack: 'wine',
      emoji: 'tumbler-glass',
      alcohol: 40,
      brands: ['Corvomar'],
      lines: [
        {
          name: 'Gin | Ginebra',
          emoji: 'cocktail-glass',
          kinds: ['London Dry | London Dry | #3f7fc4', 'Amora'],
          sizes: { '750 ml': 89.9 },
        },
        { name: 'Vodca | Vodka', kinds: ['Original', 'Limão'], sizes: { '1 l': 49.9 } },
        {
          name: 'Cachaça | Tequila',
          kinds: ['Prata | Blanco | #9fb8c9', 'Ouro | Reposado | #c98b1d'],
          sizes: { '700 ml': 44.9 },
        },
        {
          name: 'Uísque | Whisky',
          kinds: ['8 Anos | 8 Años | #b5722f', '12 Anos | 12 Años | #7a3b2a'],
          sizes: { '750 ml': 119.9 },
        },
        {
          name: 'Rum | Ron',
          kinds: ['Branco | Blanco | #9fb8c9', 'Ouro | Añejo | #c8843a'],
          sizes: { '750 ml': 46.9 },
        },
      ],
    },
    {
      title: 'Drinks Prontos | Cocteles Preparados',
      about: 'Só falta o gelo. | Solo falta el hielo.',
      pack: 'can',
      emoji: 'cocktail-glass',
      alcohol: 7,
      brands: ['Corvomar', 'Fizzara'],
      lines: [
        { name: 'Gin Tônica | Gin Tonic', kinds: ['Limão', 'Melancia'], sizes: { '269 ml': 8.9 } },
        {
          name: 'Caipirinha | Margarita',
          kinds: ['Limão', 'Morango', 'Maracujá'],
          sizes: { '269 ml': 8.9 },
        },
        {
          name: 'Gelo em Cubos | Hielo en Cubos',
          pack: 'bag',
          emoji: 'ice',
          alcohol: 0,
          tags: ['Frozen'],
          brands: ['Tovu'],
          sizes: { '2 kg': 9.9, '5 kg': 16.9 },
        },
      ],
    },
  ],
};
