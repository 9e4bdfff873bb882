/*
 * Imports a shared shopping list by its code. The thunk fetches the list, checks its address and
 * assortment, merges its products into the cart, and then updates the hub state and the
 * assortment. Refusals come back as a message descriptor for the caller to format, and both
 * outcomes are reported to analytics. All checks come before the first change, and the merge has
 * to come before the switch of assortment.
 */
import { type MessageDescriptor, defineMessages } from 'react-intl';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { findHub } from '@/api/services/hub';
import { bulkAddToCartThunk, getShoppingListByCode } from '@/cart/cartActions';
import type { ShoppingList } from '@/cart/cartRecords';
import { selectCart } from '@/cart/cartSelectors';
import { setCartInfoToast } from '@/cart/cartSlice';
import { selectInventoryLookupFn } from '@/catalog/inventorySelectors';
import { currentIntl } from '@/i18n/currentIntl';
import { toHubState } from '@/session/addressConversions';
import type { AppThunk } from '@/state/access';
import { AssortmentType } from '@/state/enums/serverEnumerations';
import { selectCurrentAssortment, selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { selectAssortmentsEnabled } from '@/state/session/sessionSelectors';
import { trigger } from '@/ui';
import { getAddressByShoppingList, isSameAddress } from './listAddress';
import {
  AddImportedProductsToCartStrategy as Strategy,
  mergeShoppingListProductsAndCartItems,
} from './mergeShoppingList';

const messages = defineMessages({
  invalidCode: { defaultMessage: 'Invalid code' },
  onlyPlus: { defaultMessage: 'Only SuperTovu is available for this address' },
  noPlus: { defaultMessage: 'SuperTovu is not available for this address' },
  itemsRemoved: {
    defaultMessage: 'Ops! The items were removed from your bag due to availability!',
  },
});

/**
 * Adds the list behind a code to the cart, then moves to its address and assortment. Resolves to
 * the reason when the list is refused, in which case nothing has changed.
 */
export const importShoppingList =
  (code: string): AppThunk<Promise<MessageDescriptor | undefined>> =>
  async (dispatch, getState) => {
    const response = await dispatch(getShoppingListByCode({ code }));
    if (!getShoppingListByCode.fulfilled.match(response)) return refuse(messages.invalidCode);
    const list = response.payload;
    const { assortmentType } = list;

    const address = list.address ? getAddressByShoppingList(list.address) : undefined;
    // A list may come without an address, but one whose address cannot be converted is treated
    // like an unknown code.
    if (list.address && !address) return refuse(messages.invalidCode);
    const isOffered = selectAssortmentsEnabled(getState()).some((type) => type === assortmentType);
    // The assortment is only checked for a list without an address, since such a list has to work
    // at the current one. A list with an address brings the user there instead.
    if (!address && !isOffered) {
      return refuse(assortmentType === AssortmentType.Core ? messages.onlyPlus : messages.noPlus);
    }

    // Runs before the address and assortment change, because the merge compares the list's
    // assortment with the current one. After the switch they would always match, and the wrong
    // hub's stock would limit the quantities.
    dispatch(addImportedProductsToCart(list));
    AnalyticsService.trackConfirmWebOtp({ status: 'Success' });
    // Awaited so that the hub lookup still uses the assortment from before the switch below.
    if (address) await dispatch(syncAddress(address));
    if (assortmentType && assortmentType !== selectCurrentAssortment(getState())) {
      dispatch(updateCurrentAssortment({ assortmentType }));
    }
    return undefined;
  };

/**
 * Every refusal returns through here, so none goes without its "Failed" event.
 */
function refuse(reason: MessageDescriptor): MessageDescriptor {
  AnalyticsService.trackConfirmWebOtp({ status: 'Failed' });
  return reason;
}

const addImportedProductsToCart =
  (list: ShoppingList): AppThunk =>
  (dispatch, getState) => {
    trigger();
    const state = getState();
    // The stock that the app knows says nothing about the other assortment's hub.
    const isOwnAssortment = list.assortmentType === selectCurrentAssortment(state);
    // Quantities are limited by stock only when the list belongs to the current assortment;
    // otherwise the strategy is keepMaxQuantity.
    const { bulkItems, isIncomplete } = mergeShoppingListProductsAndCartItems(
      list.products,
      selectCart(state),
      selectInventoryLookupFn(state),
      isOwnAssortment ? Strategy.limitByHubProduct : Strategy.keepMaxQuantity,
    );
    if (isIncomplete) {
      dispatch(setCartInfoToast({ message: currentIntl.formatMessage(messages.itemsRemoved) }));
    }
    // The merge can leave nothing to add, and then no bulk request is dispatched, though the toast
    // above may still appear.
    if (Object.keys(bulkItems).length > 0) dispatch(bulkAddToCartThunk({ bulkItems }));
  };

/** Without a hub in the response only the address changes; `useHubCheck` then asks about it. */
const syncAddress =
  (address: DeliveryAddress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A failed lookup becomes undefined, so it does not reject the import after the products were
    // already added. Spreading undefined below adds no keys.
    const hubData = await findHub(address, selectCurrentAssortment(getState())).catch(
      () => undefined,
    );
    const isSame = isSameAddress(address, selectDeliveryAddress(getState()));
    // deliveryAddress follows the spread, so it overrides a key of that name from the hub data,
    // even when it is undefined because the address has not changed.
    dispatch(
      updateHubState({
        ...(hubData && toHubState(hubData, address)),
        deliveryAddress: isSame ? undefined : address,
      }),
    );
  };
