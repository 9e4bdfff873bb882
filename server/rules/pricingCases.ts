/**
 * What carts must cost, to the cent. The server's prices and the app's own totals are both held to
 * this table; it imports nothing, so that either side can read it.
 */

interface ShelfProduct {
  sku: string;
  name: string;
  amount: number;
  compareAtPrice?: number;
  /** Units in stock. */
  quantity: number;
}

interface ShelfBundle {
  id: string;
  rule: { id: number; rewardType: string };
  maxActivationCount: number;
  items: { sku: string; quantity: number; isSecondary: boolean }[];
  rewardItems: { sku: string; quantity: number; discount: number }[];
  discount?: number;
  discounts?: Record<string, number>;
}

interface PricingCase {
  name: string;
  /** Units by product, and the bundle that they count towards. */
  cart: { sku: string; units: number; bundleId?: string }[];
  /** How often each bundle is activated; 0 for bundles that are not listed. */
  activations: Record<string, number>;
  originalCartPrice: number;
  internalDiscountAmount: number;
  /** What the customer pays for the products. */
  total: number;
}

export const pricingProducts: ShelfProduct[] = [
  { sku: 'soap', name: 'Sabonete', amount: 4.99, compareAtPrice: 5.99, quantity: 50 },
  { sku: 'banana', name: 'Banana', amount: 1.29, compareAtPrice: 0.99, quantity: 50 },
  { sku: 'juice', name: 'Suco de laranja', amount: 10, quantity: 50 },
  { sku: 'yogurt', name: 'Iogurte', amount: 6.5, quantity: 50 },
  { sku: 'granola', name: 'Granola', amount: 12, compareAtPrice: 14, quantity: 50 },
  { sku: 'coffee', name: 'Café', amount: 18.9, quantity: 50 },
  { sku: 'bread', name: 'Pão', amount: 7.5, quantity: 50 },
  { sku: 'pasta', name: 'Macarrão', amount: 5.49, quantity: 50 },
  { sku: 'sauce', name: 'Molho', amount: 8.9, quantity: 50 },
  { sku: 'cheese', name: 'Queijo ralado', amount: 9.9, quantity: 50 },
  { sku: 'water', name: 'Água', amount: 2.4, quantity: 50 },
  { sku: 'charcoal', name: 'Carvão', amount: 19.9, quantity: 50 },
  { sku: 'sausage', name: 'Linguiça', amount: 16, quantity: 50 },
  { sku: 'wine', name: 'Vinho', amount: 39.9, quantity: 50 },
  { sku: 'glass', name: 'Taça', amount: 8, quantity: 1 },
  { sku: 'shampoo', name: 'Xampu', amount: 15, quantity: 50 },
];

const discountRule = (id: number) => ({ id, rewardType: 'GENERAL_DISCOUNT' });
const giftRule = (id: number) => ({ id, rewardType: 'PRODUCTS_GIFT' });
const main = (sku: string, quantity = 1) => ({ sku, quantity, isSecondary: false });
const gift = (sku: string) => ({ sku, quantity: 1, discount: 100 });

export const pricingBundles: ShelfBundle[] = [
  {
    id: 'three-juices',
    rule: discountRule(1),
    maxActivationCount: 2,
    items: [main('juice', 3)],
    rewardItems: [],
    discount: 20,
  },
  {
    id: 'yogurt-and-granola',
    rule: giftRule(2),
    maxActivationCount: 5,
    items: [main('yogurt', 2)],
    rewardItems: [gift('granola')],
  },
  {
    id: 'breakfast',
    rule: discountRule(3),
    maxActivationCount: 5,
    items: [main('coffee'), main('bread')],
    rewardItems: [],
    discount: 10,
  },
  {
    id: 'pasta-night',
    rule: giftRule(4),
    maxActivationCount: 5,
    items: [main('pasta', 2), main('sauce')],
    rewardItems: [gift('cheese')],
  },
  {
    id: 'more-water',
    rule: discountRule(6),
    maxActivationCount: 5,
    items: [main('water')],
    rewardItems: [],
    discounts: { '2': 10, '3': 15, '5': 20 },
  },
  {
    id: 'barbecue',
    rule: discountRule(3),
    maxActivationCount: 5,
    items: [main('charcoal'), { sku: 'sausage', quantity: 2, isSecondary: true }],
    rewardItems: [],
    discount: 15,
  },
  {
    id: 'wine-and-glass',
    rule: giftRule(2),
    maxActivationCount: 5,
    items: [main('wine')],
    rewardItems: [gift('glass')],
  },
  {
    id: 'shampoo-and-soap',
    rule: discountRule(1),
    maxActivationCount: 5,
    items: [main('shampoo', 2)],
    rewardItems: [gift('soap')],
    discount: 10,
  },
];

