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
import { type AppThunk, asyncThunksOf } from '@/state/access';
import { selectCurrentAssortment, selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { AssortmentType } from '@/state/schemaEnums.generated';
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

interface ImportOutcome {
  /** Why the list was refused, in which case the cart is unchanged. */
  refusal?: MessageDescriptor;
  /** The list's address with its hub, for `followShoppingList`. */
  hubState?: ReturnType<typeof toHubState>;
  assortmentType?: AssortmentType | null;
}

/** Each assortment has a cart of its own, and a list is for the one that was open. */
const createCartThunk = asyncThunksOf(selectCurrentAssortment);

/** Adds the list behind a code to the cart, and finds the hub at the list's address. */
export const importShoppingList = createCartThunk(
  'cart/importShoppingList',
  async (code: string, { dispatch, getState }): Promise<ImportOutcome> => {
    const response = await dispatch(getShoppingListByCode({ code }));
    if (!getShoppingListByCode.fulfilled.match(response)) return refuse(messages.invalidCode);
    const list = response.payload;
    const { assortmentType } = list;

    const address = list.address ? getAddressByShoppingList(list.address) : undefined;
    if (list.address && !address) return refuse(messages.invalidCode);
    const isOffered = selectAssortmentsEnabled(getState()).some((type) => type === assortmentType);
    if (!address && !isOffered) {
      return refuse(assortmentType === AssortmentType.Core ? messages.onlyPlus : messages.noPlus);
    }

    dispatch(addImportedProductsToCart(list));
    AnalyticsService.trackConfirmWebOtp({ status: 'Success' });
    const hubState = address && (await findHubState(address, selectCurrentAssortment(getState())));
    return { hubState, assortmentType };
  },
);

function refuse(refusal: MessageDescriptor): ImportOutcome {
  AnalyticsService.trackConfirmWebOtp({ status: 'Failed' });
  return { refusal };
}

/** Moves the app to the address and the assortment of an imported list. */
export const followShoppingList =
  ({ hubState, assortmentType }: ImportOutcome): AppThunk =>
  (dispatch, getState) => {
    if (hubState) {
      const { deliveryAddress } = hubState;
      const isSame = isSameAddress(deliveryAddress, selectDeliveryAddress(getState()));
      dispatch(
        updateHubState({ ...hubState, deliveryAddress: isSame ? undefined : deliveryAddress }),
      );
    }
    if (assortmentType && assortmentType !== selectCurrentAssortment(getState())) {
      dispatch(updateCurrentAssortment({ assortmentType }));
    }
  };

const addImportedProductsToCart =
  (list: ShoppingList): AppThunk =>
  (dispatch, getState) => {
    trigger();
    const state = getState();
    // The stock that the app knows says nothing about the other assortment's hub.
    const isOwnAssortment = list.assortmentType === selectCurrentAssortment(state);
    const { bulkItems, isIncomplete } = mergeShoppingListProductsAndCartItems(
      list.products,
      selectCart(state),
      selectInventoryLookupFn(state),
      isOwnAssortment ? Strategy.limitByHubProduct : Strategy.keepMaxQuantity,
    );
    if (isIncomplete) {
      dispatch(setCartInfoToast({ message: currentIntl.formatMessage(messages.itemsRemoved) }));
    }
    if (Object.keys(bulkItems).length > 0) dispatch(bulkAddToCartThunk({ bulkItems }));
  };

/** Without a hub in the response only the address changes; `useHubCheck` then asks about it. */
async function findHubState(deliveryAddress: DeliveryAddress, assortment: AssortmentType) {
  const hubData = await findHub(deliveryAddress, assortment).catch(() => undefined);
  return hubData ? toHubState(hubData, deliveryAddress) : { deliveryAddress };
}
