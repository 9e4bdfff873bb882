/*
 * Turns the tables for a hub's assortment into bundles of products on that hub's shelf. Each text
 * gives a number of units and a title, and `itemOf` looks up the title to get the SKU. The lookup
 * also raises low stock, so seeding bundles changes the shelf, which must have its products by
 * then.
 */
import type { Assortment, Bundle } from '../world/shop.ts';
import type { Shelf } from './shelf.ts';

/** Products are named by title, after the number of units ("2 Leite … | Leche …"). */
interface BundleTable {
  /**
   * Decides which other fields a row has: in the tables, 1 and 3 come with `percent`, 2 and 4 with
   * `gift`, and 6 with `tiers`. The type doesn't enforce this.
   */
  rule: 1 | 2 | 3 | 4 | 6;
  buy: string[];
  /** Secondary items: discounted in the bundle, but not its main product. */
  beside?: string[];
  /**
   * Given free, as a reward item with a discount of 100. Its presence alone sets the reward type.
   */
  gift?: string;
  percent?: number;
  /**
   * Goes into the bundle's `discounts`, while `discount` stays null because no row has a percent
   * as well.
   */
  tiers?: Record<string, number>;
  /**
   * How often the bundle may be activated, 2 if left out.
   */
  times?: number;
}

/**
 * The record type demands a table for each assortment. The position of a row becomes part of the
 * bundle's id, so a row put in the middle changes the ids of those after it.
 */
const tables: Record<Assortment, BundleTable[]> = {
  core: [
    {
      rule: 1,
      buy: ['4 Iogurte Grego Orvália 100 g | Yogur Griego Orvália 100 g'],
      percent: 20,
      times: 3,
    },
    {
      rule: 1,
      buy: ['6 Cerveja Puro Malte Malteria Onze 350 ml | Cerveza Pura Malta Malteria Onze 350 ml'],
      percent: 15,
      times: 4,
    },
    {
      rule: 1,
      buy: ['3 Chocolate ao Leite Theobrina 90 g | Chocolate con Leche Theobrina 90 g'],
      percent: 25,
      times: 3,
    },
    {
      rule: 2,
      buy: ['2 Pizza Muçarela Invernim 460 g | Pizza Queso Invernim 460 g'],
      gift: '1 Pizza Muçarela Invernim 460 g | Pizza Queso Invernim 460 g',
      times: 2,
    },
    {
      rule: 2,
      buy: ['2 Ração Adultos Patudim para Cães 1 kg | Croquetas Adulto Patudim para Perro 1 kg'],
      gift: '1 Ração Adultos Patudim para Cães 1 kg | Croquetas Adulto Patudim para Perro 1 kg',
      times: 2,
    },
    {
      rule: 3,
      buy: [
        '1 Espaguete Nonna Pirula 500 g | Espagueti Nonna Pirula 500 g',
        '1 Molho Tomate Ervas Nonna Pirula 340 g | Salsa Pasta Albahaca Nonna Pirula 340 g',
        '1 Queijo Ralado Parmesão Serrabrisa 50 g | Queso Rallado Reggiano Serrabrisa 50 g',
      ],
      percent: 15,
      times: 3,
    },
    {
      rule: 3,
      buy: ['2 Linguiça Toscana Defumélia 500 g | Chorizo Argentino Defumélia 500 g'],
      beside: ['1 Carvão Utilim 3 kg | Carbón Utilim 3 kg'],
      percent: 12,
      times: 2,
    },
    {
      rule: 4,
      buy: [
        '1 Granola Mel Solzito 250 g | Granola Miel Solzito 250 g',
        '1 Iogurte Natural Orvália 500 g | Yogur Natural Orvália 500 g',
      ],
      gift: '1 Mel Silvestre Solzito 280 g | Miel Multiflora Solzito 280 g',
      times: 2,
    },
    {
      rule: 6,
      buy: ['1 Água de Coco Pomarim 330 ml | Agua de Coco Pomarim 330 ml'],
      tiers: { 2: 5, 4: 10, 6: 18 },
      times: 4,
    },
    {
      rule: 6,
      buy: ['1 Barra Proteica Amendoim Protevita 45 g | Barra Proteica Cacahuate Protevita 45 g'],
      tiers: { 3: 10, 6: 20 },
      times: 2,
    },
  ],
  plus: [
    {
      rule: 1,
      buy: ['2 Leite Integral Orvália 12 x 1 L | Leche Entera Orvália 12 x 1 L'],
      percent: 8,
      times: 2,
    },
    {
      rule: 2,
      buy: ['2 Papel Hig. Triplo Fofuxo 24 un | Papel Hig. Triple Fofuxo 24 pz'],
      gift: '1 Papel Hig. Triplo Fofuxo 24 un | Papel Hig. Triple Fofuxo 24 pz',
      times: 2,
    },
    {
      rule: 3,
      buy: [
        '1 Arroz Branco Celeirão 5 kg | Arroz Blanco Celeirão 5 kg',
        '1 Feijão Carioca Celeirão 3 kg | Frijol Pinto Celeirão 3 kg',
      ],
      beside: ['1 Açúcar Refinado Celeirão 5 kg | Azúcar Refinada Celeirão 5 kg'],
      percent: 10,
      times: 2,
    },
    {
      rule: 4,
      buy: [
        '1 Lava-roupas Lavanda Espumélia 3 L | Detergente Lavanda Espumélia 3 L',
        '1 Desinfetante Lavanda Brilhuva 5 L | Desinfectante Lavanda Brilhuva 5 L',
      ],
      gift: '1 Detergente Limão Brilhuva 6 x 500 ml | Lavatrastes Limón Brilhuva 6 x 500 ml',
      times: 2,
    },
    {
      rule: 6,
      buy: ['1 Fralda M Nenufim 72 un | Pañales Medianos Nenufim 72 pz'],
      tiers: { 2: 8, 3: 15 },
      times: 2,
    },
  ],
};

