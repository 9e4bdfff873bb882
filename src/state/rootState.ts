import type { BundlesState } from '@/cart/bundles/bundleRecords';
import type { CartSliceState } from '@/cart/cartRecords';
import type { EditorialsState } from '@/catalog/editorials/editorialsSlice';
import type { ProductsState } from '@/catalog/productsSlice';
import type { CheckoutState } from '@/checkout/state/checkoutRecords';
import type { ActiveOrdersState } from '@/orders/active/activeOrderRecords';
import type { OrderRatingState } from '@/orders/rating/orderRatingRecords';
import type { HubSliceState } from './hub/hubSlice';
import type { SessionState } from './session/sessionSlice';
import type { UserState } from './user/userSlice';

/** The whole application state: one entry a slice, each typed by the feature that owns it. */
export interface RootState {
  cart: CartSliceState;
  products: ProductsState;
  session: SessionState;
  user: UserState;
  checkout: CheckoutState;
  hub: HubSliceState;
  bundles: BundlesState;
  activeOrders: ActiveOrdersState;
  orderRating: OrderRatingState;
  editorials: EditorialsState;
}
