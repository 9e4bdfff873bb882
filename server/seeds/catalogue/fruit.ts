import type { CategoryTable } from '../catalogueTypes.ts';

export const fruit: CategoryTable = {
  id: 'fruit',
  title: 'Frutas | Frutas',
  cover: ['rose', 'strawberry', 'banana', 'red-apple'],
  subCategories: [
    {
      title: 'Frutas do Dia | Frutas del Día',
      about:
        'Escolhida uma a uma na banca da manhã, no ponto de comer hoje. | Elegida una a una en el puesto de la mañana, lista para comer hoy.',
      lines: [
        {
          name: 'Banana | Plátano',
          emoji: 'bananas',
          kinds: ['Prata | Dominico', 'Nanica | Tabasco', 'Orgânica | Orgánico'],
          sizes: { '600 g': 5.49, '1 kg': 7.99, '+3 kg': 21.9 },
        },
        {
          name: 'Maçã | Manzana',
          emoji: 'red-apple',
          kinds: ['Gala', 'Fuji', 'Orgânica | Orgánica'],
          sizes: { '4 un': 7.9, '1 kg': 13.9, '+3 kg': 36.9 },
        },
        { name: 'Maçã Verde | Manzana Verde', emoji: 'green-apple', sizes: { '4 un': 9.9 } },
        {
          name: 'Pera | Pera',
          emoji: 'pear',
          kinds: ['Williams | Bartlett', 'Portuguesa | Anjou'],
          sizes: { '4 un': 11.9, '1 kg': 17.9 },
        },
        {
          name: 'Mamão | Papaya',
          emoji: 'papaya',
          kinds: ['Papaia | Maradol', 'Formosa | Hawaiana'],
          sizes: { '1 un': 8.9, '2 un': 15.9 },
        },
        {
          name: 'Abacate | Aguacate',
          emoji: 'avocado',
          kinds: ['Hass', 'Manteiga | Criollo'],
          sizes: { '1 un': 5.9, '3 un': 15.9, '+10 un': 45.9 },
        },
      ],
    },
    {
      title: 'Frutas Cítricas | Cítricos',
      about:
        'Casca firme, muito suco e perfume de pé de fruta. | Cáscara firme, mucho jugo y aroma de huerta.',
      lines: [
        {
          name: 'Laranja | Naranja',
          emoji: 'tangerine',
          kinds: ['Pera | Valencia', 'Bahia | Navel', 'Lima | Dulce'],
          sizes: { '1 kg': 6.9, '3 kg': 17.9, '+5 kg': 26.9 },
        },
        {
          name: 'Limão | Limón',
          emoji: 'lime',
          kinds: ['Tahiti | Persa', 'Galego | Colima'],
          sizes: { '500 g': 4.9, '1 kg': 8.5 },
        },
        {
          name: 'Limão-siciliano | Limón Amarillo',
          emoji: 'lemon',
          sizes: { '2 un': 6.9, '500 g': 12.9 },
        },
        {
          name: 'Mexerica | Mandarina',
          emoji: 'tangerine',
          kinds: ['Poncã | Reina', 'Morcote | Murcott'],
          sizes: { '1 kg': 8.9 },
        },
        { name: 'Toranja | Toronja', emoji: 'grapefruit', sizes: { '2 un': 9.9 } },
      ],
    },
    {
      title: 'Frutas Vermelhas | Frutos Rojos',
      about:
        'Colhidas de madrugada e entregues frias, em bandeja. | Cosechadas de madrugada y entregadas frías, en charola.',
      pack: 'tray',
      tags: ['Refrigerated'],
      lines: [
        {
          name: 'Morango | Fresa',
          emoji: 'strawberry',
          kinds: ['Selecionado | Selecta', 'Orgânico | Orgánica'],
          sizes: { '250 g': 9.9, '500 g': 17.9 },
        },
        {
          name: 'Mirtilo | Mora Azul',
          emoji: 'blueberries',
          sizes: { '125 g': 14.9, '250 g': 26.9 },
        },
        { name: 'Cereja | Cereza', emoji: 'cherries', sizes: { '250 g': 24.9 } },
        { name: 'Framboesa | Frambuesa', emoji: 'raspberry', sizes: { '125 g': 17.9 } },
        { name: 'Amora | Zarzamora', emoji: 'blackberry', sizes: { '125 g': 15.9 } },
        {
          name: 'Uva | Uva',
          emoji: 'grapes',
          kinds: ['Roxa sem Semente | Roja sin Semilla', 'Niágara | Globo'],
          sizes: { '500 g': 12.9 },
        },
      ],
    },
    {
      title: 'Frutas Tropicais | Frutas Tropicales',
      about:
        'Doce, madura e cheirosa, do calor direto para a sua mesa. | Dulce, madura y aromática, del trópico directo a tu mesa.',
      lines: [
        {
          name: 'Manga | Mango',
          emoji: 'mango',
          kinds: ['Palmer | Ataulfo', 'Tommy | Manila'],
          sizes: { '1 un': 5.9, '3 un': 15.9 },
        },
        { name: 'Abacaxi Pérola | Piña Miel', emoji: 'pineapple', sizes: { '1 un': 9.9 } },
        { name: 'Melancia | Sandía', emoji: 'watermelon', sizes: { '1 un': 24.9, '1.5 kg': 9.9 } },
        {
          name: 'Melão | Melón',
          kinds: [
            'Amarelo | Amarillo | #fbd22e | yellow-melon',
            'Orange | Chino | #f5a55a | melon',
          ],
          sizes: { '1 un': 11.9 },
        },
        { name: 'Coco Seco | Coco', emoji: 'coconut', sizes: { '1 un': 8.9 } },
        { name: 'Kiwi | Kiwi', emoji: 'kiwi-fruit', sizes: { '4 un': 11.9, '600 g': 16.9 } },
        { name: 'Pêssego | Durazno', emoji: 'peach', sizes: { '4 un': 12.9, '1 kg': 21.9 } },
        { name: 'Goiaba | Guayaba', emoji: 'guava', sizes: { '500 g': 7.9 } },
      ],
    },
    {
      title: 'Frutas Cortadas | Fruta Picada',
      about:
        'Lavada, descascada e cortada hoje: é só abrir. | Lavada, pelada y picada hoy: solo ábrela.',
      pack: 'tray',
      tags: ['Refrigerated', 'Vegan'],
      brands: ['Tovu'],
      sizes: { '200 g': 9.9, '400 g': 16.9 },
      lines: [
        { name: 'Melancia em Cubos | Sandía en Cubos', emoji: 'cubes #f4505c' },
        { name: 'Abacaxi em Rodelas | Piña en Rodajas', emoji: 'rings #fbd648' },
        { name: 'Manga em Tiras | Mango en Tiras', emoji: 'mango' },
        { name: 'Melão em Cubos | Melón en Cubos', emoji: 'cubes #d5e89a' },
        { name: 'Salada de Frutas | Cóctel de Frutas', emoji: 'kiwi-fruit' },
      ],
    },
  ],
};
