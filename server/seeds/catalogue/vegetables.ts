/*
 * Covers fresh vegetables in five sections: vegetables, leaves and herbs, onions with garlic and
 * chillies, mushrooms and sprouts, and ready salads. Only the ready salads have brands; the other
 * four sections name none, nor do their lines. That last section also holds the only default
 * sizes, so its four lines need just a name and an emoji and all sell at 9.9 for 150 g and 14.9
 * for 250 g. Elsewhere each line gives its prices. No section has a default emoji, so a new line
 * must bring one.
 */
import type { CategoryTable } from '../catalogueTypes.ts';

/**
 * Peppers are three lines rather than three kinds because a kind cannot carry a price: two green
 * ones cost 4.9, two red or yellow 8.9. They share one drawing, tinted as in "pepper #e5301f";
 * Coentro reuses parsley the same way. The mushroom section defaults to a tray, which Brócolis
 * Ninja and Couve-flor replace with "loose". Sizes may mix units, as Berinjela does with "1 un"
 * and "1 kg". The compiler checks field names and the backdrop, but emoji, packs and tags are
 * plain strings, so a misspelt one still compiles. Five kilos of Batata cost 28.9 as a plus size,
 * against 34.5 singly.
 */
export const vegetables: CategoryTable = {
  id: 'vegetables',
  title: 'Verduras e Legumes | Verduras',
  cover: ['grass', 'broccoli', 'carrot', 'tomato'],
  subCategories: [
    {
      title: 'Legumes | Verduras Frescas',
      about:
        'Da feira da madrugada para a sua cozinha, firme e sem manchas. | De la central de abasto a tu cocina, firme y sin manchas.',
      lines: [
        {
          name: 'Tomate | Jitomate',
          emoji: 'vine-tomato',
          kinds: ['Italiano | Saladet', 'Salada | Bola', 'Orgânico | Orgánico'],
          sizes: { '500 g': 5.9, '1 kg': 9.9, '+3 kg': 26.9 },
        },
        {
          name: 'Tomate-cereja | Jitomate Cherry',
          emoji: 'cherry-tomatoes',
          pack: 'tray',
          sizes: { '180 g': 7.9, '300 g': 11.9 },
        },
        {
          name: 'Cenoura | Zanahoria',
          emoji: 'carrot',
          kinds: ['Extra', 'Baby | Baby', 'Orgânica | Orgánica'],
          sizes: { '500 g': 3.9, '1 kg': 6.9 },
        },
        {
          name: 'Batata | Papa',
          emoji: 'potato',
          kinds: ['Lavada | Blanca', 'Asterix | Roja', 'Bolinha | Cambray'],
          sizes: { '1 kg': 6.9, '2 kg': 12.9, '+5 kg': 28.9 },
        },
        { name: 'Batata-doce | Camote', emoji: 'roasted-sweet-potato', sizes: { '1 kg': 7.9 } },
        {
          name: 'Abobrinha | Calabacita',
          emoji: 'courgette',
          sizes: { '500 g': 4.5, '1 kg': 7.9 },
        },
        { name: 'Pepino | Pepino', emoji: 'cucumber', sizes: { '500 g': 4.9 } },
        { name: 'Berinjela | Berenjena', emoji: 'eggplant', sizes: { '1 un': 4.9, '1 kg': 8.9 } },
        { name: 'Pimentão Verde | Pimiento Verde', emoji: 'pepper', sizes: { '2 un': 4.9 } },
        {
          name: 'Pimentão Vermelho | Pimiento Rojo',
          emoji: 'pepper #e5301f',
          sizes: { '2 un': 8.9 },
        },
        {
          name: 'Pimentão Amarelo | Pimiento Amarillo',
          emoji: 'pepper #fbc51c',
          sizes: { '2 un': 8.9 },
        },
        { name: 'Milho Verde | Elote', emoji: 'ear-of-corn', sizes: { '3 un': 7.9 } },
        { name: 'Beterraba | Betabel', emoji: 'beetroot', sizes: { '500 g': 4.5 } },
      ],
    },
    {
      title: 'Folhas e Ervas | Hojas y Hierbas',
      about:
        'Hidropônica, lavada e embalada no mesmo dia. | Hidropónica, lavada y empacada el mismo día.',
      tags: ['Refrigerated', 'Vegan'],
      lines: [
        {
          name: 'Alface | Lechuga',
          emoji: 'leafy-green',
          kinds: ['Crespa | Sangría', 'Americana | Romana', 'Mimosa | Orejona'],
          sizes: { '1 un': 4.5 },
        },
        { name: 'Rúcula | Arúgula', emoji: 'rocket', sizes: { '1 un': 4.9 } },
        { name: 'Espinafre | Espinaca', emoji: 'spinach', sizes: { '1 un': 5.9 } },
        { name: 'Couve | Kale', emoji: 'kale', sizes: { '1 un': 4.5 } },
        { name: 'Salsinha | Perejil', emoji: 'parsley', sizes: { '1 un': 2.9 } },
        { name: 'Coentro | Cilantro', emoji: 'parsley #68b844', sizes: { '1 un': 2.9 } },
        { name: 'Manjericão | Albahaca', emoji: 'basil', sizes: { '1 un': 4.9 } },
        { name: 'Hortelã | Hierbabuena', emoji: 'mint', sizes: { '1 un': 3.9 } },
      ],
    },
    {
      title: 'Temperos Frescos | Cebolla, Ajo y Chiles',
      about: 'O começo de toda receita boa. | El principio de toda buena receta.',
      lines: [
        {
          name: 'Cebola | Cebolla',
          emoji: 'onion',
          kinds: ['Nacional | Blanca', 'Pérola | Cambray'],
          sizes: { '500 g': 3.9, '1 kg': 6.5 },
        },
        {
          name: 'Cebola Roxa | Cebolla Morada',
          emoji: 'red-onion',
          sizes: { '500 g': 5.5 },
        },
        { name: 'Alho | Ajo', emoji: 'garlic', sizes: { '100 g': 4.9, '500 g': 19.9 } },
        { name: 'Gengibre | Jengibre', emoji: 'ginger-root', sizes: { '150 g': 4.9 } },
        {
          name: 'Pimenta Dedo-de-moça | Chile Fresno',
          emoji: 'hot-pepper',
          sizes: { '100 g': 4.9 },
        },
        {
          name: 'Pimenta Cambuci | Chile Poblano',
          emoji: 'pepper #86bf3c',
          sizes: { '100 g': 4.5 },
        },
      ],
    },
    {
      title: 'Cogumelos e Brotos | Hongos y Brotes',
      about:
        'Delicado: guarde na geladeira e use em poucos dias. | Delicado: guárdalo en el refrigerador y úsalo en pocos días.',
      pack: 'tray',
      tags: ['Refrigerated', 'Plant Based'],
      lines: [
        { name: 'Champignon | Champiñón', emoji: 'button-mushroom', sizes: { '200 g': 12.9 } },
        { name: 'Shiitake | Shiitake', emoji: 'brown-mushroom', sizes: { '200 g': 16.9 } },
        {
          name: 'Portobello | Portobello',
          emoji: 'brown-mushroom',
          sizes: { '200 g': 18.9 },
        },
        { name: 'Broto de Feijão | Germen de Soya', emoji: 'sprouts', sizes: { '250 g': 6.9 } },
        { name: 'Ervilha-torta | Chícharo Chino', emoji: 'pea-pod', sizes: { '150 g': 8.9 } },
        {
          name: 'Brócolis Ninja | Brócoli',
          emoji: 'broccoli',
          pack: 'loose',
          sizes: { '1 un': 8.9 },
        },
        {
          name: 'Couve-flor | Coliflor',
          emoji: 'cauliflower',
          pack: 'loose',
          sizes: { '1 un': 9.9 },
        },
      ],
    },
    {
      title: 'Saladas Prontas | Ensaladas Listas',
      about:
        'Três vezes lavada: da embalagem para o prato. | Tres veces lavada: del empaque al plato.',
      pack: 'pouch',
      tags: ['Refrigerated', 'Vegan'],
      brands: ['Tovu', 'Verdejália'],
      sizes: { '150 g': 9.9, '250 g': 14.9 },
      lines: [
        { name: 'Mix de Folhas | Mezcla de Hojas', emoji: 'leafy-green' },
        { name: 'Salada Caesar | Ensalada César', emoji: 'green-salad' },
        { name: 'Minicenoura | Zanahoria Baby', emoji: 'carrot' },
        { name: 'Sopa de Legumes | Verduras para Sopa', emoji: 'pot-of-food' },
      ],
    },
  ],
};
