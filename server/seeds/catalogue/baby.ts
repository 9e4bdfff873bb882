/*
 * Holds the baby articles of the catalogue, as plain data. The category is divided into
 * subcategories and these into lines, and a line gives a name, its kinds, and its sizes with their
 * prices. Where a text has a bar, Portuguese stands before it and Spanish after it. Pack, emoji
 * and brands are set for a subcategory, and a line that differs states its own, such as the wipes
 * in a pouch among the pump bottles.
 */
import type { CategoryTable } from '../catalogueTypes.ts';

/**
 * A kind is either one name, such as "Banana", or has parts for Portuguese, Spanish and often a
 * colour, as in "M | Medianos | #a8dfb8". A name with an ellipsis, such as "Purê … de Fruta", has
 * it in both languages. Bundles refer to articles by full title: "Fralda M Nenufim 72 un | Pañales
 * Medianos Nenufim 72 pz" is made of the line's name, the kind, the brand and the size "+72 un",
 * without its plus sign and with "pz" in Spanish. Whoever renames one of these must change the
 * text in the bundle tables too.
 */
export const baby: CategoryTable = {
  id: 'baby',
  title: 'Bebês | Bebés',
  cover: ['mint', 'baby-bottle', 'teddy-bear', 'baby-chick'],
  subCategories: [
    {
      title: 'Fraldas | Pañales',
      about: 'Doze horas de sono seco. | Doce horas de sueño seco.',
      pack: 'pouch',
      emoji: 'teddy-bear',
      brands: ['Nenufim', 'Soninhos', 'Tovu'],
      lines: [
        {
          name: 'Fralda | Pañales',
          kinds: [
            'RN | RN | #f7c8d4',
            'P | Chicos | #9fd0ef',
            'M | Medianos | #a8dfb8',
            'G | Grandes | #f7dc8a',
            'XG | Jumbo | #d0b8ef',
          ],
          sizes: { '28 un': 36.9, '+72 un': 84.9 },
        },
        {
          name: 'Fralda-calça | Calzón',
          kinds: ['M | Mediano | #a8dfb8', 'G | Grande | #f7dc8a'],
          brands: ['Nenufim'],
          sizes: { '26 un': 46.9 },
        },
      ],
    },
    {
      title: 'Papinhas e Leites | Papillas y Fórmula',
      about:
        'Primeira colher, ingredientes que você conhece. | Primera cuchara, ingredientes que conoces.',
      pack: 'jar',
      emoji: 'baby-bottle',
      brands: ['Nenufim', 'Soninhos'],
      lines: [
        {
          name: 'Papinha | Papilla',
          kinds: ['Maçã', 'Banana', 'Cenoura', 'Frango', 'Pera'],
          sizes: { '115 g': 6.9 },
        },
        {
          name: 'Purê … de Fruta | Puré … de Fruta',
          pack: 'pouch',
          kinds: ['Manga', 'Morango', 'Maçã'],
          tags: ['Organic'],
          sizes: { '100 g': 8.9 },
        },
        {
          name: 'Fórmula',
          earnsNoPoints: true,
          pack: 'tin',
          kinds: [
            '0-6 Meses | 0-6 Meses | #7fb8e6',
            '6-12 Meses | 6-12 Meses | #a8dfb8',
            '1-3 Anos | 1-3 Años | #f7dc8a',
          ],
          sizes: { '800 g': 74.9 },
        },
        {
          name: 'Cereal … para Bebê | Cereal … para Bebé',
          pack: 'box',
          emoji: 'bowl-with-spoon',
          kinds: ['Arroz | Arroz | #9fd0ef', 'Aveia | Avena | #c8843a'],
          sizes: { '230 g': 9.9 },
        },
      ],
    },
    {
      title: 'Banho do Bebê | Baño del Bebé',
      about: 'Sem lágrimas, com cheirinho de neném. | Sin lágrimas, con olor a bebé.',
      pack: 'pump',
      emoji: 'bubbles',
      brands: ['Soninhos', 'Nenufim'],
      lines: [
        {
          name: 'Lenços | Toallitas',
          pack: 'pouch',
          kinds: ['Aloe Vera', 'Neutro | Neutro | #9fb8c9', 'Camomila'],
          sizes: { '48 un': 8.9, '+6 x 48 un': 47.9 },
        },
        {
          name: 'Xampu … para Bebê | Champú … para Bebé',
          kinds: ['Camomila', 'Lavanda'],
          sizes: { '200 ml': 15.9, '400 ml': 26.9 },
        },
        {
          name: 'Pomada para Assaduras | Crema para Rozaduras',
          pack: 'tube',
          sizes: { '45 g': 18.9 },
        },
        {
          name: 'Hastes Flexíveis | Cotonetes',
          pack: 'box',
          sizes: { '75 un': 4.9 },
        },
      ],
    },
    {
      title: 'Acessórios | Accesorios',
      about: 'Testado pelos críticos mais exigentes. | Probado por los críticos más exigentes.',
      pack: 'loose',
      emoji: 'baby-bottle',
      brands: ['Nenufim'],
      lines: [
        {
          name: 'Mamadeira | Mamila',
          kinds: ['240 ml | 240 ml', '330 ml | 330 ml'],
          sizes: { '1 un': 32.9 },
        },
        {
          name: 'Bichinho de Pelúcia | Peluche',
          emoji: 'teddy-bear',
          kinds: ['Urso | Oso'],
          sizes: { '1 un': 39.9 },
        },
        { name: 'Patinho de Banho | Patito de Baño', emoji: 'baby-chick', sizes: { '1 un': 14.9 } },
      ],
    },
  ],
};
