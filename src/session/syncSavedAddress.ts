import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import type { CreateOrderNavigationState } from '@/checkout/creation/createOrder';
import { createQueue } from '@/lib/createQueue';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { withTimeout } from '@/lib/withTimeout';
import { isRouteOpen } from '@/platform/navigation/navigationRef';
import type { AppDispatch, AppThunk } from '@/state/access';
import { selectDeliveryAddress, selectHasCoordinates } from '@/state/hub/hubSelectors';
import { hasMoved, updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import type { RootState } from '@/state/rootState';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';
import { savedAddressSync } from '@/state/session/sessionSlice';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import { normalizeSavedAddress, toConfirmedHubState } from './addressConversions';
import { chooseAddress } from './chooseAddress';
import { findHubFor } from './hubLookups';
import {
  activateHeldAddress,
  fetchSavedAddresses,
  isSavingAddress,
  recallSavedAddresses,
  saveInAccount,
} from './savedAddresses';

/** Those of the thunk, which end it when the customer changes. */
interface Store {
  dispatch: AppDispatch;
  getState: () => RootState;
}

const areAddressesSaved = (state: RootState): boolean =>
  selectFeatureFlags(state).SAVE_ADDRESS_2_8?.isEnabled ?? false;

const isEqualTo = (held: DeliveryAddress, copy: DeliveryAddress): boolean =>
  Object.entries(copy).every(([field, value]) => held[field as keyof DeliveryAddress] === value);

/** Makes an address of the account the phone's, with its hub; false where none serves it. */
async function deliverTo(
  store: Store,
  saved: DeliveryAddress,
  mayChange = () => true,
): Promise<boolean> {
  const { dispatch, getState } = store;
  const held = selectDeliveryAddress(getState());
  const address = { ...saved, isActive: true };
  if (isEqualTo(held, address)) return true;
  const hubData = hasMoved(held, address) ? await findHubFor(address, getState()) : undefined;
  if (hubData && !hubData.hubByCoordinates) return false;
  // Unless the customer has chosen another address during the lookup.
  if (selectDeliveryAddress(getState()) !== held || !mayChange()) return true;
  dispatch(
    updateHubState(hubData ? toConfirmedHubState(hubData, address) : { deliveryAddress: address }),
  );
  if (!saved.isActive && saved.id !== held.id) void dispatch(activateHeldAddress());
  return true;
}

async function sync(store: Store): Promise<void> {
  const { dispatch, getState } = store;
  // An open checkout keeps the address of its order.
  const mayChange = () => areAddressesSaved(getState()) && !isRouteOpen('NativeCheckoutScreen');
  if (!mayChange()) return;
  const { addresses, isFull } = await fetchSavedAddresses();
  if (!mayChange()) return;

  const held = selectDeliveryAddress(getState());
  const { address, next } = chooseAddress(held, addresses);
  const isShopping = selectHasCoordinates(getState()) && selectCartTotalQuantity(getState()) > 0;
  // The rest waits for the order, where the customer sees it first: another place may have another
  // store, and home does not tell the flats of a building apart.
  const canChange = hasMoved(held, address) ? !isShopping : !next;
  if (canChange) await deliverTo(store, address);
  if (next !== 'save' || (isFull && !address.id)) return;
  const copy = await saveInAccount(address);
  // An address that the customer chose during the request must not be overwritten.
  if (selectDeliveryAddress(getState()) !== held) void dispatch(activateHeldAddress());
  else if (copy) dispatch(updateHubState({ deliveryAddress: normalizeSavedAddress(copy) }));
}

/** Two at once would save the same address twice. */
const inTurn = createQueue();

/**
 * Applies `chooseAddress`, and saves an address that the account lacks. Repeated by
 * `retryFailedRequests` after a failure.
 */
export const syncSavedAddress = savedAddressSync.implement((_: void, store) =>
  inTurn(() => sync(store)),
);

/** Asks for what `settleOrderAddress` will need. */
export const lookUpOrderAddress = (): AppThunk => (_dispatch, getState) => {
  if (areAddressesSaved(getState())) ignoreFailure(fetchSavedAddresses());
};

/**
 * Decides where the next order goes; undefined when that is settled. Otherwise the customer first has
 * to see another address, or to complete the phone's. The address stays if `isThere` says that they have
 * left, because they would not be told.
 */
export const settleOrderAddress = createCustomerThunk(
  'session/settleOrderAddress',
  async (
    isThere: (() => boolean) | void,
    store,
  ): Promise<CreateOrderNavigationState | undefined> => {
    const { getState } = store;
    if (!areAddressesSaved(getState())) return undefined;
    const lookup = recallSavedAddresses();
    const isIncomplete = () => chooseAddress(selectDeliveryAddress(getState())).next === 'complete';
    // An address with its apartment can do without a slow response.
    const response = await (isIncomplete() ? lookup : withTimeout(lookup)).catch(() => undefined);

    const held = selectDeliveryAddress(getState());
    if (isSavingAddress(held.id)) throw new Error('The address is still being saved');
    const { address, next } = chooseAddress(held, response?.addresses);
    if (next === 'save') return undefined;
    const isOther = next === 'show' || hasMoved(held, address);
    const mayChange = () => !isOther || !isThere || isThere();
    if (next !== 'complete' && (await deliverTo(store, address, mayChange))) {
      const saved = response?.addresses;
      return isOther
        ? { screen: 'CartScreen', address: selectDeliveryAddress(getState()), saved }
        : undefined;
    }
    return isIncomplete() ? { screen: 'SaveAddressScreen', address: held } : undefined;
  },
);
