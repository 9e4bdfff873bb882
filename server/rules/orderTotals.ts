import type { CartFigures } from './cartPricing.ts';
import { toCents } from './money.ts';

interface DeliveryFees {
  /** The fee below the first order value. */
  value: number;
  /** Order values that lower the fee, and the fee from each of them on, joined by commas. */
  movDeliveryIntervals: string;
  aboveMOVIntervals: string;
}

const numbersIn = (text: string) => (text ? text.split(',').map(Number) : []);

/** The delivery fee that an order value reaches. */
export function deliveryFeeAt(subtotal: number, fees: DeliveryFees): number {
  const thresholds = numbersIn(fees.movDeliveryIntervals).toSorted((a, b) => a - b);
  const reached = thresholds.findLastIndex((threshold) => subtotal >= threshold);
  return numbersIn(fees.aboveMOVIntervals).toSorted((a, b) => b - a)[reached] ?? fees.value;
}

/** What a loyalty point is worth, in the hub's currency. */
export const POINT_VALUE = 0.01;

export type Tip = { percent: number } | { amount: number };

export interface OrderChoices {
  cart: CartFigures;
  voucherDiscount: number;
  fees: DeliveryFees;
  usesDeliveryToken: boolean;
  tip: Tip;
  points: number;
  /** The refund-wallet credit that the customer lets the order use. */
  walletCredit: number;
}

export interface OrderTotals {
  subtotal: number;
  voucherDiscount: number;
  grossDiscountedSubtotal: number;
  fullDeliveryFee: number;
  deliveryFee: number;
  tip: number;
  pointsUsed: number;
  pointsDiscount: number;
  total: number;
  walletPayment: number;
  /** What is left for the payment method. */
  cashPayment: number;
}

export function totalOrder(choices: OrderChoices): OrderTotals {
  const { cart, voucherDiscount, fees, tip } = choices;
  const subtotal = cart.bundleDiscountedSubtotal;
  const grossDiscountedSubtotal = toCents(subtotal - voucherDiscount);
  const fullDeliveryFee = deliveryFeeAt(grossDiscountedSubtotal, fees);
  const deliveryFee = choices.usesDeliveryToken ? 0 : fullDeliveryFee;
  const tipAmount = toCents(
    'percent' in tip ? (grossDiscountedSubtotal * tip.percent) / 100 : tip.amount,
  );
  // Points pay for products and delivery, never for the tip.
  const payableByPoints = grossDiscountedSubtotal + deliveryFee;
  const pointsUsed = Math.min(choices.points, Math.round(payableByPoints / POINT_VALUE));
  const pointsDiscount = toCents(pointsUsed * POINT_VALUE);
  const total = toCents(payableByPoints - pointsDiscount + tipAmount);
  const walletPayment = toCents(Math.min(choices.walletCredit, total));
  return {
    subtotal,
    voucherDiscount,
    grossDiscountedSubtotal,
    fullDeliveryFee,
    deliveryFee,
    tip: tipAmount,
    pointsUsed,
    pointsDiscount,
    total,
    walletPayment,
    cashPayment: toCents(total - walletPayment),
  };
}

/** The tax that the prices of products and delivery contain. A tip is not taxed. */
export function includedTax(totals: OrderTotals, rate: number): number {
  return toCents(((totals.grossDiscountedSubtotal + totals.deliveryFee) * rate) / (1 + rate));
}
