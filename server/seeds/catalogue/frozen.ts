import type { CategoryTable } from '../catalogueTypes.ts';

export const frozen: CategoryTable = {
  id: 'frozen',
  title: 'Congelados | Congelados',
  cover: ['sky', 'pizza', 'french-fries', 'ice'],
  subCategories: [
    {
      title: 'Pizzas e Lasanhas | Pizzas y Lasañas',
      about: 'Do freezer à mesa em vinte minutos. | Del congelador a la mesa en veinte minutos.',
      pack: 'box',
      tags: ['Frozen'],
      brands: ['Invernim', 'Nonna Pirula', 'Tovu'],
      lines: [
        {
          name: 'Pizza | Pizza',
          emoji: 'pizza',
          kinds: [
            'Muçarela | Queso | #f5b93a',
            'Calabresa | Pepperoni | #c2402f',
            '4 Queijos | 4 Quesos | #e0952b',
            'Frango',
          ],
          sizes: { '460 g': 19.9 },
        },
        {
          name: 'Lasanha | Lasaña',
          emoji: 'lasagne',
          kinds: ['Bolonhesa | Boloñesa | #b5453c', '4 Queijos | 4 Quesos | #e0952b'],
          sizes: { '350 g': 14.9, '600 g': 22.9 },
        },
        {
          name: 'Escondidinho | Pastel de Papa',
          emoji: 'potato',
          kinds: ['Carne', 'Frango'],
          sizes: { '300 g': 18.9 },
        },
      ],
    },
    {
      title: 'Batatas e Legumes | Papas y Verduras',
      about:
        'Congelado no ponto, para render sem desperdício. | Congelado en su punto, para rendir sin desperdicio.',
      pack: 'pouch',
      tags: ['Frozen'],
      brands: ['Invernim', 'Tovu'],
      lines: [
        {
          name: 'Batata Frita | Papas Fritas',
          emoji: 'french-fries',
          kinds: [
            'Palito | Clásicas',
            'Rústica | Rústicas | #a9774b',
            'Sorriso | Caritas | #f2a71b',
          ],
          sizes: { '400 g': 11.9, '+2 kg': 38.9 },
        },
        { name: 'Brócolis | Brócoli', emoji: 'broccoli', sizes: { '300 g': 10.9 } },
        { name: 'Ervilha | Chícharos', emoji: 'pea-pod', sizes: { '300 g': 8.9 } },
        {
          name: 'Mix de Legumes | Verduras Mixtas',
          emoji: 'carrot',
          sizes: { '300 g': 9.9, '+1.1 kg': 27.9 },
        },
        {
          name: 'Mandioca | Yuca',
          emoji: 'cassava',
          sizes: { '500 g': 8.9 },
        },
      ],
    },
    {
      title: 'Empanados e Hambúrgueres | Empanizados y Hamburguesas',
      about: 'Dourado por fora, suculento por dentro. | Dorado por fuera, jugoso por dentro.',
      pack: 'box',
      tags: ['Frozen'],
      brands: ['Galinheira', 'Brasálio'],
      lines: [
        {
          name: 'Nuggets | Nuggets',
          emoji: 'nuggets',
          kinds: ['Tradicional', 'Queijo'],
          sizes: { '300 g': 13.9, '+1 kg': 39.9 },
        },
        {
          name: 'Hambúrguer | Hamburguesas',
          emoji: 'hamburger',
          kinds: ['Carne', 'Frango', 'Picanha | Arrachera | #7a2f2a'],
          sizes: { '2 un': 11.9, '12 un': 39.9 },
        },
        {
          name: 'Almôndegas | Albóndigas',
          emoji: 'meatballs',
          kinds: ['Carne', 'Frango'],
          sizes: { '500 g': 18.9 },
        },
        {
          name: 'Camarão Empanado | Camarón Empanizado',
          emoji: 'fried-shrimp',
          brands: ['Maralume'],
          sizes: { '300 g': 34.9 },
        },
      ],
    },
    {
      title: 'Frutas Congeladas | Fruta Congelada',
      about: 'Fruta pura, pronta para bater. | Fruta pura, lista para licuar.',
      pack: 'pouch',
      tags: ['Frozen', 'Vegan'],
      brands: ['Invernim', 'Verdejália'],
      lines: [
        {
          name: 'Polpa | Pulpa',
          kinds: ['Morango', 'Manga', 'Maracujá', 'Abacaxi', 'Goiaba'],
          sizes: { '4 x 100 g': 9.9 },
        },
        {
          name: 'Açaí | Açaí',
          emoji: 'acai',
          kinds: ['Tradicional', 'Banana', 'Morango'],
          sizes: { '500 ml': 17.9, '+1.5 l': 42.9 },
        },
        { name: 'Frutas Vermelhas | Frutos Rojos', emoji: 'raspberry', sizes: { '300 g': 21.9 } },
      ],
    },
    {
      title: 'Pães Congelados | Pan Congelado',
      about: 'Cheiro de padaria a qualquer hora. | Aroma de panadería a cualquier hora.',
      pack: 'pouch',
      tags: ['Frozen'],
      brands: ['Trigálio', 'Tovu'],
      lines: [
        {
          name: 'Pão de Queijo | Pan de Queso',
          emoji: 'cheese-bread',
          kinds: ['Tradicional', 'Recheado | Relleno'],
          sizes: { '400 g': 13.9, '+1 kg': 29.9 },
        },
        {
          name: 'Coxinha | Empanaditas',
          emoji: 'coxinha',
          kinds: ['Frango', 'Queijo'],
          sizes: { '300 g': 17.9 },
        },
        {
          name: 'Waffle | Waffle',
          emoji: 'waffle',
          kinds: ['Tradicional', 'Mirtilo'],
          sizes: { '280 g': 16.9 },
        },
      ],
    },
  ],
};
