import type { Row } from './campaignTypes.ts';

/** A strip of small banners above a category; the picture shows what the banner leads to. */
function banner(category: string, ...campaigns: NonNullable<Row['campaigns']>): Row {
  return { widget: 'SMALL_BANNER', category, campaigns };
}

export const categoryRows: Row[] = [
  banner(
    'fruit',
    {
      title: 'Salada de frutas | Cóctel de frutas',
      picture: ['rose', 'strawberry', 'kiwi-fruit', 'banana', 'grapes'],
      from: ['fruit'],
      fields: { SUBTITLE: '<p>Fresca e doce</p> | <p>Fresca y dulce</p>' },
    },
    {
      title: 'Já cortada | Ya picada',
      picture: ['mint', 'watermelon', 'pineapple', 'melon', 'kiwi-fruit'],
      from: ['fruit-5', 'fruit-3'],
    },
  ),
  banner('bakery', {
    title: 'Saiu do forno | Recién horneado',
    picture: ['cream', 'baguette-bread', 'croissant', 'bread', 'butter'],
    from: ['bakery'],
  }),
  banner('dairy', {
    title: 'Leite e cia. | Leche y más',
    picture: ['sky', 'glass-of-milk', 'cow-face', 'butter', 'egg'],
    from: ['dairy'],
    reduced: true,
    fields: { BADGE: '-25%' },
  }),
  banner('meat', {
    title: 'Fogo aceso | Brasas listas',
    picture: ['cherry', 'cut-of-meat', 'meat-on-bone', 'fire', 'onion'],
    from: ['meat', 'deli-2'],
  }),
  banner('frozen', {
    title: 'Pizza hoje? | ¿Hoy pizza?',
    picture: ['peach', 'pizza', 'cup-with-straw', 'tomato', 'herb'],
    from: ['frozen-1', 'drinks-2'],
  }),
  banner('desserts', {
    title: 'Bola extra | Otra bola',
    picture: ['lilac', 'ice-cream', 'soft-ice-cream', 'cherries', 'cookie'],
    from: ['desserts'],
  }),
  banner('drinks', {
    title: 'Bem gelado | Bien frío',
    picture: ['blue', 'cup-with-straw', 'ice', 'lime', 'droplet'],
    from: ['drinks'],
  }),
  banner('cellar', {
    title: 'Brinde da sexta | Brindis del viernes',
    picture: ['night', 'clinking-glasses', 'wine-glass', 'cheese-wedge', 'sparkles'],
    from: ['cellar', 'deli-1'],
  }),
  banner('cleaning', {
    title: 'Faxina feliz | Limpieza feliz',
    picture: ['mint', 'sponge', 'bubbles', 'broom', 'sparkles'],
    from: ['cleaning'],
    fields: { PROMO_CODE: 'TOVU10', SAVINGS: '10%' },
  }),
  banner('pets', {
    title: 'Rabo abanando | Colas felices',
    picture: ['lemon', 'dog-face', 'bone', 'tennis', 'paw-prints'],
    from: ['pets'],
  }),
];
