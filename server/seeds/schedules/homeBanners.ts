import type { Row } from './campaignTypes.ts';

export const eggBanners: Row = {
  widget: 'X_LARGE_EGG_BANNER',
  title: 'Destaques | Destacados',
  campaigns: [
    {
      title: 'Semana das frutas | Semana de la fruta',
      picture: ['mint', 'strawberry', 'blueberries', 'cherries', 'herb', 'blossom'],
      from: ['fruit'],
      fields: {
        HEADER:
          'Colhidas de madrugada, entregues em minutos. Monte a fruteira da semana com tudo o que está no ponto hoje. | Cosechadas de madrugada, entregadas en minutos. Arma tu frutero con todo lo que hoy está en su punto.',
        BADGE: '-35%',
        SHOW_SUB_CATEGORIES: true,
        RERANK_CAMPAIGN: true,
        DISCLAIMER: 'Válido enquanto durarem os estoques. | Válido hasta agotar existencias.',
      },
    },
    {
      title: 'Noite de hambúrguer | Noche de burgers',
      picture: ['cherry', 'hamburger', 'french-fries', 'cup-with-straw', 'tomato', 'leafy-green'],
      from: ['frozen-3', 'frozen-2', 'pantry-3', 'drinks-2'],
      fields: {
        HEADER:
          'Chapa quente, queijo derretendo e batata crocante. Tudo para a noite mais fácil da semana. | Plancha caliente, queso derretido y papas crujientes. Todo para la noche más fácil de la semana.',
        HIDE_OOS: true,
        ENABLE_TOPSORT: true,
      },
    },
    {
      title: 'Café de domingo | Desayuno de domingo',
      picture: ['cream', 'croissant', 'hot-beverage', 'honey-pot', 'bread', 'butter'],
      from: ['breakfast', 'bakery-1', 'dairy-3'],
      fields: {
        HEADER:
          'Pão quente, café coado e geleia de verdade, sem sair de casa. | Pan caliente, café recién hecho y mermelada de verdad, sin salir de casa.',
        ENABLE_VOND_REC_SORT: true,
      },
    },
    {
      title: 'Sorvete em 15 minutos | Helado en 15 minutos',
      picture: ['lilac', 'soft-ice-cream', 'ice-cream', 'custard', 'cherries', 'chocolate-bar'],
      from: ['desserts-1', 'desserts-2'],
      fields: {
        HEADER: 'Chega antes de derreter. | Llega antes de derretirse.',
        BADGE: '-20%',
        HIDE_OOS: true,
      },
    },
    {
      title: 'Sexta gelada | Viernes bien frío',
      picture: ['lemon', 'beer-mug', 'pretzel', 'peanuts', 'lime', 'party-popper'],
      from: ['cellar-1', 'cellar-4', 'snacks'],
      fields: {
        HEADER:
          'Cerveja gelada, petisco e gelo na mesma sacola. Beba com moderação. | Cerveza fría, botana y hielo en la misma bolsa. Bebe con moderación.',
        AD_TAG: 'Ad',
      },
    },
  ],
};

export const largeBanners: Row = {
  widget: 'LARGE_BANNER',
  title: 'Para encher a geladeira | Para llenar el refri',
  campaigns: [
    {
      title: 'R$ 20 a menos na feira | $20 menos en tu mandado',
      picture: ['grass', 'broccoli', 'carrot', 'tomato', 'ear-of-corn', 'garlic'],
      from: ['vegetables', 'fruit'],
      fields: {
        SUBTITLE: '<p>Use o cupom MENOS20</p> | <p>Usa el cupón MENOS20</p>',
        PROMO_CODE: 'MENOS20',
        MINIMUM_ORDER_VALUE: 'R$ 80 | $80',
        SAVINGS: 'R$ 20 | $20',
        HEADER:
          'Encha a sacola de verduras e legumes e pague menos no final. | Llena la bolsa de verduras y paga menos al final.',
      },
    },
    {
      title: 'Casa limpa por menos | Casa limpia por menos',
      picture: ['lilac', 'soap', 'bubbles', 'lotion-bottle', 'sponge', 'sparkles'],
      from: ['cleaning'],
      reduced: true,
      fields: {
        SUBTITLE: '<p>Tudo brilhando</p> | <p>Todo reluciente</p>',
        BADGE: '-35%',
        RERANK_CAMPAIGN: true,
      },
    },
    {
      title: 'Churrasco sem fila | Parrillada sin filas',
      picture: ['cherry', 'cut-of-meat', 'meat-on-bone', 'fire', 'hot-pepper', 'onion'],
      from: ['meat', 'cellar-1', 'home-4'],
      fields: {
        SUBTITLE: '<p>Carne, carvão e gelo juntos</p> | <p>Carne, carbón y hielo juntos</p>',
        HIDE_OOS: true,
      },
    },
  ],
};
