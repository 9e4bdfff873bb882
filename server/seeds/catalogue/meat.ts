import type { CategoryTable } from '../catalogueTypes.ts';

export const meat: CategoryTable = {
  id: 'meat',
  title: 'Carnes e Peixes | Carnes y Pescados',
  cover: ['rose', 'cut-of-meat', 'poultry-leg', 'fish'],
  subCategories: [
    {
      title: 'Bovinos | Res',
      about:
        'Cortada hoje pelo nosso açougueiro e embalada a vácuo. | Cortada hoy por nuestro carnicero y empacada al vacío.',
      pack: 'tray',
      emoji: 'cut-of-meat',
      tags: ['Refrigerated'],
      brands: ['Brasálio', 'Tovu'],
      sizes: { '500 g': 24.9, '1 kg': 47.9 },
      lines: [
        { name: 'Carne Moída | Carne Molida', kinds: ['Patinho | Sirloin', 'Acém | Diezmillo'] },
        { name: 'Picanha | Picaña', sizes: { '600 g': 49.9, '+1.2 kg': 94.9 } },
        {
          name: 'Contrafilé | New York',
          kinds: ['em Bifes | en Bisteces'],
          sizes: { '500 g': 32.9 },
        },
        {
          name: 'Filé Mignon | Filete',
          kinds: ['em Medalhões | en Medallones'],
          sizes: { '500 g': 46.9 },
        },
        { name: 'Fraldinha | Arrachera', sizes: { '700 g': 38.9 } },
        { name: 'Costela | Costilla de Res', emoji: 'meat-on-bone', sizes: { '1 kg': 29.9 } },
      ],
    },
    {
      title: 'Aves | Pollo y Pavo',
      about: 'Criadas soltas, sem hormônio. | Criadas en libertad, sin hormonas.',
      pack: 'tray',
      emoji: 'poultry-leg',
      tags: ['Refrigerated'],
      brands: ['Galinheira', 'Tovu'],
      sizes: { '600 g': 13.9, '1 kg': 21.9 },
      lines: [
        {
          name: 'Peito de Frango | Pechuga de Pollo',
          kinds: ['em Filé | en Filete', 'em Cubos | en Cubos'],
          tags: ['Refrigerated', 'High Protein'],
        },
        { name: 'Coxa e Sobrecoxa | Pierna y Muslo' },
        { name: 'Asa de Frango | Alitas', kinds: ['Natural', 'Temperada | Adobadas | #d9822b'] },
        {
          name: 'Frango Inteiro | Pollo Entero',
          emoji: 'poultry-leg 6 0.9 1.12',
          sizes: { '1.8 kg': 29.9 },
        },
        {
          name: 'Frango Assado | Pollo Rostizado',
          emoji: 'poultry-leg -4 1.2 0.82',
          sizes: { '1.2 kg': 44.9 },
        },
      ],
    },
    {
      title: 'Suínos e Linguiças | Cerdo y Embutidos',
      about: 'Tempero de família, receita antiga. | Sazón de familia, receta de antes.',
      pack: 'tray',
      emoji: 'bacon',
      tags: ['Refrigerated'],
      brands: ['Defumélia', 'Brasálio'],
      lines: [
        {
          name: 'Linguiça | Chorizo',
          kinds: ['Toscana | Argentino', 'Calabresa | Español', 'Frango'],
          sizes: { '500 g': 15.9, '+2 kg': 55.9 },
        },
        {
          name: 'Lombo Suíno | Lomo de Cerdo',
          emoji: 'cut-of-meat 0 0.8 1.1',
          sizes: { '800 g': 24.9 },
        },
        {
          name: 'Costelinha | Costillitas',
          emoji: 'meat-on-bone',
          kinds: ['Natural', 'Churrasco'],
          sizes: { '900 g': 32.9 },
        },
      ],
    },
    {
      title: 'Peixes e Frutos do Mar | Pescados y Mariscos',
      about: 'Do porto ao gelo no mesmo dia. | Del puerto al hielo el mismo día.',
      pack: 'tray',
      emoji: 'fish',
      tags: ['Refrigerated'],
      brands: ['Maralume'],
      lines: [
        {
          name: 'Filé de Salmão | Filete de Salmón',
          emoji: 'sushi',
          sizes: { '300 g': 42.9, '500 g': 67.9 },
        },
        { name: 'Filé de Tilápia | Filete de Tilapia', sizes: { '400 g': 26.9, '800 g': 49.9 } },
        {
          name: 'Camarão | Camarón',
          emoji: 'shrimp',
          kinds: ['Médio | Mediano', 'Grande | Jumbo'],
          sizes: { '400 g': 45.9 },
        },
        { name: 'Lula em Anéis | Aros de Calamar', emoji: 'squid', sizes: { '400 g': 32.9 } },
        { name: 'Bacalhau | Bacalao', emoji: 'fish 0 0.3 1.2', sizes: { '500 g': 74.9 } },
      ],
    },
  ],
};
