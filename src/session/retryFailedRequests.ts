import { setCartServiceState } from '@/cart/cartActions';
import { selectCart, selectCartLoading, selectUniqueItemCartSize } from '@/cart/cartSelectors';
import { selectCartTotal } from '@/cart/cartTotalSelectors';
import { selectIsCartServiceValidationNeeded } from '@/cart/vouchers/cartVoucherSelectors';
import { askAgain } from '@/lib/askAgain';
import { ignoreFailure } from '@/lib/ignoreFailure';
import type { AppThunk } from '@/state/access';
import {
  selectFetchInactiveHubConfigLoading,
  selectHasCoordinates,
  selectHubEta,
  selectHubId,
  selectHubState,
  selectInactiveHub,
} from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import {
  selectCountries,
  selectHasAddressSyncFailed,
  selectIsHubIdValid,
  selectIsLoggedIn,
} from '@/state/session/sessionSelectors';
import { selectUser } from '@/state/user/userSelectors';
import { CONFIG } from './ConfigurationService';
import { fetchHubEta, fetchInactiveHubConfig } from './hubLookups';
import { restoreUser } from './initAppState';
import { fetchCountriesList } from './localeActions';
import { syncSavedAddress } from './syncSavedAddress';
import { validateAndUpdateHubData } from './validateHub';

/**
 * `hubState` is not persisted, so it is set only once a lookup has found the hub in this run. An address
 * that no hub serves may be served again soon.
 */
const isCurrentHubMissing = (state: RootState): boolean =>
  selectHasCoordinates(state) &&
  !(selectIsHubIdValid(state) && selectHubId(state) && selectHubState(state));

/** Until it is known whether the store is open, nobody can order from it for now. */
const isHubEtaMissing = (state: RootState): boolean =>
  Boolean(selectHubId(state)) && selectHasCoordinates(state) && selectHubEta(state) === undefined;

/** An empty `hubId` is a response: no hub of that assortment serves the address. */
const isInactiveHubMissing = (state: RootState): boolean =>
  selectHasCoordinates(state) &&
  selectInactiveHub(state).hubId === undefined &&
  !selectFetchInactiveHubConfigLoading(state);

const isSavedAddressMissing = (state: RootState): boolean =>
  selectIsLoggedIn(state) && selectHasAddressSyncFailed(state);

/** Until the server has priced it, the cart shows its voucher but not the discount. */
const isVoucherPriceMissing = (state: RootState): boolean =>
  selectIsCartServiceValidationNeeded(state) &&
  selectUniqueItemCartSize(state) > 0 &&
  selectCartTotal(state) === undefined &&
  !selectCartLoading(state);

/**
 * Requests what is still missing after a failure, from the session's data to the catalogue; returns
 * whether anything was.
 */
export const retryFailedRequests = (): AppThunk<boolean> => (dispatch, getState) => {
  const state = getState();
  const requests = askAgain();
  if (!selectUser(state).authStatus) requests.push(dispatch(restoreUser()));
  if (isCurrentHubMissing(state)) requests.push(dispatch(validateAndUpdateHubData()));
  if (isHubEtaMissing(state)) requests.push(dispatch(fetchHubEta()));
  if (isInactiveHubMissing(state)) requests.push(dispatch(fetchInactiveHubConfig()));
  if (CONFIG.hasHubRequestFailed()) requests.push(CONFIG.refetch());
  if (!selectCountries(state).length) requests.push(dispatch(fetchCountriesList()));
  if (isSavedAddressMissing(state)) requests.push(dispatch(syncSavedAddress()));
  if (isVoucherPriceMissing(state)) requests.push(dispatch(setCartServiceState(selectCart(state))));
  requests.forEach(ignoreFailure);
  return requests.length > 0;
};