export const pricingCases: PricingCase[] = [
  {
    name: 'a reduced price is a discount, a raised one is not',
    cart: [
      { sku: 'soap', units: 2 },
      { sku: 'banana', units: 1 },
    ],
    activations: {},
    originalCartPrice: 12.97,
    internalDiscountAmount: 2,
    total: 11.27,
  },
  {
    name: 'units beyond a full bundle cost the regular price',
    cart: [{ sku: 'juice', units: 5, bundleId: 'three-juices' }],
    activations: { 'three-juices': 1 },
    originalCartPrice: 50,
    internalDiscountAmount: 6,
    total: 44,
  },
  {
    name: 'a bundle stops at its maximum',
    cart: [{ sku: 'juice', units: 9, bundleId: 'three-juices' }],
    activations: { 'three-juices': 2 },
    originalCartPrice: 90,
    internalDiscountAmount: 12,
    total: 78,
  },
  {
    name: 'units that count towards no bundle activate none',
    cart: [{ sku: 'juice', units: 3 }],
    activations: {},
    originalCartPrice: 30,
    internalDiscountAmount: 0,
    total: 30,
  },
  {
    name: 'gifts raise the original price and the discount, not the total',
    cart: [{ sku: 'yogurt', units: 4, bundleId: 'yogurt-and-granola' }],
    activations: { 'yogurt-and-granola': 2 },
    originalCartPrice: 50,
    internalDiscountAmount: 24,
    total: 26,
  },
  {
    name: 'a bundle of two products is limited by the one with fewer units',
    cart: [
      { sku: 'coffee', units: 2, bundleId: 'breakfast' },
      { sku: 'bread', units: 1, bundleId: 'breakfast' },
    ],
    activations: { breakfast: 1 },
    originalCartPrice: 45.3,
    internalDiscountAmount: 2.64,
    total: 42.66,
  },
  {
    name: 'buying two products adds a third as a gift',
    cart: [
      { sku: 'pasta', units: 4, bundleId: 'pasta-night' },
      { sku: 'sauce', units: 2, bundleId: 'pasta-night' },
    ],
    activations: { 'pasta-night': 2 },
    originalCartPrice: 59.56,
    internalDiscountAmount: 19.8,
    total: 39.76,
  },
  {
    name: 'buying more saves at the highest tier reached',
    cart: [{ sku: 'water', units: 4, bundleId: 'more-water' }],
    activations: { 'more-water': 2 },
    originalCartPrice: 9.6,
    internalDiscountAmount: 1.08,
    total: 8.52,
  },
  {
    name: 'buying past the last tier starts a new round',
    cart: [{ sku: 'water', units: 7, bundleId: 'more-water' }],
    activations: { 'more-water': 4 },
    originalCartPrice: 16.8,
    internalDiscountAmount: 2.88,
    total: 13.92,
  },
  {
    name: 'buying more stops saving after the last round',
    cart: [{ sku: 'water', units: 27, bundleId: 'more-water' }],
    activations: { 'more-water': 15 },
    originalCartPrice: 64.8,
    internalDiscountAmount: 12,
    total: 52.8,
  },
  {
    name: 'a secondary product counts and is reduced like the main one',
    cart: [
      { sku: 'charcoal', units: 3, bundleId: 'barbecue' },
      { sku: 'sausage', units: 4, bundleId: 'barbecue' },
    ],
    activations: { barbecue: 2 },
    originalCartPrice: 123.7,
    internalDiscountAmount: 15.57,
    total: 108.13,
  },
  {
    name: 'half a cent rounds up',
    cart: [
      { sku: 'charcoal', units: 1, bundleId: 'barbecue' },
      { sku: 'sausage', units: 2, bundleId: 'barbecue' },
    ],
    activations: { barbecue: 1 },
    originalCartPrice: 51.9,
    internalDiscountAmount: 7.79,
    total: 44.12,
  },
  {
    name: 'a bundle without enough of its secondary product stays inactive',
    cart: [
      { sku: 'charcoal', units: 1, bundleId: 'barbecue' },
      { sku: 'sausage', units: 1, bundleId: 'barbecue' },
    ],
    activations: {},
    originalCartPrice: 35.9,
    internalDiscountAmount: 0,
    total: 35.9,
  },
  {
    name: 'gifts are limited by their stock',
    cart: [{ sku: 'wine', units: 3, bundleId: 'wine-and-glass' }],
    activations: { 'wine-and-glass': 1 },
    originalCartPrice: 127.7,
    internalDiscountAmount: 8,
    total: 119.7,
  },
  {
    name: 'a bundle may take off a percentage and bring a gift as well',
    cart: [{ sku: 'shampoo', units: 2, bundleId: 'shampoo-and-soap' }],
    activations: { 'shampoo-and-soap': 1 },
    originalCartPrice: 34.99,
    internalDiscountAmount: 7.99,
    total: 27,
  },
  {
    name: 'the savings of several bundles add up',
    cart: [
      { sku: 'juice', units: 3, bundleId: 'three-juices' },
      { sku: 'soap', units: 1 },
      { sku: 'yogurt', units: 2, bundleId: 'yogurt-and-granola' },
      { sku: 'water', units: 2, bundleId: 'more-water' },
    ],
    activations: { 'three-juices': 1, 'yogurt-and-granola': 1, 'more-water': 1 },
    originalCartPrice: 65.79,
    internalDiscountAmount: 19.48,
    total: 46.31,
  },
];
