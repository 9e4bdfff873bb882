/*
 * Describes what customers say about an order, as a rating or a support request, and derives from
 * it and the order which issues were reported and how many units arrived.
 */
import type { SupportInput } from '../schema/types.generated.ts';
import type { Order } from './orders.ts';

export type Rating = { status: 'Rated'; rating: number } | { status: 'Dismissed' };

/** What a customer reported about an order, as the app sent it. */
export type SupportRequest = Omit<SupportInput, 'orderId'>;

/**
 * A group that was not sent counts as empty.
 */
export const issuesOf = ({ productIssues, deliveryIssues, checkoutIssues }: SupportRequest) =>
  [productIssues, deliveryIssues, checkoutIssues].flatMap((group) => group?.issues ?? []);

/** Gifts included. */
export function deliveredUnitsOf({ units, bill, refund }: Order, sku: string): number {
  // Two bought, one gift and one reported missing make 2 + 1 - 1 = 2.
  const gifts = bill?.cart.gifts.filter((gift) => gift.sku === sku) ?? [];
  const bought = units.filter((unit) => unit.sku === sku).length;
  const missing = refund?.missingSku === sku ? 1 : 0;
  return gifts.reduce((sum, { quantity }) => sum + quantity, bought) - missing;
}
