import type { Row } from './campaignTypes.ts';

export const superHome: Row[] = [
  {
    widget: 'X_LARGE_EGG_BANNER',
    title: 'Compra do mês | Despensa del mes',
    campaigns: [
      {
        title: 'Tamanho família | Tamaño familiar',
        picture: [
          'lemon',
          'shopping-cart',
          'roll-of-paper',
          'package',
          'cooked-rice',
          'glass-of-milk',
        ],
        from: ['pantry', 'home', 'dairy', 'cleaning'],
        fields: {
          HEADER:
            'Pacotes grandes, preço por quilo menor e entrega na hora que você escolher. | Tamaños grandes, menor precio por kilo y entrega a la hora que elijas.',
          BADGE: '-15%',
          SHOW_SUB_CATEGORIES: true,
        },
      },
      {
        title: 'Lavanderia cheia | Lavandería llena',
        picture: ['sky', 't-shirt', 'bubbles', 'soap', 'basket', 'sparkles'],
        from: ['cleaning'],
        fields: { HEADER: 'Litros e litros de roupa limpa. | Litros y litros de ropa limpia.' },
      },
      {
        title: 'Festa para vinte | Fiesta para veinte',
        picture: ['cherry', 'party-popper', 'beer-mug', 'balloon', 'birthday-cake', 'wrapped-gift'],
        from: ['cellar', 'drinks', 'snacks', 'sweets'],
        fields: { ENABLE_TOPSORT: true },
      },
      {
        title: 'Pets sem aperto | Mascotas sin apuros',
        picture: ['peach', 'dog-face', 'bone', 'cat-face', 'paw-prints', 'yarn'],
        from: ['pets'],
      },
    ],
  },
  { widget: 'CATEGORIES', title: 'Categorias | Categorías' },
  {
    widget: 'SINGLE_PRODUCT_SWIMLANE',
    title: 'Ofertas SuperTovu | Ofertas SuperTovu',
    campaigns: [
      {
        title: 'Atacado com desconto | Mayoreo con descuento',
        from: ['pantry', 'dairy', 'drinks', 'cleaning', 'home', 'baby', 'snacks'],
        reduced: true,
        chosenBy: 'CampaignFieldDynamicProducts',
      },
      { title: 'Bebidas em caixa | Bebidas por caja', from: ['drinks', 'cellar-1'] },
    ],
  },
  {
    widget: 'LARGE_BANNER',
    title: 'Planeje e economize | Planea y ahorra',
    campaigns: [
      {
        title: 'Papel para dois meses | Papel para dos meses',
        picture: ['lilac', 'roll-of-paper', 'toilet', 'sparkles', 'package', 'bubbles'],
        from: ['home'],
        fields: { SUBTITLE: '<p>Leve 24, guarde espaço</p> | <p>Lleva 24 rollos</p>' },
      },
      {
        title: 'Fraldas até o mês que vem | Pañales para todo el mes',
        picture: ['mint', 'teddy-bear', 'baby-bottle', 'baby-chick', 'bubbles', 'star'],
        from: ['baby'],
        fields: { SUBTITLE: '<p>Caixas de 72</p> | <p>Cajas de 72</p>', BADGE: '-15%' },
      },
    ],
  },
  {
    widget: 'SMALL_BANNER',
    title: 'Rende mais | Rinde más',
    campaigns: [
      {
        title: 'Churrasco grande | Gran parrillada',
        picture: ['cherry', 'cut-of-meat', 'meat-on-bone', 'fire', 'hot-pepper'],
        from: ['meat', 'deli', 'home-4'],
      },
      {
        title: 'Feira da semana | Mandado semanal',
        picture: ['grass', 'broccoli', 'potato', 'carrot', 'tomato'],
        from: ['vegetables', 'fruit'],
      },
    ],
  },
  { widget: 'BUY_AGAIN', title: 'Compre de novo | Vuelve a comprar' },
];
