const question = (id: string, name: string, choices: string[]) => ({
  id,
  name,
  answers: choices.map((value, index) => ({ id: `${id}-${index + 1}`, value })),
});

/** São Paulo has a survey; the other hubs have none. */
export const surveys = [
  {
    id: 'survey-shopping-habits',
    hubIds: ['hub-br-sao-paulo', 'hub-br-sao-paulo-plus'],
    name: 'Tovu do meu jeito',
    description: 'Hábitos de compra',
    status: { id: 'active', name: 'Active' },
    type: { id: 'profiling', name: 'Profiling' },
    userSegments: [{ name: 'All customers' }],
    questions: [
      question('household', 'Para quantas pessoas você faz compras?', [
        'Só para mim',
        'Para duas pessoas',
        'Para três ou mais',
      ]),
      question('cooking', 'Com que frequência você cozinha em casa?', [
        'Quase todo dia',
        'Nos fins de semana',
        'Quase nunca',
      ]),
      question('pets', 'Tem algum bicho de estimação?', ['Cachorro', 'Gato', 'Não tenho']),
    ],
  },
];

export type Survey = (typeof surveys)[number];
