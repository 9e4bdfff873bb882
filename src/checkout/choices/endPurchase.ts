import { isOtherCartEmpty } from '@/cart/sync/storedCart';
import type { AppThunk } from '@/state/access';
import { forgetChoices } from '../state/checkoutActions';

/**
 * Call it when a cart has been ordered or emptied. Its units may all have come from the other
 * assortment's cart, whose purchase has then ended too.
 */
export const endPurchase =
  (isPlus: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(forgetChoices({ isPlus }));
    if (await isOtherCartEmpty(isPlus)) dispatch(forgetChoices({ isPlus: !isPlus }));
  };
