import type { CategoryTable } from '../catalogueTypes.ts';

export const care: CategoryTable = {
  id: 'care',
  title: 'Higiene e Beleza | Cuidado Personal',
  cover: ['rose', 'soap', 'lotion-bottle', 'toothbrush'],
  subCategories: [
    {
      title: 'Banho | Baño y Cuerpo',
      about: 'Espuma macia, pele tranquila. | Espuma suave, piel tranquila.',
      pack: 'bar',
      emoji: 'soap',
      brands: ['Savonela', 'Tovu'],
      lines: [
        {
          name: 'Sabonete | Jabón',
          kinds: ['Lavanda', 'Aloe Vera', 'Amêndoas', 'Floral'],
          sizes: { '85 g': 2.99, '+6 x 85 g': 15.9 },
        },
        {
          name: 'Gel de Banho | Gel de Baño',
          pack: 'pump',
          kinds: ['Lavanda', 'Aloe Vera', 'Eucalipto'],
          sizes: { '250 ml': 13.9 },
        },
        {
          name: 'Hidratante | Crema para Cuerpo',
          pack: 'pump',
          kinds: ['Aloe Vera', 'Amêndoas', 'Baunilha'],
          brands: ['Savonela'],
          sizes: { '200 ml': 17.9, '400 ml': 28.9 },
        },
        {
          name: 'Desodorante | Desodorante',
          pack: 'can',
          emoji: 'wind-face',
          kinds: ['Original', 'Lavanda', 'Neutro | Neutro | #9fb8c9'],
          brands: ['Savonela', 'Benvitta'],
          sizes: { '150 ml': 14.9 },
        },
      ],
    },
    {
      title: 'Cabelos | Cabello',
      about: 'Brilho de salão no banho de casa. | Brillo de salón en la regadera de casa.',
      pack: 'pump',
      emoji: 'hair-pick',
      brands: ['Capiluxa', 'Savonela'],
      lines: [
        {
          name: 'Xampu | Champú',
          kinds: [
            'Brilho | Brillo | #49a8dd',
            'Força | Fuerza | #c8843a',
            'Anticaspa | Anticaspa | #2fae74',
          ],
          sizes: { '325 ml': 18.9 },
        },
        {
          name: 'Condicionador | Acondicionador',
          kinds: ['Brilho | Brillo | #49a8dd', 'Força | Fuerza | #c8843a'],
          sizes: { '325 ml': 20.9 },
        },
        {
          name: 'Creme … para Pentear | Crema … para Peinar',
          pack: 'tub',
          kinds: ['Cachos | Rizos | #8a4fb0', 'Lisos | Lacios | #e86ea4'],
          sizes: { '300 ml': 15.9 },
        },
      ],
    },
    {
      title: 'Sorriso | Higiene Bucal',
      about: 'Hálito fresco do café ao jantar. | Aliento fresco del desayuno a la cena.',
      pack: 'tube',
      emoji: 'tooth',
      brands: ['Sorriclar', 'Tovu'],
      lines: [
        {
          name: 'Pasta Dental',
          kinds: ['Hortelã', 'Brancura | Blancura | #9fd0ef', 'Sensível | Sensible | #ef9fa8'],
          sizes: { '90 g': 5.9, '+3 x 90 g': 15.9 },
        },
        {
          name: 'Escova | Cepillo',
          pack: 'box',
          emoji: 'toothbrush',
          kinds: ['Macia | Suave | #7fb8e6', 'Média | Mediano | #2fae74'],
          sizes: { '1 un': 8.9, '2 un': 14.9 },
        },
        {
          name: 'Enxaguante | Enjuague',
          pack: 'bottle',
          kinds: ['Hortelã', 'Suave | Suave | #7fb8e6'],
          sizes: { '500 ml': 17.9 },
        },
        {
          name: 'Fio Dental | Hilo Dental',
          pack: 'box',
          kinds: ['Hortelã'],
          sizes: { '50 m': 7.9 },
        },
      ],
    },
    {
      title: 'Absorventes e Barba | Protección Femenina y Afeitado',
      about: 'Conforto para o dia inteiro. | Comodidad para todo el día.',
      pack: 'pouch',
      emoji: 'cherry-blossom',
      brands: ['Savonela', 'Tovu'],
      lines: [
        {
          name: 'Absorvente | Toallas',
          kinds: ['com Abas | con Alas | #e86ea4', 'Noturno | Nocturnas | #6f5bd0'],
          sizes: { '8 un': 5.9, '32 un': 19.9 },
        },
        {
          name: 'Protetor Diário | Pantiprotectores',
          sizes: { '40 un': 12.9 },
        },
        {
          name: 'Barbeador | Rastrillo',
          pack: 'box',
          emoji: 'razor',
          kinds: ['3 Lâminas | 3 Hojas', '5 Lâminas | 5 Hojas'],
          brands: ['Benvitta'],
          sizes: { '2 un': 14.9 },
        },
        {
          name: 'Espuma de Barbear | Espuma para Afeitar',
          pack: 'can',
          emoji: 'razor',
          kinds: ['Aloe Vera', 'Hortelã'],
          brands: ['Benvitta'],
          sizes: { '200 ml': 19.9 },
        },
      ],
    },
    {
      title: 'Primeiros Cuidados | Botiquín',
      about: 'Para ter à mão antes de precisar. | Para tener a la mano antes de necesitarlo.',
      pack: 'box',
      emoji: 'adhesive-bandage',
      brands: ['Benvitta'],
      lines: [
        {
          name: 'Curativos | Curitas',
          kinds: ['Transparentes | Transparentes', 'Infantis | Infantiles | #f2a71b'],
          sizes: { '20 un': 7.9 },
        },
        {
          name: 'Álcool em Gel | Gel … Antibacterial',
          pack: 'pump',
          emoji: 'palms-up-together',
          kinds: ['Original', 'Aloe Vera'],
          sizes: { '250 ml': 9.9 },
        },
        {
          name: 'Protetor Solar | Protector Solar',
          pack: 'tube',
          emoji: 'sun',
          kinds: [
            'FPS 30 | FPS 30 | #f2c52f',
            'FPS 50 | FPS 50 | #f08a24',
            'FPS 70 | FPS 70 | #d9482b',
          ],
          sizes: { '120 ml': 39.9 },
        },
        {
          name: 'Repelente | Repelente',
          pack: 'spray',
          emoji: 'mosquito',
          kinds: ['Família | Familiar', 'Kids | Infantil | #7fb8e6'],
          sizes: { '100 ml': 22.9 },
        },
        {
          name: 'Termômetro Digital | Termómetro Digital',
          emoji: 'thermometer',
          sizes: { '1 un': 24.9 },
        },
      ],
    },
  ],
};
