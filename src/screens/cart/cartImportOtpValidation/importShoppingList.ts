import { type MessageDescriptor, defineMessages } from 'react-intl';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { bulkAddToCartThunk, getShoppingListByCode } from '@/cart/cartActions';
import type { ShoppingList } from '@/cart/cartRecords';
import { selectCart } from '@/cart/cartSelectors';
import { setCartInfoToast } from '@/cart/cartSlice';
import { switchCartToNewAssortmentCartListenerPromise } from '@/cart/sync/cartSwap';
import { selectInventoryLookupFn, selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { loadMissingCatalogue } from '@/catalog/loadCatalogue';
import { currentIntl } from '@/i18n/currentIntl';
import { toHubState } from '@/session/addressConversions';
import { findCopy } from '@/session/chooseAddress';
import { findHubFor } from '@/session/hubLookups';
import { type AppThunk, asyncThunksOf } from '@/state/access';
import { createHubThunk } from '@/state/hub/createHubThunk';
import {
  selectChosenAssortment,
  selectCurrentAssortment,
  selectDeliveryAddress,
} from '@/state/hub/hubSelectors';
import { hasMoved, updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { selectAvailableAssortments } from '@/state/session/sessionSelectors';
import { trigger } from '@/ui';
import { getAddressByShoppingList } from './listAddress';
import { mergeShoppingListProductsAndCartItems } from './mergeShoppingList';

const messages = defineMessages({
  invalidCode: { defaultMessage: 'Invalid code' },
  onlyPlus: { defaultMessage: 'Only SuperTovu is available for this address' },
  noPlus: { defaultMessage: 'SuperTovu is not available for this address' },
  outsideArea: { defaultMessage: "We are sorry but you're outside of our delivery area." },
  itemsRemoved: {
    defaultMessage: 'Ops! The items were removed from your bag due to availability!',
  },
});

export interface UsableList {
  list: ShoppingList;
  assortmentType: AssortmentType;
  /** The list's address with its hub; none for a list that is for any address. */
  hubState?: ReturnType<typeof toHubState>;
}

/** A list with the hub that it is for, or why it cannot be imported. */
type FoundList = UsableList | { refusal: MessageDescriptor };

/** Where the list can be used depends on the assortment that was open. */
const createCartThunk = asyncThunksOf(selectCurrentAssortment);

/** Rejects when a request fails, which says nothing about the code. */
export const findShoppingList = createCartThunk(
  'cart/findShoppingList',
  async (code: string, { dispatch, getState }): Promise<FoundList> => {
    const list = await dispatch(getShoppingListByCode({ code })).unwrap();
    const address = list?.address ? getAddressByShoppingList(list.address) : undefined;
    if (!list || (list.address && !address)) return { refusal: messages.invalidCode };

    const assortmentType = list.assortmentType ?? selectCurrentAssortment(getState());
    const unavailable = {
      refusal: assortmentType === AssortmentType.Core ? messages.onlyPlus : messages.noPlus,
    };
    if (!address) {
      const isOffered = selectAvailableAssortments(getState()).includes(assortmentType);
      return isOffered ? { list, assortmentType } : unavailable;
    }
    const hubData = await findHubFor(address, getState(), assortmentType);
    if (!hubData.hubByCoordinates) return { refusal: messages.outsideArea };
    if (hubData.isOnlyOne) return unavailable;
    return { list, assortmentType, hubState: toHubState(hubData, address) };
  },
);

/** Moves the app to the address and the assortment of a list. */
const followShoppingList =
  ({ assortmentType, hubState }: UsableList): AppThunk =>
  (dispatch, getState) => {
    if (hubState) {
      const { deliveryAddress } = hubState;
      const isSame = findCopy(deliveryAddress, [selectDeliveryAddress(getState())]);
      dispatch(
        updateHubState({ ...hubState, deliveryAddress: isSame ? undefined : deliveryAddress }),
      );
    }
    if (assortmentType !== selectChosenAssortment(getState())) {
      dispatch(updateCurrentAssortment({ assortmentType }));
    }
  };

/** Adds the list's products to the open cart, as far as the open hub has them. */
const addListedProducts = createHubThunk(
  'cart/addListedProducts',
  async ({ products }: ShoppingList, { dispatch, getState }) => {
    await dispatch(loadMissingCatalogue());
    await switchCartToNewAssortmentCartListenerPromise;
    const state = getState();
    if (!selectIsInventoryLoaded(state)) throw new Error('The catalogue has not loaded');
    trigger();
    const { bulkItems, isIncomplete } = mergeShoppingListProductsAndCartItems(
      products,
      selectCart(state),
      selectInventoryLookupFn(state),
    );
    if (isIncomplete) {
      dispatch(setCartInfoToast({ message: currentIntl.formatMessage(messages.itemsRemoved) }));
    }
    if (Object.keys(bulkItems).length > 0) dispatch(bulkAddToCartThunk({ bulkItems }));
  },
);

/** Switches to where the list belongs, and adds its products to the cart there. */
export const importShoppingList =
  (found: UsableList): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(followShoppingList(found));
    await dispatch(addListedProducts(found.list)).unwrap();
    AnalyticsService.trackConfirmWebOtp({ status: 'Success' });
  };

/** For a customer who has closed the sheet: a list for another place or assortment is dropped. */
export const importShoppingListHere =
  (found: FoundList): AppThunk =>
  (dispatch, getState) => {
    if ('refusal' in found) return;
    const { assortmentType, hubState } = found;
    const isHere =
      assortmentType === selectCurrentAssortment(getState()) &&
      !(hubState && hasMoved(selectDeliveryAddress(getState()), hubState.deliveryAddress));
    if (isHere) void dispatch(addListedProducts(found.list));
  };
