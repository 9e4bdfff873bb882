import type { CategoryTable } from '../catalogueTypes.ts';

export const drinks: CategoryTable = {
  id: 'drinks',
  title: 'Bebidas | Bebidas',
  cover: ['peach', 'tropical-drink', 'cup-with-straw', 'droplet'],
  subCategories: [
    {
      title: 'Águas | Agua',
      about: 'Da nascente para a garrafa, sem desvio. | Del manantial a la botella, sin desvíos.',
      pack: 'bottle',
      emoji: 'droplet',
      brands: ['Fonte Lumiá', 'Tovu'],
      lines: [
        {
          name: 'Água … Mineral | Agua',
          kinds: ['sem Gás | Natural | #49a8dd', 'com Gás | Mineral | #2fae74'],
          sizes: { '500 ml': 2.49, '1.5 l': 3.99, '+12 x 500 ml': 25.9, '5 l': 11.9 },
        },
        {
          name: 'Água | Agua',
          kinds: ['Limão', 'Amora', 'Pêssego'],
          sizes: { '500 ml': 4.49 },
        },
        {
          name: 'Água de Coco | Agua de Coco',
          pack: 'carton',
          emoji: 'coconut',
          brands: ['Pomarim', 'Tovu'],
          sizes: { '330 ml': 5.9, '1 l': 13.9, '+12 x 330 ml': 62.9 },
        },
      ],
    },
    {
      title: 'Refrigerantes | Refrescos',
      about: 'Bem gelado, com aquele barulho ao abrir. | Bien frío, con ese sonido al abrir.',
      pack: 'can',
      emoji: 'cup-with-straw',
      brands: ['Fizzara', 'Tupiara', 'Tovu'],
      lines: [
        {
          name: 'Refri | Refresco',
          kinds: [
            'Cola | Cola | #7a1f1f',
            'Zero | Light | #2f3a4c',
            'Laranja',
            'Limão',
            'Uva',
            'Guaraná | Manzana | #1f8f4d',
          ],
          sizes: { '350 ml': 3.79, '+12 x 350 ml': 39.9 },
        },
        {
          name: 'Refri … Família | Soda … Familiar',
          pack: 'bottle',
          kinds: [
            'Cola | Cola | #7a1f1f',
            'Zero | Light | #2f3a4c',
            'Laranja',
            'Guaraná | Manzana | #1f8f4d',
          ],
          brands: ['Fizzara', 'Tupiara'],
          sizes: { '2 l': 9.9, '+6 x 2 l': 55.9 },
        },
        {
          name: 'Água Tônica | Agua Tónica',
          kinds: ['Tradicional', 'Zero Açúcar'],
          brands: ['Fizzara'],
          sizes: { '350 ml': 4.29 },
        },
      ],
    },
    {
      title: 'Sucos | Jugos',
      about: 'Fruta espremida, nada além. | Fruta exprimida, nada más.',
      pack: 'carton',
      brands: ['Pomarim', 'Tovu'],
      emoji: 'tropical-drink',
      lines: [
        {
          name: 'Suco … Integral | Jugo … 100%',
          kinds: ['Laranja', 'Uva', 'Maçã', 'Manga'],
          sizes: { '1 l': 12.9, '200 ml': 3.9 },
        },
        {
          name: 'Néctar | Néctar',
          kinds: ['Pêssego', 'Goiaba', 'Maracujá', 'Abacaxi'],
          sizes: { '1 l': 7.9, '+12 x 1 l': 84.9 },
        },
        {
          name: 'Suco … Prensado a Frio | Jugo … Prensado en Frío',
          pack: 'bottle',
          kinds: ['Tangerina', 'Verde | Verde | #6a9a3b', 'Melancia', 'Cenoura'],
          tags: ['Refrigerated', 'Vegan'],
          brands: ['Pomarim'],
          sizes: { '300 ml': 11.9 },
        },
      ],
    },
    {
      title: 'Energéticos e Isotônicos | Energéticos e Isotónicos',
      about: 'Para o treino, a estrada ou a virada. | Para entrenar, viajar o desvelarse.',
      pack: 'can',
      emoji: 'high-voltage',
      brands: ['Voltaruna'],
      lines: [
        {
          name: 'Energético',
          kinds: ['Original', 'Zero Açúcar', 'Melancia', 'Manga'],
          sizes: { '250 ml': 8.9, '473 ml': 11.9, '+4 x 250 ml': 32.9 },
        },
        {
          name: 'Isotônico | Bebida Isotónica',
          pack: 'bottle',
          kinds: ['Limão', 'Uva', 'Laranja', 'Amora'],
          sizes: { '500 ml': 5.9 },
        },
      ],
    },
    {
      title: 'Chás Gelados e Kombucha | Té Helado y Kombucha',
      about: 'Leve, gelado e nem tão doce. | Ligero, frío y no tan dulce.',
      pack: 'bottle',
      emoji: 'bubble-tea',
      brands: ['Folhamansa'],
      lines: [
        {
          name: 'Chá … Gelado | Té … Helado',
          kinds: ['Limão', 'Pêssego', 'Zero Açúcar'],
          sizes: { '300 ml': 5.5, '1.5 l': 9.9 },
        },
        {
          name: 'Kombucha | Kombucha',
          kinds: ['Uva', 'Amora', 'Maracujá', 'Gengibre | Jengibre | #d9a05b'],
          tags: ['Refrigerated', 'Vegan'],
          brands: ['Verdejália', 'Folhamansa'],
          sizes: { '355 ml': 13.9 },
        },
      ],
    },
  ],
};
