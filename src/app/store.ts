import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { bundlesSlice } from '@/cart/bundles/bundlesSlice';
import { cartSlice } from '@/cart/cartSlice';
import { bundlesTrackingListener } from '@/cart/listeners/bundlesTrackingListener';
import { cartActionListenerMiddleware } from '@/cart/listeners/cartActionListener';
import { cartUpdaterListener } from '@/cart/listeners/cartUpdaterListener';
import { productsListener } from '@/cart/listeners/productsListener';
import { snapshotListener } from '@/cart/listeners/snapshotListener';
import { sponsoredProductsListener } from '@/cart/listeners/sponsoredProductsListener';
import { trackingListener } from '@/cart/listeners/trackingListener';
import { editorialsSlice } from '@/catalog/editorials/editorialsSlice';
import { editorialsTrackingListener } from '@/catalog/editorials/editorialsTrackingListener';
import { productsSlice } from '@/catalog/productsSlice';
import { checkoutLoggingListener } from '@/checkout/listeners/checkoutLoggingListener';
import { checkoutStateListener } from '@/checkout/listeners/checkoutStateListener';
import { checkoutTrackingListener } from '@/checkout/listeners/checkoutTrackingListener';
import { checkoutSlice } from '@/checkout/state/checkoutSlice';
import { activeOrdersSlice } from '@/orders/active/activeOrdersSlice';
import { orderRatingSlice } from '@/orders/rating/orderRatingSlice';
import { currentAssortmentListener } from '@/session/currentAssortmentListener';
import { hubStateListener } from '@/session/hubStateListener';
import { sessionListener } from '@/session/sessionListener';
import { userListener } from '@/session/userListener';
import { connectStore } from '@/state/access';
import { hubSlice } from '@/state/hub/hubSlice';
import type { RootState } from '@/state/rootState';
import { sessionSlice } from '@/state/session/sessionSlice';
import { userSlice } from '@/state/user/userSlice';

const reducer = combineReducers({
  cart: cartSlice.reducer,
  products: productsSlice.reducer,
  session: sessionSlice.reducer,
  user: userSlice.reducer,
  checkout: checkoutSlice.reducer,
  hub: hubSlice.reducer,
  bundles: bundlesSlice.reducer,
  activeOrders: activeOrdersSlice.reducer,
  orderRating: orderRatingSlice.reducer,
  editorials: editorialsSlice.reducer,
});

/**
 * The order matters: for one action the effects start from the last listener to the first, each
 * running until its first `await`.
 */
const listeners = [
  trackingListener,
  snapshotListener,
  productsListener,
  sessionListener,
  checkoutStateListener,
  checkoutTrackingListener,
  checkoutLoggingListener,
  userListener,
  hubStateListener,
  currentAssortmentListener,
  bundlesTrackingListener,
  cartUpdaterListener,
  sponsoredProductsListener,
  cartActionListenerMiddleware,
  editorialsTrackingListener,
];

export function setupStore(preloadedState?: Partial<RootState>) {
  const built = configureStore({
    reducer,
    preloadedState,
    // Both checks traverse the whole state on every action, too slow with the catalogue in it.
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }).concat(
        listeners.map(({ middleware }) => middleware),
      ),
  });
  connectStore(built);
  return built;
}

export const store = setupStore();
