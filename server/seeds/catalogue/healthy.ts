import type { CategoryTable } from '../catalogueTypes.ts';

export const healthy: CategoryTable = {
  id: 'healthy',
  title: 'Saudáveis e Veganos | Saludable y Vegano',
  cover: ['mint', 'green-salad', 'avocado', 'seedling'],
  subCategories: [
    {
      title: 'Bebidas Vegetais | Bebidas Vegetales',
      about: 'Cremosa no café, leve no copo. | Cremosa en el café, ligera en el vaso.',
      pack: 'carton',
      brands: ['Verdejália', 'Grão & Broto'],
      tags: ['Vegan', 'Lactose Free'],
      emoji: 'seedling',
      lines: [
        {
          name: 'Aveia … para Beber | Avena … para Beber',
          emoji: 'sheaf-of-rice',
          kinds: ['Original', 'Baunilha', 'Barista | Barista | #4a2f22'],
          sizes: { '1 l': 15.9, '+6 x 1 l': 87.9 },
        },
        {
          name: 'Amêndoas … para Beber | Almendras … para Beber',
          emoji: 'almonds',
          kinds: ['Original', 'Zero | Light | #2f3a4c', 'Chocolate'],
          sizes: { '1 l': 17.9 },
        },
        {
          name: 'Soja … para Beber | Soya … para Beber',
          emoji: 'grains #ecd79a',
          kinds: ['Original', 'Maçã'],
          sizes: { '1 l': 8.9 },
        },
      ],
    },
    {
      title: 'Proteínas e Barras | Proteínas y Barras',
      about: 'Proteína de verdade, gosto de sobremesa. | Proteína de verdad, sabor a postre.',
      pack: 'bar',
      emoji: 'chocolate-bar',
      brands: ['Protevita', 'Verdejália'],
      tags: ['High Protein', 'lower Sugar'],
      lines: [
        {
          name: 'Barra Proteica',
          kinds: ['Amendoim', 'Coco', 'Chocolate', 'Amora'],
          sizes: { '45 g': 9.9, '+12 x 45 g': 104.9 },
        },
        {
          name: 'Barrinha | Barrita',
          kinds: ['Banana', 'Mel', 'Amêndoas'],
          tags: ['Low Calorie'],
          sizes: { '3 x 22 g': 6.9 },
        },
        {
          name: 'Whey | Proteína de Suero',
          pack: 'tub',
          emoji: 'flexed-biceps',
          kinds: ['Chocolate', 'Baunilha', 'Morango'],
          brands: ['Protevita'],
          sizes: { '450 g': 89.9, '+900 g': 159.9 },
        },
        {
          name: 'Bebida Proteica | Bebida con Proteína',
          pack: 'bottle',
          emoji: 'flexed-biceps',
          kinds: ['Chocolate', 'Baunilha', 'Banana'],
          brands: ['Protevita'],
          sizes: { '250 ml': 9.9 },
        },
      ],
    },
    {
      title: 'Carnes Vegetais | Carnes Vegetales',
      about: 'Na brasa ninguém pergunta. | En la parrilla nadie pregunta.',
      pack: 'box',
      emoji: 'hamburger',
      brands: ['Verdejália'],
      tags: ['Frozen', 'Vegan', 'Plant Based'],
      lines: [
        {
          name: 'Hambúrguer … Vegetal | Hamburguesa … Vegetal',
          kinds: ['Original', 'Cogumelos | Champiñones | #a9774b'],
          sizes: { '226 g': 19.9 },
        },
        {
          name: 'Nuggets … Vegetais | Nuggets … Vegetales',
          emoji: 'nuggets',
          kinds: ['Original', 'Picante'],
          sizes: { '300 g': 21.9 },
        },
        {
          name: 'Tofu | Tofu',
          emoji: 'cubes',
          pack: 'tray',
          kinds: ['Firme | Firme', 'Defumado | Ahumado | #a9774b'],
          tags: ['Refrigerated', 'Vegan', 'High Protein'],
          sizes: { '250 g': 12.9 },
        },
      ],
    },
    {
      title: 'Sem Glúten e Integrais | Sin Gluten e Integrales',
      about:
        'Simples de ler no rótulo, bom de comer. | Fácil de leer en la etiqueta, rico de comer.',
      pack: 'pouch',
      emoji: 'sheaf-of-rice',
      brands: ['Grão & Broto', 'Verdejália'],
      tags: ['Organic', 'Non-GMO'],
      lines: [
        {
          name: 'Pão … sem Glúten | Pan … sin Gluten',
          emoji: 'bread',
          kinds: ['Tradicional', 'Multigrãos | Multigrano | #a9774b'],
          sizes: { '300 g': 19.9 },
        },
        { name: 'Chia | Chía', emoji: 'grains #5c5650', sizes: { '200 g': 11.9 } },
        {
          name: 'Linhaça | Linaza',
          emoji: 'grains #b9803c',
          kinds: ['Dourada | Dorada | #e0a030', 'Marrom | Café | #7a4a30'],
          sizes: { '200 g': 7.9 },
        },
        {
          name: 'Fruta Seca',
          kinds: ['Banana', 'Manga', 'Abacaxi', 'Uva'],
          tags: ['Vegan'],
          sizes: { '100 g': 13.9 },
        },
        {
          name: 'Chips Veggie',
          emoji: 'carrot',
          kinds: ['com Sal', 'Cebola'],
          tags: ['Vegan', 'Low Sodium'],
          sizes: { '45 g': 9.9 },
        },
      ],
    },
  ],
};
