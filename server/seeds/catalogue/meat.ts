/*
 * Holds the meat and fish range as plain data: four sections with defaults, and lines beneath them
 * that state only what differs. A line's own field wins, and the section's value fills in where
 * the line has none. All four sections show a platter and carry the Refrigerated tag, and no line
 * changes the pack. Beef and poultry also give default sizes, so a line there may leave its prices
 * out; pork and fish give none, so each of their lines brings its own. The import is type-only and
 * vanishes at run time.
 */
import type { CategoryTable } from '../catalogueTypes.ts';

/**
 * An override stands in for the whole field: Peito Frango lists Refrigerated again beside High
 * Protein, because its own tags take the place of the section's. Likewise Picanha comes in 600 g
 * and +1.2 kg, without the section's 500 g and 1 kg. Prices hang on size and not on kind: both
 * kinds of Carne Moída inherit 24.9 for 500 g and 47.9 for 1 kg, so a cut with another price needs
 * its own line. The plus size costs less by weight: 94.9 for 1.2 kg of Picanha, against 99.8 for
 * two of 600 g.
 */
export const meat: CategoryTable = {
  id: 'meat',
  title: 'Carnes e Peixes | Carnes y Pescados',
  cover: ['rose', 'cut-of-meat', 'poultry-leg', 'fish'],
  subCategories: [
    {
      title: 'Bovinos | Res',
      about:
        'Cortada hoje pelo nosso açougueiro e embalada a vácuo. | Cortada hoy por nuestro carnicero y empacada al vacío.',
      pack: 'platter',
      emoji: 'cut-of-meat',
      tags: ['Refrigerated'],
      brands: ['Brasálio', 'Tovu'],
      sizes: { '500 g': 24.9, '1 kg': 47.9 },
      lines: [
        {
          name: 'Carne Moída | Carne Molida',
          emoji: 'mince',
          kinds: ['Patinho | Sirloin', 'Acém | Diezmillo'],
        },
        { name: 'Picanha | Picaña', emoji: 'picanha', sizes: { '600 g': 49.9, '+1.2 kg': 94.9 } },
        {
          name: 'Contrafilé | New York',
          emoji: 'strip-steak',
          kinds: ['em Bifes | en Bisteces'],
          sizes: { '500 g': 32.9 },
        },
        {
          name: 'Filé Mignon | Filete',
          emoji: 'medallion',
          kinds: ['Medalhão | Medallón'],
          sizes: { '500 g': 46.9 },
        },
        { name: 'Fraldinha | Arrachera', emoji: 'flank-steak', sizes: { '700 g': 38.9 } },
        { name: 'Costela | Costilla de Res', emoji: 'ribs', sizes: { '1 kg': 29.9 } },
      ],
    },
    {
      title: 'Aves | Pollo y Pavo',
      about: 'Criadas soltas, sem hormônio. | Criadas en libertad, sin hormonas.',
      pack: 'platter',
      emoji: 'poultry-leg',
      tags: ['Refrigerated'],
      brands: ['Galinheira', 'Tovu'],
      sizes: { '600 g': 13.9, '1 kg': 21.9 },
      lines: [
        {
          name: 'Peito Frango | Pechuga',
          kinds: [
            'em Filé | en Filete | #e0a040 | chicken-breast',
            'em Cubos | en Cubos | #e0a040 | cubes #f7bba2',
          ],
          tags: ['Refrigerated', 'High Protein'],
        },
        { name: 'Coxa e Sobrecoxa | Pierna y Muslo' },
        {
          name: 'Asa de Frango | Alitas',
          emoji: 'chicken-wing',
          kinds: ['Natural', 'Picante | Adobadas | #d9822b'],
        },
        {
          name: 'Frango Inteiro | Pollo Entero',
          emoji: 'whole-chicken',
          sizes: { '1.8 kg': 29.9 },
        },
        {
          name: 'Frango Assado | Pollo Rostizado',
          emoji: 'whole-chicken #cf7d30',
          sizes: { '1.2 kg': 44.9 },
        },
      ],
    },
    {
      title: 'Suínos e Linguiças | Cerdo y Embutidos',
      about: 'Tempero de família, receita antiga. | Sazón de familia, receta de antes.',
      pack: 'platter',
      emoji: 'bacon',
      tags: ['Refrigerated'],
      brands: ['Defumélia', 'Brasálio'],
      lines: [
        {
          name: 'Linguiça | Chorizo',
          emoji: 'sausages',
          kinds: ['Toscana | Argentino', 'Calabresa | Español', 'Frango'],
          sizes: { '500 g': 15.9, '+2 kg': 55.9 },
        },
        {
          name: 'Lombo Suíno | Lomo de Cerdo',
          emoji: 'loin',
          sizes: { '800 g': 24.9 },
        },
        {
          name: 'Costelinha | Costillitas',
          emoji: 'ribs #ea8580',
          kinds: ['Natural', 'Churrasco'],
          sizes: { '900 g': 32.9 },
        },
      ],
    },
    {
      title: 'Peixes e Frutos do Mar | Pescados y Mariscos',
      about: 'Do porto ao gelo no mesmo dia. | Del puerto al hielo el mismo día.',
      pack: 'platter',
      emoji: 'fish',
      tags: ['Refrigerated'],
      brands: ['Maralume'],
      lines: [
        {
          name: 'Filé de Salmão | Filete de Salmón',
          emoji: 'salmon',
          sizes: { '300 g': 42.9, '500 g': 67.9 },
        },
        {
          name: 'Filé de Tilápia | Filete de Tilapia',
          emoji: 'fillet',
          sizes: { '400 g': 26.9, '800 g': 49.9 },
        },
        {
          name: 'Camarão | Camarón',
          emoji: 'shrimp',
          kinds: ['Médio | Mediano', 'Grande | Jumbo'],
          sizes: { '400 g': 45.9 },
        },
        { name: 'Lula em Anéis | Aros de Calamar', emoji: 'rings', sizes: { '400 g': 32.9 } },
        { name: 'Bacalhau | Bacalao', emoji: 'fillet #f6edd5', sizes: { '500 g': 74.9 } },
      ],
    },
  ],
};
