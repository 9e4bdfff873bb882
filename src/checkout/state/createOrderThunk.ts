import { asyncThunksOf } from '@/state/access';
import { selectCheckoutOrderId } from './checkoutSelectors';

/** For the async actions that load or change the order in checkout. */
export const createOrderThunk = asyncThunksOf(selectCheckoutOrderId);
