import type { CategoryTable } from '../catalogueTypes.ts';

export const home: CategoryTable = {
  id: 'home',
  title: 'Casa e Cozinha | Hogar y Cocina',
  cover: ['lilac', 'roll-of-paper', 'light-bulb', 'candle'],
  subCategories: [
    {
      title: 'Papéis | Papel',
      about: 'Macio, forte e de floresta plantada. | Suave, resistente y de bosque plantado.',
      pack: 'rolls',
      emoji: 'roll-of-paper',
      brands: ['Fofuxo', 'Tovu'],
      lines: [
        {
          name: 'Papel Hig.',
          kinds: ['Duplo | Doble', 'Triplo | Triple | #8a6fd0'],
          sizes: { '4 un': 8.9, '12 un': 21.9, '+24 un': 39.9 },
        },
        {
          name: 'Papel-toalha | Servitoalla',
          kinds: ['Tradicional', 'Resistente | Resistente | #e0653a'],
          sizes: { '2 un': 6.9, '+6 un': 18.9 },
        },
        {
          name: 'Guardanapo | Servilletas',
          pack: 'pouch',
          kinds: ['Tradicional', 'Grande | Grandes | #e0653a'],
          sizes: { '50 un': 3.9 },
        },
        {
          name: 'Lenço Papel | Pañuelos',
          pack: 'box',
          kinds: ['Tradicional', 'Aloe Vera'],
          sizes: { '100 un': 8.9 },
        },
        {
          name: 'Sacola de Papel | Bolsa de Papel',
          about: '',
          pack: 'loose',
          emoji: 'shopping-bags',
          brands: ['Tovu'],
          sizes: { '1 un': 0.5 },
          hasOnePicture: true,
        },
      ],
    },
    {
      title: 'Cozinha | Cocina',
      about: 'Para guardar, assar e servir. | Para guardar, hornear y servir.',
      pack: 'box',
      emoji: 'cooking',
      brands: ['Utilim', 'Tovu'],
      lines: [
        {
          name: 'Papel-alumínio | Papel Aluminio',
          kinds: ['7,5 m | 7.5 m', '25 m | 25 m'],
          sizes: { '1 un': 7.9 },
        },
        {
          name: 'Filme de PVC | Película',
          kinds: ['15 m | 15 m', '30 m | 30 m'],
          sizes: { '1 un': 8.9 },
        },
        {
          name: 'Saco … de Freezer | Bolsas … con Cierre',
          kinds: ['Pequeno | Chicas', 'Grande | Grandes'],
          sizes: { '30 un': 12.9 },
        },
        {
          name: 'Filtro de Café | Filtros para Café',
          emoji: 'hot-beverage',
          kinds: ['102 | No. 2', '103 | No. 4'],
          sizes: { '30 un': 4.9 },
        },
      ],
    },
    {
      title: 'Pilhas e Lâmpadas | Pilas y Focos',
      about: 'Na hora em que apaga, a gente chega. | Cuando se apaga, llegamos.',
      pack: 'box',
      emoji: 'battery',
      brands: ['Utilim'],
      lines: [
        {
          name: 'Pilha | Pilas',
          kinds: ['AA | AA | #2f3a4c', 'AAA | AAA | #c98b1d'],
          sizes: { '4 un': 19.9, '+16 un': 64.9 },
        },
        {
          name: 'Lâmpada LED | Foco LED',
          emoji: 'light-bulb',
          kinds: ['Branca 9 W | Blanco 9 W | #9fd0ef', 'Amarela 9 W | Cálido 9 W | #f2c52f'],
          sizes: { '1 un': 9.9, '3 un': 25.9 },
        },
        { name: 'Cabo USB-C | Cable USB-C', emoji: 'electric-plug', sizes: { '1 un': 34.9 } },
        { name: 'Vela | Velas', pack: 'loose', emoji: 'candle', sizes: { '8 un': 9.9 } },
      ],
    },
    {
      title: 'Festa e Presente | Fiesta y Regalo',
      about: 'Esqueceu o parabéns? Chega em minutos. | ¿Olvidaste el festejo? Llega en minutos.',
      pack: 'loose',
      emoji: 'balloon',
      brands: ['Utilim'],
      lines: [
        {
          name: 'Balões | Globos',
          kinds: ['Sortidos | Surtidos', 'Dourados | Dorados'],
          sizes: { '25 un': 12.9 },
        },
        {
          name: 'Velas de Aniversário | Velas de Cumpleaños',
          emoji: 'candle',
          sizes: { '12 un': 8.9 },
        },
        {
          name: 'Buquê | Ramo',
          kinds: ['do Dia | del Día | #f08fb4 | bouquet', 'de Rosas | de Rosas | #d8406f | rose'],
          sizes: { '1 un': 49.9 },
        },
        {
          name: 'Copos de Papel | Vasos de Papel',
          emoji: 'cup-with-straw',
          sizes: { '20 un': 11.9 },
        },
        {
          name: 'Carvão | Carbón',
          pack: 'bag',
          emoji: 'fire',
          sizes: { '3 kg': 19.9, '+5 kg': 29.9 },
        },
      ],
    },
  ],
};
