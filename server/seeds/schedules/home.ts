import type { Row } from './campaignTypes.ts';
import { eggBanners, largeBanners } from './homeBanners.ts';
import { recipes } from './recipes.ts';

export const home: Row[] = [
  eggBanners,
  { widget: 'MENU_WIDGET', title: 'Atalhos | Accesos' },
  { widget: 'SURVEYS_WIDGET', title: 'Conte para a gente | Cuéntanos' },
  {
    widget: 'SINGLE_PRODUCT_SWIMLANE',
    title: 'Ofertas | Ofertas',
    campaigns: [
      {
        title: 'Ofertas de hoje | Ofertas de hoy',
        from: ['dairy', 'bakery', 'fruit', 'drinks', 'snacks', 'sweets'],
        reduced: true,
        count: 20,
        chosenBy: 'CampaignFieldDynamicProducts',
      },
      {
        title: 'Combos: leve junto e economize | Combos: lleva más y ahorra',
        bundled: true,
        fields: { HIDE_UNBUNDLED_PRODUCTS: true },
      },
    ],
  },
  { widget: 'CATEGORIES', title: 'Categorias | Categorías' },
  largeBanners,
  { widget: 'BUY_AGAIN', title: 'Compre de novo | Vuelve a comprar' },
  {
    widget: 'SINGLE_PRODUCT_SWIMLANE_1',
    title: 'Para você | Para ti',
    campaigns: [
      {
        title: 'Escolhidos para você | Elegidos para ti',
        from: ['breakfast', 'snacks', 'dairy', 'drinks', 'fruit'],
        chosenBy: 'CampaignFieldRecProducts',
        fields: { ENABLE_VOND_REC_SORT: true },
      },
      {
        title: 'Chocolate a qualquer hora | Chocolate a cualquier hora',
        from: ['sweets-1', 'sweets-2'],
        chosenBy: 'CampaignFieldTopSortProducts',
        fields: { ENABLE_TOPSORT: true, AD_TAG: 'Ad' },
      },
    ],
  },
  {
    widget: 'SMALL_BANNER',
    title: 'Achados da semana | Hallazgos de la semana',
    campaigns: [
      {
        title: 'Semana pet | Semana pet',
        picture: ['peach', 'dog-face', 'bone', 'cat-face', 'paw-prints'],
        from: ['pets'],
        fields: { SUBTITLE: '<p>Ração em 15 min</p> | <p>Croquetas y más</p>', BADGE: '-25%' },
      },
      {
        title: 'Bebê feliz | Bebé feliz',
        picture: ['mint', 'baby-bottle', 'teddy-bear', 'baby-chick', 'bubbles'],
        from: ['baby'],
        segment: 'Famílias com bebês',
        fields: { SUBTITLE: '<p>Fraldas à mão</p> | <p>Pañales a la mano</p>' },
      },
      {
        title: 'Vida leve | Vida saludable',
        picture: ['grass', 'green-salad', 'avocado', 'seedling', 'lemon'],
        from: ['healthy'],
        fields: { SUBTITLE: '<p>100% vegetal</p> | <p>100% vegetal</p>' },
      },
      {
        title: 'Segredo da casa | Secreto de la casa',
        picture: ['night', 'wrapped-gift', 'sparkles', 'star', 'party-popper'],
        from: ['sweets', 'cellar-2'],
        fields: {
          HIDE_CAMPAIGN: true,
          SUBTITLE: '<p>Só por convite</p> | <p>Solo con invitación</p>',
        },
      },
    ],
  },
  recipes,
  {
    widget: 'DEEPLINK',
    title: 'Novidades | Novedades',
    campaigns: [
      {
        title: 'Convide amigos | Invita a tus amigos',
        picture: ['blue', 'wrapped-gift', 'party-popper', 'sparkles'],
        words: [
          'Convide e ganhe R$ 15 | Invita y gana $60',
          'Quem chega ganha R$ 30 | Quien llega gana $120',
        ],
        fields: { DEEPLINK_URL: 'tovu://referral-code' },
      },
      {
        title: 'SuperTovu | SuperTovu',
        picture: ['lemon', 'shopping-cart', 'package', 'roll-of-paper'],
        words: [
          'Compra do mês? SuperTovu | ¿Despensa? SuperTovu',
          'Pacotes grandes com hora marcada | Tamaños grandes a la hora que elijas',
        ],
        fields: { DEEPLINK_URL: 'tovu://assortment-selection' },
      },
    ],
  },
  {
    widget: 'SMART_BASKETS',
    title: 'Sacolas prontas | Bolsas listas',
    campaigns: [
      {
        title: 'Café da manhã completo | Desayuno completo',
        picture: ['cream', 'hot-beverage', 'croissant'],
        products: [
          'Café em Pó Grãomestre 250 g | Café Molido Grãomestre 250 g',
          'Leite Integral Orvália 1 L | Leche Entera Orvália 1 L',
          'Pão de Forma Trigálio 480 g | Pan Blanco Trigálio 480 g',
          'Geleia Morango Solzito 230 g | Mermelada Fresa Solzito 230 g',
          'Manteiga com Sal Serrabrisa 200 g | Mantequilla con Sal Serrabrisa 200 g',
          'Suco Laranja Integral Pomarim 1 L | Jugo Naranja 100% Pomarim 1 L',
        ],
        fields: {
          SUBTITLE: '<p>6 produtos, 1 toque</p> | <p>6 productos, 1 toque</p>',
          HEADER:
            'Tudo o que a mesa da manhã pede, em uma sacola só. | Todo lo que pide la mesa de la mañana, en una sola bolsa.',
        },
      },
      {
        title: 'Noite de cinema | Noche de películas',
        picture: ['night', 'popcorn', 'clapper-board'],
        products: [
          'Pipoca Manteiga Estalitos 100 g | Palomitas Queso Estalitos 100 g',
          'Refri Cola Fizzara 350 ml | Refresco Cola Fizzara 350 ml',
          'Nachos Queijo Estalitos 120 g | Totopos Queso Estalitos 120 g',
          'Chocolate Laranja Theobrina 90 g | Chocolate Naranja Theobrina 90 g',
          'Balas de Goma Sortidas Bomburi 90 g | Gomitas Surtidas Bomburi 90 g',
        ],
        fields: { SUBTITLE: '<p>Só falta o filme</p> | <p>Solo falta la película</p>' },
      },
    ],
  },
  {
    widget: 'COLLECTION',
    title: 'Coleções | Colecciones',
    campaigns: [
      {
        title: 'Cantinho doce | Rincón dulce',
        picture: ['rose', 'chocolate-bar', 'lollipop', 'candy', 'cookie', 'doughnut'],
        from: ['sweets'],
        brand: 'Theobrina',
        fields: {
          SUBTITLE: '<p>Cacau de origem</p> | <p>Cacao de origen</p>',
          BRAND_OWNER: 'Doçuras Reunidas',
        },
      },
      {
        title: 'Proteína no dia | Proteína diaria',
        picture: ['sky', 'flexed-biceps', 'egg', 'glass-of-milk', 'peanuts', 'poultry-leg'],
        from: ['healthy', 'dairy', 'meat', 'pantry'],
        tag: 'High Protein',
        fields: { SHOW_SUB_CATEGORIES: true },
      },
      {
        title: 'Vegano | Vegano',
        picture: ['mint', 'avocado', 'seedling', 'green-salad', 'brown-mushroom', 'carrot'],
        from: ['healthy', 'vegetables', 'desserts', 'frozen', 'drinks'],
        tag: 'Vegan',
      },
      {
        title: 'Adega da semana | Cava de la semana',
        picture: ['lilac', 'wine-glass', 'cheese-wedge', 'grapes', 'olive', 'baguette-bread'],
        from: ['cellar-2', 'deli-1', 'deli-3'],
      },
    ],
  },
  {
    widget: 'LARGE_BANNER_1',
    title: 'Despensa em dia | Despensa al día',
    campaigns: [
      {
        title: 'Massa, molho e pronto | Pasta, salsa y listo',
        picture: ['peach', 'spaghetti', 'tomato', 'cheese-wedge', 'herb', 'garlic'],
        from: ['pantry-2', 'pantry-3', 'deli-4', 'deli-1'],
        fields: { SUBTITLE: '<p>Jantar em 20 minutos</p> | <p>Cena en 20 minutos</p>' },
      },
    ],
  },
  {
    widget: 'SINGLE_PRODUCT_SWIMLANE_2',
    title: 'Fresquinhos | Recién llegados',
    campaigns: [
      { title: 'Direto do forno | Recién horneado', from: ['bakery-1', 'bakery-3'] },
      { title: 'Sorvetes e picolés | Helados y paletas', from: ['desserts-1', 'desserts-2'] },
      { title: 'Colhidos hoje | Cosechados hoy', from: ['fruit', 'vegetables'] },
    ],
  },
  {
    widget: 'LARGE_BANNER_2',
    title: 'Cuidados | Cuidado personal',
    campaigns: [
      {
        title: 'Spa em casa | Spa en casa',
        picture: ['rose', 'lotion-bottle', 'soap', 'bubbles', 'candle', 'cherry-blossom'],
        from: ['care'],
        fields: { SUBTITLE: '<p>Pele, cabelo e calma</p> | <p>Piel, cabello y calma</p>' },
      },
      {
        title: 'Água na sua porta | Agua en tu puerta',
        picture: ['sky', 'droplet', 'coconut', 'lime', 'ice', 'cup-with-straw'],
        from: ['drinks-1', 'drinks-5'],
        fields: { SUBTITLE: '<p>Gelada, sem carregar peso</p> | <p>Fría, sin cargar peso</p>' },
      },
    ],
  },
  {
    widget: 'SINGLE_PRODUCT_SWIMLANE_3',
    title: 'Para o lanche | Para la merienda',
    campaigns: [
      { title: 'Hora do lanche | Hora de la botana', from: ['snacks', 'sweets-2', 'dairy-2'] },
    ],
  },
  { widget: 'RECOMMENDED_PRODUCTS', title: 'Costumam levar junto | Suelen llevarse juntos' },
  { widget: 'SIMILAR_PRODUCTS', title: 'Parecidos | Parecidos' },
  { widget: 'CART_RECOMMENDED_PRODUCTS', title: 'Esqueceu algo? | ¿Olvidaste algo?' },
];
