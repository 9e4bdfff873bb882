import type { CategoryTable } from '../catalogueTypes.ts';

export const cleaning: CategoryTable = {
  id: 'cleaning',
  title: 'Limpeza | Limpieza',
  cover: ['sky', 'sponge', 'bubbles', 'broom'],
  subCategories: [
    {
      title: 'Roupas | Ropa',
      about: 'Tira a mancha e deixa o cheiro. | Quita la mancha y deja el aroma.',
      pack: 'jug',
      emoji: 't-shirt',
      brands: ['Espumélia', 'Limpinel', 'Tovu'],
      lines: [
        {
          name: 'Lava-roupas | Detergente',
          kinds: ['Lavanda', 'Floral', 'Coco'],
          sizes: { '1 l': 15.9, '+3 l': 39.9 },
        },
        {
          name: 'Sabão | Polvo … para Ropa',
          pack: 'box',
          kinds: ['Lavanda', 'Floral'],
          sizes: { '800 g': 10.9, '+2.4 kg': 28.9 },
        },
        {
          name: 'Amaciante | Suavizante',
          kinds: ['Lavanda', 'Floral', 'Baunilha'],
          sizes: { '500 ml': 9.9, '2 l': 17.9 },
        },
        {
          name: 'Tira-manchas | Quitamanchas',
          pack: 'tub',
          kinds: ['Brancas | Blanca | #9fd0ef', 'Coloridas | de Color | #e86ea4'],
          brands: ['Espumélia'],
          sizes: { '450 g': 19.9 },
        },
      ],
    },
    {
      title: 'Louças | Trastes',
      about: 'Uma gota, muita espuma. | Una gota, mucha espuma.',
      pack: 'bottle',
      emoji: 'fork-and-knife-with-plate',
      brands: ['Brilhuva', 'Limpinel', 'Tovu'],
      lines: [
        {
          name: 'Detergente | Lavatrastes',
          kinds: ['Limão', 'Maçã', 'Coco', 'Neutro | Neutro | #9fd0ef'],
          sizes: { '500 ml': 2.79, '+6 x 500 ml': 15.9 },
        },
        {
          name: 'Esponja | Fibra con Esponja',
          pack: 'pouch',
          emoji: 'sponge',
          kinds: ['Multiuso | Multiusos', 'Delicada | Delicada | #7fb8e6'],
          brands: ['Utilim'],
          sizes: { '3 un': 5.9 },
        },
        {
          name: 'Tabletes para Lava-louças | Pastillas para Lavavajillas',
          pack: 'box',
          kinds: ['Limão'],
          brands: ['Brilhuva'],
          sizes: { '30 un': 54.9 },
        },
      ],
    },
    {
      title: 'Casa Toda | Toda la Casa',
      about: 'Passa, brilha e cheira a limpo. | Pasa, brilla y huele a limpio.',
      pack: 'spray',
      emoji: 'sparkles',
      brands: ['Brilhuva', 'Limpinel'],
      lines: [
        {
          name: 'Multiuso | Multiusos',
          kinds: ['Limão', 'Lavanda', 'Laranja'],
          sizes: { '500 ml': 8.9 },
        },
        { name: 'Limpa-vidros | Limpiavidrios', sizes: { '500 ml': 9.9 } },
        {
          name: 'Desinfetante | Desinfectante',
          pack: 'jug',
          kinds: ['Lavanda', 'Eucalipto', 'Floral'],
          sizes: { '1 l': 7.9, '+5 l': 28.9 },
        },
        {
          name: 'Água Sanitária | Cloro',
          pack: 'jug',
          emoji: 'droplet',
          sizes: { '1 l': 4.49, '+5 l': 17.9 },
        },
        {
          name: 'Desengordurante | Desengrasante',
          emoji: 'cooking',
          kinds: ['Limão', 'Maçã'],
          sizes: { '500 ml': 12.9 },
        },
      ],
    },
    {
      title: 'Banheiro | Baño',
      about: 'Limpeza funda sem esfregar tanto. | Limpieza profunda sin tallar tanto.',
      pack: 'bottle',
      emoji: 'toilet',
      brands: ['Brilhuva', 'Limpinel'],
      lines: [
        {
          name: 'Limpador | Limpiador',
          kinds: ['Eucalipto', 'Lavanda'],
          sizes: { '500 ml': 9.9 },
        },
        {
          name: 'Tira-limo | Quita Sarro',
          pack: 'spray',
          emoji: 'shower',
          sizes: { '500 ml': 13.9 },
        },
        {
          name: 'Odorizador | Aromatizante',
          pack: 'can',
          kinds: ['Lavanda', 'Floral', 'Baunilha'],
          sizes: { '360 ml': 12.9 },
        },
      ],
    },
    {
      title: 'Utensílios e Insetos | Utensilios e Insectos',
      about: 'Dura mais do que parece. | Dura más de lo que parece.',
      pack: 'loose',
      emoji: 'broom',
      brands: ['Utilim'],
      lines: [
        { name: 'Vassoura | Escoba', kinds: ['Multiuso | Multiusos'], sizes: { '1 un': 16.9 } },
        {
          name: 'Balde | Cubeta',
          emoji: 'bucket',
          kinds: ['10 Litros | 10 Litros'],
          sizes: { '1 un': 14.9 },
        },
        {
          name: 'Luvas | Guantes',
          emoji: 'gloves',
          kinds: ['Pequena | Chicos', 'Média | Medianos', 'Grande | Grandes'],
          sizes: { '1 par': 7.9 },
        },
        {
          name: 'Inseticida | Insecticida',
          pack: 'can',
          emoji: 'mosquito',
          kinds: ['Multi-insetos | Multi-insectos', 'Baratas | Cucarachas'],
          brands: ['Limpinel'],
          sizes: { '360 ml': 14.9 },
        },
        {
          name: 'Saco … para Lixo | Bolsas … para Basura',
          pack: 'box',
          emoji: 'wastebasket',
          kinds: ['30 Litros | Chicas', '50 Litros | Medianas', '100 Litros | Jumbo'],
          sizes: { '30 un': 11.9 },
        },
      ],
    },
  ],
};