/**
 * The beer bundle takes 6 units up to 4 times, which is 24, so this covers it twice.
 */
const MIN_STOCK_UNITS = 48;

/** Parses "2 Leite … | Leche …", and raises the stock so that the bundle can be activated. */
function itemOf(text: string, shelf: Shelf): { sku: string; quantity: number } {
  // Only the leading number is split off: "2 Leite Integral Orvália 12 x 1 L" gives 2, and "12 x 1
  // L" stays in the title.
  const [, quantity, labels = ''] = /^(\d+) (.+)$/.exec(text) ?? [];
  const offer = shelf.named(labels);
  // Never lowers the stock: 10 becomes 48, and 60 stays. A product that is both bought and given
  // comes through here twice, and the second time changes nothing.
  offer.quantity = Math.max(offer.quantity, MIN_STOCK_UNITS);
  return { sku: offer.sku, quantity: Number(quantity) };
}

export function seedBundles(shelf: Shelf): Bundle[] {
  return tables[shelf.hub.assortment].map((table, index) => {
    // The default value gives a row without `beside` an empty list.
    const items = (texts: string[] = [], isSecondary: boolean) =>
      texts.map((text) => ({ ...itemOf(text, shelf), isSecondary }));
    return {
      id: `${shelf.hub.id}-bundle-${index + 1}`,
      hubId: shelf.hub.id,
      rule: { id: table.rule, rewardType: table.gift ? 'PRODUCTS_GIFT' : 'GENERAL_DISCOUNT' },
      maxActivationCount: table.times ?? 2,
      items: [...items(table.buy, false), ...items(table.beside, true)],
      rewardItems: table.gift ? [{ ...itemOf(table.gift, shelf), discount: 100 }] : [],
      discount: table.percent ?? null,
      discounts: table.tiers ?? null,
      userSegments: [],
    };
  });
}
