/**
 * Lists the catalogue's brands and finds them by name. The table is nested, so that an owner and a
 * division are written once for all their brands; when the module loads, it is flattened into a
 * map, which `brandOf` reads. A brand without a third value has the price level 1, and 0.85 turns
 * a table price of 10 into 8.50. The small makers are a separate list outside that map, so
 * `brandOf` doesn't find them. Their colours repeat after four and their price levels, 0.9 to
 * 1.22, after five, so no two of them share both.
 */
export interface Brand {
  /**
   * The key of the map, so it must be unique across all owners: a second row with the same name
   * would replace the first without an error.
   */
  name: string;
  /**
   * For a small maker, this is the brand's own name.
   */
  owner: string;
  division: string;
  /** The colour of its packs. */
  colour: string;
  /** Multiplies the price in the catalogue's tables. */
  price: number;
}

/** Name, colour and price level, by owner and division. All are fictional. */
const owners: Record<string, Record<string, [name: string, colour: string, price?: number][]>> = {
  'Grupo Orvália': {
    Laticínios: [
      ['Orvália', '#2d6cdf', 1.08],
      ['Campinhal', '#2e9e6b'],
      ['Serrabrisa', '#c98a1b', 1.25],
    ],
    Congelados: [
      ['Invernim', '#3a8fd0'],
      ['Nuvem Doce', '#e86ea4', 1.15],
    ],
  },
  'Moinho Celeirão': {
    Mercearia: [
      ['Celeirão', '#c4472d'],
      ['Nonna Pirula', '#1f7a4d', 1.12],
      ['Temperê', '#d9822b'],
    ],
    Padaria: [
      ['Trigálio', '#b5722f'],
      ['Tostarela', '#e0a030', 1.1],
    ],
    Matinais: [
      ['Grãomestre', '#4a2f22', 1.15],
      ['Tamborá', '#8c2f23'],
      ['Folhamansa', '#4f8f5b'],
      ['Solzito', '#f2a71b'],
    ],
  },
  'Doçuras Reunidas': {
    Doces: [
      ['Theobrina', '#5b2d3a', 1.2],
      ['Bomburi', '#d43f6b'],
      ['Biscotuga', '#2f7fc1'],
    ],
    Salgados: [
      ['Estalitos', '#e2452f'],
      ['Petiskito', '#f0a818', 0.92],
    ],
  },
  'Companhia Fizzara': {
    Bebidas: [
      ['Fizzara', '#d8342c'],
      ['Tupiara', '#1f8f4d'],
      ['Pomarim', '#f08a24', 1.1],
      ['Fonte Lumiá', '#49a8dd'],
      ['Voltaruna', '#3344c2', 1.1],
    ],
    Adega: [
      ['Malteria Onze', '#c98b1d'],
      ['Lupulaga', '#2d7f63', 1.3],
      ['Viña Calandreta', '#7a1f3d', 1.15],
      ['Quinta do Sabiá-Rei', '#3c2a5e', 1.35],
      ['Corvomar', '#22394f'],
    ],
  },
  'Pastos do Sul': {
    Carnes: [
      ['Brasálio', '#b23328'],
      ['Galinheira', '#e39a1e'],
      ['Maralume', '#1f7fa6', 1.15],
      ['Defumélia', '#8f3b2a', 1.1],
    ],
  },
  'Raiz Comum': {
    Saudáveis: [
      ['Verdejália', '#4d9a45', 1.15],
      ['Grão & Broto', '#8a9a2e'],
      ['Protevita', '#3b3f8f', 1.2],
    ],
  },
  'Lar Brilhante': {
    Limpeza: [
      ['Brilhuva', '#1d9bd1'],
      ['Espumélia', '#6f5bd0'],
      ['Limpinel', '#2fae74', 0.88],
    ],
    Casa: [
      ['Fofuxo', '#6fa8e8'],
      ['Utilim', '#e0653a'],
    ],
  },
  'Laboratório Savonelle': {
    'Cuidado pessoal': [
      ['Savonela', '#d7779c', 1.1],
      ['Capiluxa', '#8a4fb0', 1.2],
      ['Sorriclar', '#1f9fb5'],
      ['Benvitta', '#df4a4a'],
    ],
    Bebês: [
      ['Nenufim', '#7fb8e6', 1.1],
      ['Soninhos', '#f0a9b8'],
    ],
  },
  'Bicho Contente': {
    Pets: [
      ['Patudim', '#e07b2a'],
      ['Miaulito', '#7a5cc0', 1.1],
    ],
  },
  Tovu: { 'Marca própria': [['Tovu', '#1759ff', 0.85]] },
};

/**
 * The row for Invernim becomes a pair of its name and a brand with the owner Grupo Orvália, the
 * division Congelados and the price 1. The declared return type keeps the pair a tuple, which the
 * map's constructor needs.
 */
const brands = new Map(
  Object.entries(owners).flatMap(([owner, divisions]) =>
    Object.entries(divisions).flatMap(([division, rows]) =>
      rows.map(([name, colour, price = 1]): [string, Brand] => [
        name,
        { name, owner, division, colour, price },
      ]),
    ),
  ),
);

/**
 * The name must match exactly, with its accents and capitals.
 */
export function brandOf(name: string): Brand {
  const brand = brands.get(name);
  // Failing here names the misspelled or missing brand, where undefined would cause an error
  // further on.
  if (!brand) throw new Error(`No brand is named "${name}": add it to brands.ts`);
  return brand;
}

/** Extra brands that enlarge the catalogue for benchmarks. */
export const smallMakers: Brand[] = [
  'Sítio Boavinda',
  'Irmãos Belcantor',
  'Casa Tamoré',
  'Vale dos Ipês-Mirins',
  'Oficina Quitanda',
  'Dona Zelindra',
  'Armazém Catavão',
  'Porto Jurumim',
  'Ateliê Mandaçu',
  'Terra Clareira',
  'Seu Libânio',
  'Cooperativa Pirilampa',
  'Fazenda Três Juritis',
  'Empório Lunabela',
  'Rancho Aroeirim',
  'Moenda Velhinha',
].map((name, index) => ({
  name,
  owner: name,
  division: 'Pequenos produtores',
  colour: ['#2f7f6d', '#b0533a', '#5560a8', '#b98a22'][index % 4] as string,
  price: 0.9 + (index % 5) * 0.08,
}));
