import type { Order } from './orders.ts';

export type Rating = { status: 'Rated'; rating: number } | { status: 'Dismissed' };

interface Issues {
  issues?: { type: string; products?: AffectedProduct[] | null }[] | null;
}

interface AffectedProduct {
  sku: string;
  affectedOrderQuantity: number;
}

/** What a customer reported about an order, as the app sent it. */
export interface SupportRequest {
  productIssues?: Issues | null;
  deliveryIssues?: Issues | null;
  checkoutIssues?: Issues | null;
  otherIssue?: { reason?: string | null } | null;
}

export const issuesOf = ({ productIssues, deliveryIssues, checkoutIssues }: SupportRequest) =>
  [productIssues, deliveryIssues, checkoutIssues].flatMap((group) => group?.issues ?? []);

/** Gifts included. */
export function deliveredUnitsOf({ units, bill, refund }: Order, sku: string): number {
  const gifts = bill?.cart.gifts.filter((gift) => gift.sku === sku) ?? [];
  const bought = units.filter((unit) => unit.sku === sku).length;
  const missing = refund?.missingSku === sku ? 1 : 0;
  return gifts.reduce((sum, { quantity }) => sum + quantity, bought) - missing;
}
