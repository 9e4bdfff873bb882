/*
 * Holds the cart's units by sku, the voucher, the server's figures and a queue of the requests
 * that await a response. Reducers change the units at once, without waiting for the server. Each
 * request raises `version` and joins the queue when it starts; its response replaces most of the
 * state, but only if it is still the last in the queue. Emptying the queue is therefore enough to
 * make responses in flight harmless. The figures hold only as long as `pricedUnits` matches the
 * units in the cart, and are dropped together otherwise.
 */
import { type PayloadAction, createSlice, isAnyOf } from '@reduxjs/toolkit';
import { isEqual } from '@/lib/keepUnchanged';
import { declareAsyncAction } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { appStateInit, incrementIsHubUpdated } from '@/state/session/sessionSlice';
import { countUnitsByBundle } from './cartQuantities';
import type {
  AutoUpdatedCartProduct,
  Cart,
  CartAddition,
  CartBulkAddition,
  CartItemLocation,
  CartRemoval,
  CartRemovals,
  CartServiceResult,
  CartSliceState,
  OrphanConversion,
} from './cartRecords';
import { type BundleContext, findIndexWithLowestPriority } from './unitChoice';

/**
 * `clear` and an applied response both build on this object, so a field that should outlive them
 * has to be carried over there by name. `version` and `voucher` have no default and start as
 * undefined.
 */
const initialState: CartSliceState = {
  productsMap: {},
  cartQueue: [],
  leftVouchers: {},
  productsBeforeAutoUpdate: [],
  cartLoading: false,
  errorsVisible: false,
  infoToast: {},
};

/** Copies each unit, so that its `bundleId` can change independently. */
function addUnits(cart: Cart, sku: string, units: readonly CartItemLocation[]): void {
  // An empty list must not create a key, because `setVoucher` takes the cart as empty only when it
  // has no keys.
  if (units.length) (cart[sku] ??= []).push(...units.map((unit) => ({ ...unit })));
}

/**
 * Units behind the removed one move down by one, so an index found earlier may now point at
 * another unit. The sku goes with its last unit, which keeps empty lists out of the cart. An index
 * of -1 would remove the last unit, as `splice` counts negative indices from the end.
 */
function removeUnit(cart: Cart, sku: string, index: number): void {
  cart[sku]?.splice(index, 1);
  if (!cart[sku]?.length) delete cart[sku];
}

/**
 * The version is kept so that later requests go on counting instead of starting at 1 again. The
 * queue is emptied, so a response still in flight no longer finds its request and cannot refill
 * the cart.
 */
const clear = ({ version, leftVouchers }: CartSliceState): CartSliceState => ({
  ...initialState,
  version,
  leftVouchers,
});

export const cartRequest = declareAsyncAction<CartServiceResult, Cart>('cart/setCartServiceState');
/**
 * A `null` voucher asks the server to take the present one off. The result has the same shape as
 * that of `cartRequest`, so the same matchers can apply both.
 */
export const voucherRequest = declareAsyncAction<CartServiceResult, { voucher: string | null }>(
  'cart/setVoucherOnCart',
);
/**
 * A result of undefined means that there is nothing to restore, and the cart stays as it is.
 */
export const cartRestore = declareAsyncAction<CartSliceState | undefined>(
  'cart/initializeCartSession',
);

/**
 * Both kinds of request share one queue and one version count, so a voucher request can make an
 * earlier cart request stale, and the other way round.
 */
const isRequestPending = isAnyOf(cartRequest.pending, voucherRequest.pending);
const isRequestRejected = isAnyOf(cartRequest.rejected, voucherRequest.rejected);
const isRequestFulfilled = isAnyOf(cartRequest.fulfilled, voucherRequest.fulfilled);

function settleRequest(state: CartSliceState, requestId: string): void {
  state.cartLoading = false;
  state.cartQueue = state.cartQueue.filter((request) => request.requestId !== requestId);
}

/** Drops the server's figures unless they are for the current units; local prices then apply. */
function dropOutdatedFigures(state: CartSliceState): void {
  // The comparison is by sku and bundle, as in `{ milk: { NON_BUNDLED: 1 } }`. Retagging a unit
  // thus outdates the figures as well, though the number of units is the same.
  if (!isEqual(state.pricedUnits, countUnitsByBundle(state.productsMap))) dropFigures(state);
}

/**
 * The figures go together, since readers would otherwise mix amounts of the server with local
 * ones. A figure that is added to the server's result has to be cleared here too. Units, voucher
 * and queue are left alone.
 */
function dropFigures(state: CartSliceState): void {
  state.pricedUnits = undefined;
  state.cartTotal = undefined;
  state.cartDiscount = undefined;
  state.maxDiscountCap = undefined;
  state.originalCartPrice = undefined;
  state.internalDiscountAmount = undefined;
  state.totalGrossDiscountAmount = undefined;
}

