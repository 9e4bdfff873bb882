/*
 * Requests a shopping list by its code and sends a cart's line items for a hub, both resolving to
 * the client's whole result rather than to its `data`.
 */
import {
  AddCartStateDocument,
  type LineItemInput,
  ShoppingListDocument,
} from '../operations.generated';
import { runMutation, runQuery } from './run';

export const fetchShoppingList = (code: string) => runQuery(ShoppingListDocument, { code });

export const mutateAddCartState = (
  hubId: string,
  lineItems: LineItemInput[],
  voucherCode: string | null | undefined,
  version: number | undefined,
) => runMutation(AddCartStateDocument, { hubId, lineItems, voucherCode, options: { version } });
