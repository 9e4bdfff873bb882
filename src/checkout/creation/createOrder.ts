import { fetchHubDataByCoordinatesFromHubConfig } from '@/api/services/hub';
import { mutateAddOrder } from '@/api/services/order';
import { selectCart } from '@/cart/cartSelectors';
import type { ValueOf } from '@/lib/namesAsValues';
import { asyncThunksOf, isDropped } from '@/state/access';
import { selectIsSchedulingOffered } from '@/state/hub/deliveryModes';
import {
  selectCurrentAssortment,
  selectDeliveryAddress,
  selectDeliveryAddressLatLng,
  selectHubId,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { redactedMessage } from '@/state/log/redact';
import type { RootState } from '@/state/rootState';
import { selectIsMobileVerificationRequired } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';
import { selectIsUserPhoneVerified, selectUser, selectUserId } from '@/state/user/userSelectors';
import { findPurchase } from '../choices/findPurchase';
import { setMissingChoices } from '../choices/setMissingChoices';
import { findEarlierOrder } from '../payments/unsettledPayment';
import type { CheckoutState, HubRecord } from '../state/checkoutRecords';
import { type OrderSources, getAddOrderVariables } from './addOrderVariables';
import { toCheckoutConfiguration } from './useHubData';

/** Looked for inside the message of a failed order creation. */
export const AddOrderErrors = {
  NO_PRODUCT_AVAILABLE: 'ORDER_WITHOUT_PRODUCTS',
  NO_HUB_FOUND: "Can't find hub by coordinates",
} as const;
export type AddOrderErrors = ValueOf<typeof AddOrderErrors>;

export interface NewOrder extends Omit<OrderSources, 'hub'> {
  /** Looked up when it is not known yet. */
  hub?: HubRecord | null;
  skipsVerification?: boolean;
  /** The customer knows that an earlier payment is pending, and wants another order. */
  ignoresPendingPayment?: boolean;
}

/** What a request for an order leads to. */
export type CreateOrderNavigationState =
  | { screen: 'NativeCheckout'; checkout: Partial<CheckoutState> }
  /** No screen opens for it. */
  | { screen: 'WebCheckout'; checkoutUrl: string }
  /** An earlier order, whose payment had no result yet, turns out to be paid. */
  | { screen: 'OrderScreen'; orderId: string }
  /** No order was created, because the payment of this earlier one is still pending. */
  | { screen: 'PendingPayment'; orderId: string }
  | { screen: 'PhoneVerification' }
  /** The order will go to this one of the `saved` addresses, which the customer has not seen yet. */
  | { screen: 'CartScreen'; address: DeliveryAddress; saved?: DeliveryAddress[] }
  /** Nobody knows the apartment. */
  | { screen: 'SaveAddressScreen'; address: DeliveryAddress };

const needsPhoneVerification = async (state: RootState) =>
  !selectIsUserPhoneVerified(state) &&
  selectIsMobileVerificationRequired(state) &&
  !(await AppStorage.getPassVerificationModal());

async function fetchHub(state: RootState): Promise<HubRecord> {
  const { lat, lng } = selectDeliveryAddressLatLng(state);
  const { data } = await fetchHubDataByCoordinatesFromHubConfig(lat, lng);
  if (!data?.hubByCoordinates) throw new Error(AddOrderErrors.NO_HUB_FOUND);
  return data.hubByCoordinates;
}

async function sendOrder(
  state: RootState,
  sources: OrderSources,
  requireOwner: () => unknown,
): Promise<CreateOrderNavigationState> {
  const { hub, isNativeCheckout } = sources;
  const variables = await getAddOrderVariables(state, sources);
  // Throws if the customer or the address has changed: the order would be made for the new one.
  requireOwner();
  const { data } = await mutateAddOrder(variables);
  const { order: details, status, message } = data?.addOrder ?? {};
  if (!details?.id) throw new Error(message || 'The response has no order');
  LOG.info('useCreateOrder: Order created');
  if (!isNativeCheckout) {
    return { screen: 'WebCheckout', checkoutUrl: hub.countryConfiguration?.checkoutUrl ?? '' };
  }
  const purchase = await findPurchase(state);
  const { order, gone, notice } = await setMissingChoices(
    purchase.choices,
    details,
    selectIsSchedulingOffered(state),
  );
  // They say what the server has left out of the order. The responses to `setMissingChoices` may not.
  const { lastStatus, lastMessage, messages } = details;
  const checkout = {
    order: { details: { ...order, lastStatus, lastMessage, messages }, status, message },
    configuration: toCheckoutConfiguration(hub),
    orderedCart: { cart: selectCart(state), isPlus: selectIsTovuPlusModeSelected(state) },
    purchase: { ...purchase, choices: { ...purchase.choices, ...gone } },
    errorNotification: notice,
  };
  return { screen: 'NativeCheckout', checkout };
}

/** An order is for the customer, the address and the hub for which it was created. */
const createDeliveryThunk = asyncThunksOf((state) => {
  const { lat, lng } = selectDeliveryAddressLatLng(state);
  const hub = [selectCurrentAssortment(state), selectHubId(state)];
  return [selectUserId(state), ...hub, lat, lng].join();
});

/** Turns the cart into an order on the server, unless something has to happen first. */
export const createOrder = createDeliveryThunk(
  'checkout/createOrder',
  async (request: NewOrder, { getState }): Promise<CreateOrderNavigationState> => {
    LOG.info('useCreateOrder: Creating Order');
    const state = getState();
    if (!request.skipsVerification && (await needsPhoneVerification(state))) {
      LOG.info('seCreateOrder: Creating order skipped due to missing mobile verification');
      return { screen: 'PhoneVerification' };
    }
    // A new order could charge the customer again for one that they believe has failed.
    const earlier = await findEarlierOrder();
    if (earlier && earlier.progress !== 'pending') {
      return { screen: 'OrderScreen', orderId: earlier.orderId };
    }
    if (earlier && !request.ignoresPendingPayment) {
      return { screen: 'PendingPayment', orderId: earlier.orderId };
    }
    const hub = request.hub ?? (await fetchHub(state));
    return sendOrder(state, { ...request, hub }, getState).catch((error: unknown) => {
      if (isDropped(error)) throw error;
      const reason = redactedMessage(String(error), [
        selectUser(state),
        selectDeliveryAddress(state),
      ]);
      const message = `useCreateOrder: createOrder failed with message ${reason}`;
      LOG.error(message);
      throw new Error(message);
    });
  },
);
