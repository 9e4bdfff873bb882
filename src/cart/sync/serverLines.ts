import type { LineItemInput } from '@/api/operations.generated';
import type { Cart, CartItemLocation, CartMessage, ServerCart } from '../cartRecords';

/** One line per unit, because each unit has its own attribution and bundle tag. */
export function formatLocalProductsMapToServerCartLineItems(cart: Cart): LineItemInput[] {
  return Object.entries(cart).flatMap(([sku, units]) => units.map((unit) => toLine(sku, unit)));
}

function toLine(sku: string, unit: CartItemLocation): LineItemInput {
  const { bundleId, categories, subCategories, topSortRank } = unit;
  return {
    sku,
    quantity: 1,
    bundleId,
    categoryId: categories?.map(({ id }) => id).join(),
    categoryName: categories?.map(({ title }) => title).join(),
    properties: [
      { name: 'auctionId', value: unit.auctionId },
      { name: 'subCategoryId', value: subCategories?.map(({ id }) => id).join() },
      { name: 'subCategoryName', value: subCategories?.map(({ title }) => title).join() },
      { name: 'topSortRank', value: topSortRank?.toString() },
      { name: 'resolvedBidId', value: unit.resolvedBidId },
      { name: 'sourceScreen', value: unit.sourceScreen },
      { name: 'bundleId', value: bundleId },
    ],
  };
}

/** Each line is one unit, whatever its quantity says. */
export function formatServerCartLineItemsToProductsMap(
  serverCart: ServerCart | null | undefined,
  getBundleId: (sku: string) => string,
): Cart {
  const cart: Cart = {};
  for (const line of serverCart?.lineItems ?? []) {
    const { sku, categoryId, categoryName, properties } = line;
    if (!sku) continue;
    const property = (wanted: string) =>
      properties?.find(({ name, value }) => name === wanted && value)?.value ?? '';
    (cart[sku] ??= []).push({
      sku,
      categories: [{ id: categoryId ?? '', title: categoryName ?? '' }],
      subCategories: [{ id: property('subCategoryId'), title: property('subCategoryName') }],
      auctionId: property('auctionId'),
      topSortRank: Number.parseInt(property('topSortRank'), 10) || undefined,
      resolvedBidId: property('resolvedBidId'),
      sourceScreen: property('sourceScreen'),
      bundleId: line.bundleId || getBundleId(sku) || undefined,
    });
  }
  return cart;
}

/** Whether the server no longer knows some of the products, and has left them out. */
export const hasUnknownProducts = (messages: CartMessage[] | null | undefined): boolean =>
  messages?.some((message) => message?.title === 'line item not found') ?? false;
