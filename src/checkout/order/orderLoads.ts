import {
  fetchGetOrder,
  fetchGetSlots,
  fetchHasPreviousOrders,
  mutateValidateOrder,
} from '@/api/services/order';
import { selectHubId } from '@/state/hub/hubSelectors';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';
import type { OrderResponse, Tracked } from '../state/checkoutRecords';
import { createOrderChange, createOrderThunk } from '../state/createOrderThunk';
import { orderIdOf } from './orderResponses';

/** Has the server check the order against stock, voucher and slot, and adjust it. */
export const validateOrder = createOrderChange(
  'checkout/validateOrder',
  async (_: Tracked, { getState }) => {
    const orderId = orderIdOf(getState());
    if (!orderId) return undefined;
    const { data } = await mutateValidateOrder(orderId);
    if (!data?.validateOrder?.order) throw new Error('Order validation failed: ');
    return data.validateOrder;
  },
);

export const refreshCheckoutOrder = createOrderChange(
  'checkout/refreshOrder',
  async (_: Tracked, { getState }): Promise<OrderResponse> => {
    const { data } = await fetchGetOrder(orderIdOf(getState()));
    if (!data?.order) throw new Error('Checkout order could not be refreshed');
    return { order: data.order, status: null, message: null };
  },
);

export const checkIsFirstOrder = createOrderThunk<true, void, { rejectValue: string }>(
  'checkout/checkIsFirstOrder',
  async (_, { rejectWithValue }) => {
    const { data } = await fetchHasPreviousOrders();
    return data?.hasUserOrderHistory ? rejectWithValue('User has previous orders') : true;
  },
);

export const getCheckoutDeliverySlots = createOrderThunk(
  'checkout/getDeliverySlots',
  async (_: Tracked, { getState }) => {
    const showUnavailable = selectFeatureFlags(getState()).checkoutGetSlotsUnavailable?.isEnabled;
    const { data } = await fetchGetSlots(selectHubId(getState()), showUnavailable);
    if (!data?.slots) throw new Error('Could not fetch delivery slots');
    return data.slots;
  },
);
