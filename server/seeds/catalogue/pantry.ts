/*
 * Lists the dry and preserved groceries in six sections, from grains and pasta to sauces, oils,
 * tins and flours. Sections supply the pack and brands, and lines replace these where the goods
 * differ, as with the bottles among the jars of the sauce section. No section gives sizes, so each
 * line must state its own prices. Only the pasta and oil sections have a default emoji; in the
 * other four a new line needs its own. Tags are set on just two lines, Quinoa and Atum, and
 * nothing here is inherited as a tag.
 */
import type { CategoryTable } from '../catalogueTypes.ts';

/**
 * Parts of a kind count by position: Portuguese, Spanish, colour, then a picture name, as in "de
 * Vinho | de Vino | #7a1f3d | grapes". So "Integral | Integral | #a9774b" repeats the word to keep
 * the colour third; an empty second part would drop it from one country. The two names place their
 * kind separately: Shoyu has no "…", so Light gives "Shoyu Light" in Portuguese but "Salsa Light
 * de Soya" in Spanish. Plus sizes undercut the same amount in single packs: ten Lámen of 85 g cost
 * 24.9 instead of 27.9, and six Atum 54.9 instead of 59.4.
 */
export const pantry: CategoryTable = {
  id: 'pantry',
  title: 'Mercearia | Despensa',
  cover: ['cream', 'cooked-rice', 'canned-food', 'spaghetti'],
  subCategories: [
    {
      title: 'Arroz, Feijão e Grãos | Arroz, Frijol y Granos',
      about:
        'Grãos inteiros e soltinhos, de safra nova. | Granos enteros y sueltos, de cosecha nueva.',
      pack: 'bag',
      brands: ['Celeirão', 'Tovu'],
      lines: [
        {
          name: 'Arroz | Arroz',
          emoji: 'cooked-rice',
          kinds: [
            'Branco | Blanco | #4f9bd6',
            'Integral | Integral | #a9774b',
            'Basmati | Basmati | #e0a030',
            'Arbóreo | Arborio | #7f55b5',
          ],
          sizes: { '1 kg': 6.9, '+5 kg': 28.9 },
        },
        {
          name: 'Feijão | Frijol',
          emoji: 'beans',
          kinds: ['Carioca | Pinto | #b5722f', 'Preto | Negro | #3b3346'],
          sizes: { '1 kg': 8.9, '+3 kg': 24.9 },
        },
        { name: 'Lentilha | Lentejas', emoji: 'grains #a58a4a', sizes: { '500 g': 8.9 } },
        { name: 'Grão-de-bico | Garbanzo', emoji: 'grains', sizes: { '500 g': 9.9 } },
        {
          name: 'Quinoa | Quinoa',
          emoji: 'sheaf-of-rice',
          tags: ['High Protein', 'Vegan'],
          sizes: { '250 g': 14.9 },
        },
      ],
    },
    {
      title: 'Massas | Pastas',
      about: 'Sêmola dourada que segura o molho. | Sémola dorada que abraza la salsa.',
      pack: 'pouch',
      emoji: 'spaghetti',
      brands: ['Nonna Pirula', 'Celeirão', 'Tovu'],
      lines: [
        {
          name: 'Espaguete | Espagueti',
          kinds: ['Tradicional', 'Integral | Integral | #a9774b', 'Sêmola | Sémola | #e0a030'],
          sizes: { '500 g': 5.9 },
        },
        {
          name: 'Penne | Pluma',
          emoji: 'penne',
          kinds: ['Tradicional', 'Integral | Integral | #a9774b'],
          sizes: { '500 g': 5.9 },
        },
        {
          name: 'Parafuso | Tornillo',
          emoji: 'sheaf-of-rice',
          kinds: ['Tradicional', 'Tricolor | Tricolor | #6aa84f'],
          sizes: { '500 g': 6.5 },
        },
        {
          name: 'Lámen | Sopa',
          emoji: 'steaming-bowl',
          kinds: ['Frango', 'Carne', 'Tomate'],
          brands: ['Temperê', 'Tovu'],
          sizes: { '85 g': 2.79, '+10 x 85 g': 24.9 },
        },
      ],
    },
    {
      title: 'Molhos e Condimentos | Salsas y Condimentos',
      about: 'Tomate maduro, fogo baixo e nada mais. | Jitomate maduro, fuego bajo y nada más.',
      pack: 'jar',
      brands: ['Temperê', 'Nonna Pirula'],
      lines: [
        {
          name: 'Molho Tomate | Salsa Pasta',
          emoji: 'vine-tomato',
          kinds: ['Tradicional | Tradicional | #cf3a22', 'Ervas | Albahaca | #b83520', 'Picante'],
          sizes: { '340 g': 6.9 },
        },
        {
          name: 'Ketchup | Cátsup',
          emoji: 'vine-tomato',
          pack: 'bottle',
          kinds: [
            'Tradicional | Tradicional | #cf2a1c',
            'Picante',
            'Zero Açúcar | Sin Azúcar | #a82218',
          ],
          brands: ['Temperê', 'Tovu'],
          sizes: { '400 g': 10.9 },
        },
        {
          name: 'Maionese | Mayonesa',
          emoji: 'egg',
          kinds: ['Tradicional | Tradicional | #f6e7b4', 'Limão | Limón | #e9edb0'],
          brands: ['Temperê', 'Tovu'],
          sizes: { '250 g': 7.9, '500 g': 12.9 },
        },
        {
          name: 'Mostarda | Mostaza',
          pack: 'bottle',
          emoji: 'hot-dog',
          kinds: ['Tradicional | Tradicional | #e8b80f', 'Mel'],
          brands: ['Temperê'],
          sizes: { '200 g': 8.9 },
        },
        {
          name: 'Pimenta … em Molho | Salsa … Picante',
          pack: 'bottle',
          emoji: 'hot-pepper',
          kinds: [
            'Tradicional | Tradicional | #d83a2b',
            'Habanero | Habanero | #f08a24',
            'Defumada | Chipotle | #7a2f2a',
          ],
          brands: ['Temperê'],
          sizes: { '150 ml': 9.9 },
        },
        {
          name: 'Shoyu | Salsa … de Soya',
          pack: 'bottle',
          emoji: 'sushi',
          kinds: ['Tradicional | Tradicional | #2f1a10', 'Light | Light | #4a2a18'],
          brands: ['Temperê'],
          sizes: { '150 ml': 7.9, '500 ml': 16.9 },
        },
      ],
    },
    {
      title: 'Óleos, Azeites e Vinagres | Aceites y Vinagres',
      about: 'Primeira prensagem, sabor limpo. | Primera prensada, sabor limpio.',
      pack: 'bottle',
      emoji: 'olive',
      brands: ['Temperê', 'Tovu'],
      lines: [
        {
          name: 'Azeite | Aceite Oliva',
          pack: 'wine',
          kinds: ['Suave | Suave | #9ab83f', 'Intenso | Intenso | #4f6a2a'],
          sizes: { '250 ml': 26.9, '500 ml': 44.9 },
        },
        {
          name: 'Óleo | Aceite',
          emoji: 'sunflower',
          kinds: [
            'de Soja | de Soya | #e0a030',
            'de Girassol | de Girasol | #f2c52f',
            'de Milho | de Maíz | #f5b93a',
          ],
          sizes: { '900 ml': 8.9, '+6 x 900 ml': 49.9 },
        },
        {
          name: 'Vinagre | Vinagre',
          kinds: [
            'Maçã',
            'de Vinho | de Vino | #7a1f3d | grapes',
            'de Arroz | de Arroz | #d9c9a3 | sheaf-of-rice',
          ],
          sizes: { '500 ml': 7.9 },
        },
      ],
    },
    {
      title: 'Conservas e Enlatados | Enlatados y Conservas',
      about: 'Abre, escorre e pronto. | Abre, escurre y listo.',
      pack: 'tin',
      brands: ['Temperê', 'Tovu'],
      lines: [
        {
          name: 'Atum | Atún',
          emoji: 'fish',
          kinds: [
            'em Óleo | en Aceite | #e0a030',
            'em Água | en Agua | #49a8dd',
            'Ralado | Rallado | #3f7fc4',
          ],
          brands: ['Maralume', 'Tovu'],
          tags: ['High Protein'],
          sizes: { '170 g': 9.9, '+6 x 170 g': 54.9 },
        },
        {
          name: 'Sardinha | Sardinas',
          emoji: 'fish',
          kinds: ['em Óleo | en Aceite | #e0a030', 'com Tomate | en Tomate | #dd4a3a'],
          brands: ['Maralume'],
          sizes: { '125 g': 6.5 },
        },
        { name: 'Milho | Elote en Grano', emoji: 'ear-of-corn', sizes: { '170 g': 4.9 } },
        { name: 'Ervilha | Chícharos', emoji: 'pea-pod', sizes: { '170 g': 4.9 } },
        { name: 'Palmito | Palmitos', pack: 'jar', emoji: 'palm-tree', sizes: { '300 g': 24.9 } },
        {
          name: 'Pêssego em Calda | Duraznos en Almíbar',
          emoji: 'peach',
          sizes: { '450 g': 14.9 },
        },
      ],
    },
    {
      title: 'Farinhas, Açúcar e Sal | Harinas, Azúcar y Sal',
      about: 'O básico que não pode faltar. | Lo básico que no puede faltar.',
      pack: 'bag',
      brands: ['Celeirão', 'Tovu'],
      lines: [
        {
          name: 'Açúcar | Azúcar',
          emoji: 'cubes',
          kinds: ['Refinado | Refinada | #4f9bd6', 'Demerara | Morena | #a9774b'],
          sizes: { '1 kg': 4.9, '+5 kg': 21.9 },
        },
        {
          name: 'Farinha Trigo | Harina Trigo',
          emoji: 'sheaf-of-rice',
          kinds: ['Tradicional', 'Integral | Integral | #a9774b'],
          sizes: { '1 kg': 5.9 },
        },
        {
          name: 'Sal | Sal',
          emoji: 'salt',
          kinds: [
            'Refinado | de Mesa | #4f9bd6',
            'Grosso | de Grano | #5b8fc9',
            'Rosa | Rosa del Himalaya | #ef9fa8',
          ],
          sizes: { '1 kg': 3.9 },
        },
        {
          name: 'Farofa | Harina de Maíz',
          emoji: 'ear-of-corn',
          sizes: { '400 g': 8.9 },
        },
      ],
    },
  ],
};
