import { type PayloadAction, createSlice } from '@reduxjs/toolkit';
import { mergeWith } from 'es-toolkit/object';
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

export const activeOrdersLookup = declareAsyncAction<void>(
  'activeOrders/loadActiveOrders',
  createCustomerThunk,
);

const initialState: ActiveOrdersState = {
  activeOrdersMap: {},
  activeOrdersLoading: false,
  hasListFailed: false,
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
function listOrder(
  stored: ActiveOrderEntry | undefined,
  { orderId, ...summary }: ActiveOrderSummary,
): ActiveOrderEntry {
  const order = { orderId, ...stored?.order, ...summary };
  if (stored && isEqual(stored.order, order)) return stored;
  // A new estimate must not end the wait for a confirmation: the customer could pay a second time.
  const isSameState = stored?.order?.orderStatus === summary.orderStatus;
  return { fetchStatus: 'partial', order, clickToPay: isSameState ? stored.clickToPay : {} };
}

export const activeOrdersSlice = createSlice({
  name: 'activeOrders',
  initialState,
  reducers: {
    /** An order that is not in the list is removed. */
    setActiveOrdersMap: (
      state,
      { payload }: PayloadAction<{ activeOrdersList: ActiveOrderSummary[] }>,
    ) => {
      const stored = state.activeOrdersMap;
      const listed = payload.activeOrdersList.map((order) => [
        order.orderId,
        listOrder(stored[order.orderId], order),
      ]);
      state.activeOrdersMap = keepUnchanged(stored, Object.fromEntries(listed));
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
        // A poll must not replace the orders list with its skeleton.
        state.activeOrdersLoading = !mayHaveOrders(state);
      })
      .addCase(activeOrdersLookup.fulfilled, (state) => {
        state.activeOrdersLoading = false;
        state.hasListFailed = false;
      })
      .addCase(activeOrdersLookup.rejected, (state) => {
        state.activeOrdersLoading = false;
        state.hasListFailed = true;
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