export const cartSlice = createSlice({
  name: 'cart',
  initialState,
  reducers: {
    addToCart: (state, { payload }: PayloadAction<CartAddition>) => {
      const { sku, location, quantity = 1 } = payload;
      // `fill` repeats one and the same location object, which `addUnits` then copies for each
      // unit. A quantity of 0 adds nothing, not even the sku; a negative or fractional one makes
      // `Array` throw.
      addUnits(state.productsMap, sku, Array(quantity).fill(location));
    },
    bulkAddToCart: (state, { payload }: PayloadAction<CartBulkAddition>) => {
      for (const [sku, units] of Object.entries(payload.bulkItems)) {
        addUnits(state.productsMap, sku, units);
      }
    },
    removeManualSingleSkuFromCart: (state, { payload }: PayloadAction<CartRemoval>) => {
      removeUnit(state.productsMap, payload.sku, payload.index);
    },
    /** Retags units that their bundle no longer uses. */
    convertZombieSecondarySkusToPrimaryOrRegularSkus: (
      state,
      { payload }: PayloadAction<{ zombies: OrphanConversion[] }>,
    ) => {
      // Retagging moves no unit, so the indices of the whole list stay valid during the loop.
      // Entries that match no unit are skipped.
      for (const { sku, index, newBundleId } of payload.zombies) {
        const unit = state.productsMap[sku]?.[index];
        if (unit) unit.bundleId = newBundleId;
      }
    },
    removeSkuFromCart: (state, { payload: { sku } }: PayloadAction<{ sku: string }>) => {
      // A missing sku is only logged; the `delete` below then has no effect.
      if (!state.productsMap[sku]) {
        LOG.warn(
          `cartService attempted to remove all the same sku from cart but sku is missing: ${sku}`,
        );
      }
      delete state.productsMap[sku];
    },
    bulkRemoveFromCart: (
      { productsMap },
      { payload }: PayloadAction<{ bulkItems: CartRemovals; bundleId?: string } & BundleContext>,
    ) => {
      for (const [sku, { quantity }] of Object.entries(payload.bulkItems)) {
        for (let removed = 0; removed < quantity; removed += 1) {
          // The units are read again in each round, and the unit to give up is chosen again,
          // because the removal before has shifted the indices or deleted the sku. Asked for 5 of
          // 3 units, the loop removes three and logs twice.
          const units = productsMap[sku];
          if (units) {
            const index = findIndexWithLowestPriority(units, sku, payload.bundleId, payload);
            removeUnit(productsMap, sku, index);
          } else {
            LOG.warn(`cartService attempted to remove sku from cart but sku is missing: ${sku}`);
          }
        }
      }
    },
    setCart: (state, { payload }: PayloadAction<Cart | undefined>) => {
      // Replaces all units rather than merging them. Undefined is ignored, whereas an empty object
      // empties the cart.
      if (payload) state.productsMap = payload;
    },
    /** Takes effect before the server has priced the cart with it. An empty cart takes no voucher. */
    setVoucher: (state, { payload }: PayloadAction<{ voucher?: string | null }>) => {
      const isEmpty = Object.keys(state.productsMap).length === 0;
      // Null and the empty text both become undefined, so the state holds either a real voucher
      // code or nothing.
      state.voucher = (!isEmpty && payload.voucher) || undefined;
      dropFigures(state);
      state.messages = undefined;
      // Responses still in flight would bring back the former voucher.
      state.cartQueue = [];
      state.cartLoading = false;
    },
    setLeftVouchers: (state, { payload }: PayloadAction<CartSliceState['leftVouchers']>) => {
      // Merges by key: entries that the payload doesn't mention stay, and nothing is removed.
      Object.assign(state.leftVouchers, payload);
    },
    clearCart: clear,
    /** After an order; keeps the figures of the last server response. */
    resetCart: (state) => {
      state.productsMap = {};
      state.voucher = undefined;
      state.messages = undefined;
    },
    /** As `clearCart`, but no listener reacts to it. */
    resetCartStateWithNoEffect: clear,
    // True while changes still wait for a request of their own. The handler of a response reads it
    // to decide whether figures that don't match the units may stay for the moment.
    setCartLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.cartLoading = payload;
    },
    setCartErrorVisibility: (state, { payload }: PayloadAction<boolean>) => {
      state.errorsVisible = payload;
      // Hiding the errors also forgets the failed voucher request, so it doesn't show again when
      // errors are next made visible.
      if (!payload) state.hasVoucherRequestFailed = false;
    },
    setCartInfoToast: (state, { payload }: PayloadAction<{ message?: string }>) => {
      state.infoToast = payload;
    },
    setCartProductsBeforeAutoUpdate: (
      state,
      { payload }: PayloadAction<AutoUpdatedCartProduct[] | undefined>,
    ) => {
      if (payload) state.productsBeforeAutoUpdate = payload;
    },
  },
  extraReducers: (builder) => {
    // Redux Toolkit demands each `addCase` before the first `addMatcher` and throws otherwise.
    builder
      // The server's figures are for the former hub, perhaps in another currency.
      .addCase(incrementIsHubUpdated, dropFigures)
      .addCase(appStateInit.pending, (state) => {
        // Without a version, no request has been counted yet. The flag goes when the restore ends:
        // it is deleted if nothing was stored, and otherwise replaced along with the rest of the
        // state.
        if (!state.version) state.isRestoreDue = true;
      })
      // Units added during the restore are appended to the stored ones.
      .addCase(cartRestore.fulfilled, (state, { payload }) => {
        if (!payload) {
          delete state.isRestoreDue;
          return state;
        }
        // The payload belongs to the action and must not be changed, so the map is copied and each
        // merged list is built anew. Apart from the units, the stored state replaces the current
        // one.
        const productsMap = { ...payload.productsMap };
        for (const [sku, units] of Object.entries(state.productsMap)) {
          productsMap[sku] = [...(productsMap[sku] ?? []), ...units];
        }
        return { ...payload, productsMap };
      })
      .addMatcher(isRequestPending, (state, action) => {
        const {
          type,
          meta: { requestId },
        } = action;
        // A missing version counts as 0, so the first request gets 1.
        state.version = (state.version ?? 0) + 1;
        const request = { requestId, timestamp: Date.now(), type };
        if (voucherRequest.pending.match(action)) {
          state.hasVoucherRequestFailed = false;
          // The voucher is queued even when it is `null`, which tells a removal from a cart
          // request, whose entry has no voucher.
          state.cartQueue.push({ ...request, voucher: action.meta.arg.voucher });
        } else {
          state.cartQueue.push(request);
        }
      })
      .addMatcher(isRequestRejected, (state, action) => {
        const { requestId } = action.meta;
        const index = state.cartQueue.findIndex((request) => request.requestId === requestId);
        // The request is no longer queued, for instance because a newer response has emptied the
        // queue. Returning here leaves the state the same object.
        if (index < 0) return;
        // When the newest request fails, no later response will replace the figures, so they stay
        // only if they still fit the units. The failure of an older one says nothing about them.
        // Once the failed request is removed, the one before it becomes the newest and its
        // response can still be applied.
        if (index === state.cartQueue.length - 1) {
          dropOutdatedFigures(state);
          if (voucherRequest.rejected.match(action)) state.hasVoucherRequestFailed = true;
        }
        settleRequest(state, requestId);
      })
      // Only the newest request's response is applied; older ones are stale.
      .addMatcher(isRequestFulfilled, (state, action) => {
        const { meta, payload } = action;
        // In an emptied queue `at(-1)` is undefined and matches no request, so what arrives after
        // `setVoucher` or `clearCart` is ignored as well.
        if (state.cartQueue.at(-1)?.requestId !== meta.requestId) {
          return settleRequest(state, meta.requestId);
        }
        // The next state is built as a new object and the draft stays untouched, since Immer
        // throws when a reducer both changes its draft and returns something else. What is kept is
        // spread last and wins over the payload, so a version sent by the server is ignored. The
        // empty queue of `initialState` drops the older requests along with this one.
        const { version, leftVouchers, productsBeforeAutoUpdate, infoToast } = state;
        const kept = { version, leftVouchers, productsBeforeAutoUpdate, infoToast };
        const next = { ...initialState, ...payload, ...kept };
        // A voucher that the server now refuses stays, since nobody may be looking at the cart. The checkout
        // tells the customer when their order is refused it, too.
        if (cartRequest.fulfilled.match(action)) next.voucher = state.voucher;
        // Unless `cartLoading`, no other request will price the changes that were made since this one.
        if (!state.cartLoading) dropOutdatedFigures(next);
        return next;
      });
  },
});

export const {
  addToCart,
  bulkAddToCart,
  removeManualSingleSkuFromCart,
  convertZombieSecondarySkusToPrimaryOrRegularSkus,
  removeSkuFromCart,
  bulkRemoveFromCart,
  setCart,
  setVoucher,
  setLeftVouchers,
  clearCart,
  resetCart,
  resetCartStateWithNoEffect,
  setCartLoading,
  setCartErrorVisibility,
  setCartInfoToast,
  setCartProductsBeforeAutoUpdate,
} = cartSlice.actions;
