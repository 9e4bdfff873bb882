import type { Row } from './campaignTypes.ts';
import { recipes } from './recipes.ts';

/** The home screen of a customer without orders. */
export const newUserHome: Row[] = [
  {
    widget: 'X_LARGE_EGG_BANNER',
    title: 'Boas-vindas | Bienvenida',
    campaigns: [
      {
        title: 'Sua primeira sacola | Tu primera bolsa',
        picture: ['peach', 'shopping-bags', 'strawberry', 'croissant', 'party-popper', 'sparkles'],
        from: ['fruit', 'bakery', 'dairy', 'drinks', 'snacks'],
        fields: {
          HEADER:
            'Dez por cento a menos na estreia. É só usar o cupom. | Diez por ciento menos en tu primera compra. Solo usa el cupón.',
          PROMO_CODE: 'TOVU10',
          SAVINGS: '10%',
        },
      },
      {
        title: 'Em 15 minutos | En 15 minutos',
        picture: ['lemon', 'motor-scooter', 'ice-cream', 'pizza', 'stopwatch', 'sparkles'],
        from: ['frozen', 'desserts', 'drinks-2'],
        fields: { HEADER: 'Do nosso estoque à sua porta. | De nuestro almacén a tu puerta.' },
      },
      {
        title: 'Fresco de verdade | Fresco de verdad',
        picture: ['mint', 'avocado', 'tomato', 'leafy-green', 'lemon', 'carrot'],
        from: ['fruit', 'vegetables'],
        fields: {
          HEADER: 'Não gostou? Devolvemos seu dinheiro. | ¿No te gustó? Te devolvemos tu dinero.',
        },
      },
    ],
  },
  {
    widget: 'SINGLE_PRODUCT_SWIMLANE',
    title: 'Comece por aqui | Empieza aquí',
    campaigns: [
      {
        title: 'Os mais pedidos do bairro | Lo más pedido del barrio',
        from: ['fruit-1', 'dairy-1', 'bakery-1', 'drinks-2', 'snacks-1', 'desserts-1'],
        chosenBy: 'CampaignFieldTopSortProducts',
      },
      {
        title: 'Ofertas de estreia | Ofertas de bienvenida',
        from: ['dairy', 'bakery', 'drinks', 'snacks', 'sweets'],
        reduced: true,
      },
    ],
  },
  { widget: 'CATEGORIES', title: 'Categorias | Categorías' },
  {
    widget: 'LARGE_BANNER',
    title: 'Para a primeira semana | Para la primera semana',
    campaigns: [
      {
        title: 'O básico, resolvido | Lo básico, resuelto',
        picture: ['sky', 'glass-of-milk', 'bread', 'egg', 'butter', 'hot-beverage'],
        from: ['dairy', 'bakery-2', 'breakfast-1', 'pantry-1'],
        fields: { SUBTITLE: '<p>Leite, pão, café e ovos</p> | <p>Leche, pan, café y huevo</p>' },
      },
    ],
  },
  recipes,
];

/** Has no editorial rows, so the app falls back to the regular home screen. */
export const emptyNewUserHome: Row[] = [
  { widget: 'MENU_WIDGET', title: 'Atalhos | Accesos' },
  { widget: 'CATEGORIES', title: 'Categorias | Categorías' },
  { widget: 'BUY_AGAIN', title: 'Compre de novo | Vuelve a comprar' },
];

export const cart: Row[] = [
  {
    widget: 'SINGLE_PRODUCT_SWIMLANE',
    title: 'Antes de fechar | Antes de pagar',
    campaigns: [
      {
        title: 'Cabe mais um? | ¿Cabe uno más?',
        from: ['sweets', 'snacks', 'desserts-2', 'drinks-2', 'bakery-1'],
        count: 18,
        fields: { ENABLE_TOPSORT: true },
      },
      { title: 'Para a limpeza | Para la limpieza', from: ['cleaning', 'home-1'] },
    ],
  },
];

export const search: Row[] = [
  {
    widget: 'SMALL_BANNER',
    title: 'Em alta | En tendencia',
    campaigns: [
      {
        title: 'Lanche rápido | Botana rápida',
        picture: ['lemon', 'popcorn', 'pretzel', 'peanuts', 'candy'],
        from: ['snacks', 'sweets'],
      },
      {
        title: 'Almoço fácil | Comida fácil',
        picture: ['mint', 'green-salad', 'sandwich', 'sushi', 'lemon'],
        from: ['bakery-5', 'vegetables-5', 'frozen-1'],
      },
    ],
  },
  {
    widget: 'SINGLE_PRODUCT_SWIMLANE',
    title: 'Mais buscados | Lo más buscado',
    campaigns: [
      {
        title: 'Todo mundo procura | Lo que todos buscan',
        from: ['dairy-1', 'fruit-1', 'drinks-2', 'breakfast-1', 'snacks-1', 'cellar-1'],
        chosenBy: 'CampaignFieldTopSortProducts',
      },
      {
        title: 'Chegou agora | Recién llegado',
        from: ['healthy', 'drinks-5', 'desserts-1', 'deli-3'],
        fields: { ENABLE_TOPSORT: true },
      },
      {
        title: 'Acabou em casa? | ¿Se acabó en casa?',
        from: ['pantry-1', 'cleaning-1', 'home-1', 'care-1'],
        fields: { ENABLE_TOPSORT: true },
      },
    ],
  },
];

export const activeOrder: Row[] = [
  {
    widget: 'DEEPLINK',
    title: 'Mais para você | Más para ti',
    campaigns: [
      {
        title: 'Convide amigos | Invita a tus amigos',
        picture: ['mint', 'wrapped-gift', 'party-popper', 'sparkles'],
        fields: { DEEPLINK_URL: 'tovu://referral-code' },
      },
      {
        title: 'E a sobremesa? | ¿Y el postre?',
        picture: ['peach', 'chocolate-bar', 'cookie', 'lollipop'],
        fields: { DEEPLINK_URL: 'tovu://categories/sweets' },
      },
    ],
  },
  { widget: 'SURVEYS_WIDGET', title: 'Conte para a gente | Cuéntanos' },
];
