import { isTransportFailure } from '@/api/client/isTransportFailure';
import { fetchShoppingList } from '@/api/services/cart';
import { selectIsInventoryLoaded, selectProduct } from '@/catalog/inventorySelectors';
import { refreshProductDynamicFields } from '@/catalog/refreshProductDynamicFields';
import { type AppThunk, createAppAsyncThunk } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import { AppStorage } from '@/state/storage/storage';
import {
  selectBundleIdBySku,
  selectBundleRequirements,
  selectSecondaryProductBundleRequirements,
} from './bundles/bundleSelectors';
import { getConvertedZombieIndexes } from './bundles/secondaryProducts';
import type {
  Cart,
  CartAddition,
  CartBulkAddition,
  CartItemLocation,
  CartSliceState,
  ShoppingList,
} from './cartRecords';
import { selectCart } from './cartSelectors';
import {
  addToCart,
  bulkAddToCart,
  cartRequest,
  cartRestore,
  cartSlice,
  voucherRequest,
  convertZombieSecondarySkusToPrimaryOrRegularSkus,
  removeManualSingleSkuFromCart,
} from './cartSlice';
import { selectArePricesStale } from './cartTotalSelectors';
import { sendCart } from './sync/sendCart';
import { hasUnknownProducts } from './sync/serverLines';
import { readStoredCart, restoreOnce } from './sync/storedCart';
import { findManualRemovedSkuWithLowestPriority } from './unitChoice';
import { selectCartVoucher, selectPendingVoucherRequest } from './vouchers/cartVoucherSelectors';

/** A screen can still show a product of the former hub, which this one does not sell. */
const isSold = (state: RootState, sku: string): boolean =>
  !selectIsInventoryLoaded(state) || selectProduct(state, sku) !== undefined;

/** Adds units tagged with the product's own bundle, ignoring `location.bundleId`. */
export const addToCartAction =
  (addition: CartAddition): AppThunk =>
  (dispatch, getState) => {
    if (!isSold(getState(), addition.sku)) return;
    const bundleId = selectBundleIdBySku(getState(), addition.sku) || undefined;
    dispatch(addToCart({ ...addition, location: { ...addition.location, bundleId } }));
  };

/** Adds units of many products. Those without a bundle are tagged with their product's own. */
export const bulkAddToCartThunk =
  ({ bulkItems, meta }: CartBulkAddition): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const sold = Object.entries(bulkItems).filter(([sku]) => isSold(state, sku));
    const tagged = sold.map(([sku, units]) => {
      const own = selectBundleIdBySku(state, sku) || undefined;
      return [sku, units.map((unit) => ({ ...unit, bundleId: unit.bundleId || own }))];
    });
    dispatch(bulkAddToCart({ bulkItems: Object.fromEntries(tagged), meta }));
  };

/**
 * Removes one unit for a stepper tap. Mutates `location.bundleId` to the removed unit's bundle, so
 * that further taps of the same burst remove from that bundle too.
 */
export const removeManualSingleSkuFromCartAction =
  ({ sku, location }: { sku: string; location: CartItemLocation }): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const cart = selectCart(state);
    const units = cart[sku];
    if (!units) return;
    const isFirst = !location.bundleId;
    const index = findManualRemovedSkuWithLowestPriority(
      units,
      sku,
      selectBundleRequirements(state),
      location.bundleId,
    );
    if (isFirst) location.bundleId = units[index]?.bundleId;
    const zombies = isFirst
      ? getConvertedZombieIndexes(
          sku,
          selectSecondaryProductBundleRequirements(state),
          cart,
          (other) => selectBundleIdBySku(state, other),
          location.bundleId,
        )
      : [];
    dispatch(removeManualSingleSkuFromCart({ sku, index, location }));
    if (zombies.length) dispatch(convertZombieSecondarySkusToPrimaryOrRegularSkus({ zombies }));
  };

export const setCartServiceState = cartRequest.implement((cart: Cart, { getState }) =>
  sendCart(cart, selectCartVoucher(getState()) ?? null, getState),
);

/** Applies a voucher; null removes the one that the cart has. */
export const setVoucherOnCart = voucherRequest.implement(
  async ({ voucher }: { voucher: string | null }, { dispatch, getState }) => {
    const result = await sendCart(selectCart(getState()), voucher, getState);
    // Only after the customer has changed the voucher: each refresh has the cart sent again, so a refresh
    // after every response could go on for ever.
    const isOutdated =
      hasUnknownProducts(result.messages) || selectArePricesStale(getState(), result);
    if (isOutdated) {
      void dispatch(refreshProductDynamicFields());
    }
    return { ...result, cartDiscount: result.cartDiscount || undefined };
  },
  {
    condition: ({ voucher }, { getState }) =>
      voucher !== null ||
      Boolean(selectCartVoucher(getState()) || selectPendingVoucherRequest(getState())?.voucher),
  },
);

/** Undefined for a code without products; rejects only when the request gets no response. */
export const getShoppingListByCode = createAppAsyncThunk(
  'cart/getShoppingList',
  async ({ code }: { code: string }): Promise<ShoppingList | undefined> => {
    const response = await fetchShoppingList(code).catch((error: unknown) => {
      if (isTransportFailure(error)) throw error;
    });
    const list = response?.data?.shoppingList;
    return list?.products?.length ? { ...list, products: list.products } : undefined;
  },
);

/** Restores the cart, its version and its voucher from storage. */
export const initializeCartSession = cartRestore.implement((_: void, { getState }) =>
  restoreOnce(async (): Promise<CartSliceState | undefined> => {
    try {
      const [core, plus, version, voucher, leftCore, leftPlus] = await Promise.all([
        readStoredCart(false),
        readStoredCart(true),
        AppStorage.getCartVersion(),
        AppStorage.getCartVoucher(),
        AppStorage.getLeftVoucher(false),
        AppStorage.getLeftVoucher(true),
      ]);
      // The assortment may have changed while storage was being read.
      const productsMap = selectIsTovuPlusModeSelected(getState()) ? plus : core;
      const leftVouchers = { core: leftCore, plus: leftPlus };
      return { ...cartSlice.getInitialState(), productsMap, version, voucher, leftVouchers };
    } catch (error) {
      LOG.warn('[sessionAsyncThunks] error: cartPromises errorMessage: ', error);
      return undefined;
    }
  }),
);
