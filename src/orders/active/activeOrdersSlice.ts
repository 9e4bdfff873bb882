import { type PayloadAction, createSlice } from '@reduxjs/toolkit';
import { mergeWith } from 'es-toolkit/object/mergeWith';
import { checkOrderStatus } from '@/api/parsers/orders/orderState';
import { currentIntl } from '@/i18n/currentIntl';
import { isEqual, keepUnchanged } from '@/lib/keepUnchanged';
import { declareAsyncAction } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import type {
  ActiveOrderEntry,
  ActiveOrderSummary,
  ActiveOrdersState,
  ClickToPayFlowStatus,
} from './activeOrderRecords';
import { mayHaveOrders } from './activeOrdersSelectors';
import { fetchActiveOrderDetails } from './fetchActiveOrderDetails';
import { fetchActiveOrderStatus } from './fetchActiveOrderStatus';
import { formatArrival } from './formatArrival';

export const activeOrdersLookup = declareAsyncAction<void>(
  'activeOrders/loadActiveOrders',
  createCustomerThunk,
);

const initialState: ActiveOrdersState = {
  activeOrdersMap: {},
  activeOrdersLoading: false,
  settings: { pollInterval: 20_000 },
};

/** Merged by position, a shorter product list would keep the lines that were removed. */
const replaceLists = (_stored: unknown, written: unknown) =>
  Array.isArray(written) ? written : undefined;

/** A deep merge: a field written without a value keeps the stored one. */
function writeEntry(state: ActiveOrdersState, orderId: string, entry: ActiveOrderEntry): void {
  const stored = state.activeOrdersMap[orderId];
  if (stored) mergeWith(stored, entry, replaceLists);
  else state.activeOrdersMap[orderId] = entry;
}

/** An order that has not changed keeps its entry; another keeps its last details until newer come. */
function withNews(
  stored: ActiveOrderEntry | undefined,
  { orderId, ...news }: Partial<ActiveOrderSummary> & Pick<ActiveOrderSummary, 'orderId'>,
): ActiveOrderEntry {
  const order = { orderId, ...stored?.order, ...news };
  if (stored && isEqual(stored.order, order)) return stored;
  // A new estimate must not end the wait for a confirmation: the customer could pay a second time.
  const isSameState = stored?.order?.orderStatus === order.orderStatus;
  const clickToPay = isSameState ? stored?.clickToPay : {};
  return { ...stored, fetchStatus: 'partial', order, clickToPay };
}

export const activeOrdersSlice = createSlice({
  name: 'activeOrders',
  initialState,
  reducers: {
    /** An order that is not in the list keeps its entry, which says so. */
    setActiveOrdersMap: (
      state,
      { payload }: PayloadAction<{ activeOrdersList: ActiveOrderSummary[] }>,
    ) => {
      const stored = state.activeOrdersMap;
      const listed = payload.activeOrdersList.map((order) => {
        const entry = withNews(stored[order.orderId], order);
        const isAsBefore = entry.absences === 0 && !entry.hasStatusFailed;
        const current = isAsBefore ? entry : { ...entry, absences: 0, hasStatusFailed: false };
        return [order.orderId, current] as const;
      });
      const isListed = new Set(listed.map(([orderId]) => orderId));
      const absent = Object.entries(stored)
        .filter(([orderId]) => !isListed.has(orderId))
        .map(([orderId, entry]) => {
          const absences = Math.min((entry.absences ?? 0) + 1, 2);
          return [orderId, { ...entry, absences }] as const;
        });
      state.activeOrdersMap = keepUnchanged(stored, Object.fromEntries([...listed, ...absent]));
    },
    setClickToPayFlowStatus: (
      state,
      action: PayloadAction<{ orderId: string; payload?: ClickToPayFlowStatus }>,
    ) => {
      const { orderId, payload: payFlowStatus } = action.payload;
      const entry = state.activeOrdersMap[orderId];
      if (entry) entry.clickToPay = { ...entry.clickToPay, payFlowStatus };
    },
  },
  extraReducers: (builder) => {
    builder
      // The next customer on this phone must not see these orders.
      .addCase(setIsLoggedIn, (state, { payload }) => (payload ? state : initialState))
      .addCase(activeOrdersLookup.pending, (state) => {
        // Later requests must not replace the orders list with its skeleton, even when it is empty.
        state.activeOrdersLoading = state.hasListFailed === undefined && !mayHaveOrders(state);
      })
      .addCase(activeOrdersLookup.fulfilled, (state) => {
        state.activeOrdersLoading = false;
        state.hasListFailed = false;
      })
      .addCase(activeOrdersLookup.rejected, (state) => {
        state.activeOrdersLoading = false;
        state.hasListFailed = true;
      })
      .addCase(fetchActiveOrderStatus.fulfilled, (state, { meta, payload }) => {
        const { orderId } = meta.arg;
        const stored = state.activeOrdersMap[orderId];
        const orderStatus = checkOrderStatus(payload) ?? stored?.order?.orderStatus;
        const estimatedArrivalTime = formatArrival(currentIntl, payload.estimatedArrivalTime);
        state.activeOrdersMap[orderId] = {
          ...withNews(stored, { orderId, orderStatus, estimatedArrivalTime }),
          statuses: keepUnchanged(stored?.statuses ?? payload, payload),
          hasStatusFailed: false,
        };
      })
      .addCase(fetchActiveOrderStatus.rejected, (state, { meta, error }) => {
        LOG.warn('Error while fetching order status data', error);
        const { orderId } = meta.arg;
        const stored = state.activeOrdersMap[orderId];
        state.activeOrdersMap[orderId] = {
          fetchStatus: 'partial',
          ...stored,
          hasStatusFailed: true,
        };
      })
      .addCase(fetchActiveOrderDetails.pending, (state, { meta }) => {
        writeEntry(state, meta.arg.orderId, { fetchStatus: 'fetching more' });
      })
      .addCase(fetchActiveOrderDetails.fulfilled, (state, { payload: order }) => {
        if (order?.orderIdLong)
          writeEntry(state, order.orderIdLong, { fetchStatus: 'full', order });
      })
      .addCase(fetchActiveOrderDetails.rejected, (state, { meta, payload, error }) => {
        LOG.warn(
          `Error while fetchActiveOrderDetails. payload: ${JSON.stringify(payload)}, error: ${JSON.stringify(error.message)}`,
        );
        writeEntry(state, meta.arg.orderId, { fetchStatus: 'fetching more failed' });
      });
  },
});

export const { setActiveOrdersMap, setClickToPayFlowStatus } = activeOrdersSlice.actions;
