import type { CategoryTable } from '../catalogueTypes.ts';

export const breakfast: CategoryTable = {
  id: 'breakfast',
  title: 'Café da Manhã | Desayuno',
  cover: ['cream', 'hot-beverage', 'honey-pot', 'bowl-with-spoon'],
  subCategories: [
    {
      title: 'Cafés | Café',
      about: 'Torrado na semana da entrega. | Tostado la semana de la entrega.',
      pack: 'pouch',
      emoji: 'hot-beverage',
      brands: ['Grãomestre', 'Tamborá', 'Tovu'],
      lines: [
        {
          name: 'Café … em Pó | Café … Molido',
          kinds: ['Tradicional', 'Forte | Fuerte | #2f2320', 'Decaf | Descaf | #4f8f5b'],
          sizes: { '250 g': 13.9, '500 g': 24.9 },
        },
        {
          name: 'Café … em Grãos | Café … en Grano',
          kinds: ['Arábica | Arábica', 'Orgânico | Orgánico | #5a9e4b'],
          brands: ['Grãomestre', 'Tamborá'],
          sizes: { '250 g': 24.9, '+1 kg': 84.9 },
        },
        {
          name: 'Cápsulas … de Café',
          pack: 'box',
          kinds: [
            'Intenso | Intenso | #2f2320',
            'Suave | Suave | #c8843a',
            'Decaf | Descaf | #4f8f5b',
          ],
          brands: ['Grãomestre'],
          sizes: { '10 un': 19.9 },
        },
        {
          name: 'Café … Solúvel | Café … Soluble',
          pack: 'jar',
          kinds: ['Tradicional', 'Cappuccino | Capuchino | #c8843a'],
          brands: ['Tamborá'],
          sizes: { '100 g': 15.9, '200 g': 26.9 },
        },
      ],
    },
    {
      title: 'Chás | Té',
      about: 'Folhas inteiras, sem pó e sem pressa. | Hojas enteras, sin polvo y sin prisa.',
      pack: 'box',
      emoji: 'teacup-without-handle',
      brands: ['Folhamansa', 'Tovu'],
      tags: ['Vegan'],
      lines: [
        {
          name: 'Chá | Té',
          kinds: [
            'Camomila',
            'Hortelã',
            'Verde | Verde | #6a9a3b',
            'Preto | Negro | #7a3b2a',
            'Amora',
          ],
          sizes: { '15 un': 7.9 },
        },
        {
          name: 'Mate | Mate',
          emoji: 'mate',
          kinds: ['Tradicional', 'Limão'],
          sizes: { '250 g': 9.9 },
        },
      ],
    },
    {
      title: 'Cereais e Granolas | Cereales y Granola',
      about: 'Crocante até a última colherada. | Crujiente hasta la última cucharada.',
      pack: 'box',
      emoji: 'bowl-with-spoon',
      brands: ['Solzito', 'Tovu'],
      lines: [
        {
          name: 'Cereal | Cereal',
          kinds: ['Chocolate', 'Mel', 'Tradicional', 'Amora'],
          sizes: { '200 g': 9.9, '500 g': 19.9 },
        },
        {
          name: 'Granola | Granola',
          pack: 'pouch',
          kinds: ['Mel', 'Coco', 'Zero Açúcar', 'Amora'],
          brands: ['Solzito', 'Grão & Broto'],
          sizes: { '250 g': 12.9, '+1 kg': 39.9 },
        },
        {
          name: 'Aveia | Avena',
          emoji: 'sheaf-of-rice',
          kinds: ['em Flocos | en Hojuelas | #c8843a', 'Fina | Molida | #e0a030'],
          sizes: { '250 g': 5.9, '500 g': 9.9 },
        },
      ],
    },
    {
      title: 'Geleias e Mel | Mermeladas y Miel',
      about: 'Metade fruta, metade carinho. | Mitad fruta, mitad cariño.',
      pack: 'jar',
      emoji: 'honey-pot',
      brands: ['Solzito', 'Serrabrisa'],
      lines: [
        {
          name: 'Geleia | Mermelada',
          kinds: ['Morango', 'Pêssego', 'Goiaba', 'Laranja'],
          sizes: { '230 g': 13.9 },
        },
        {
          name: 'Mel | Miel',
          kinds: ['Silvestre | Multiflora | #eda52a', 'Laranjeira | Azahar | #f2c52f'],
          sizes: { '280 g': 22.9, '500 g': 36.9 },
        },
        {
          name: 'Creme Avelã | Avellana',
          emoji: 'hazelnuts',
          kinds: ['Tradicional | Tradicional | #6a4230', 'Zero | Light | #54321f'],
          sizes: { '350 g': 24.9 },
        },
        {
          name: 'Amendoim | Cacahuate',
          emoji: 'peanuts',
          kinds: ['Cremoso | Suave | #d9a05b', 'Crocante | Crujiente | #b5722f'],
          tags: ['High Protein'],
          sizes: { '450 g': 21.9 },
        },
      ],
    },
  ],
};
