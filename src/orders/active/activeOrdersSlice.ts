import { type PayloadAction, createSlice } from '@reduxjs/toolkit';
import { mergeWith } from 'es-toolkit/object';
import type { ClickToPayFlowStatus } from '@/state/enums/enumerations';
import { LOG } from '@/state/log/logger';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import type { ActiveOrderEntry, ActiveOrderSummary, ActiveOrdersState } from './activeOrderRecords';
import { fetchActiveOrderDetails } from './fetchActiveOrderDetails';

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

export const activeOrdersSlice = createSlice({
  name: 'activeOrders',
  initialState,
  reducers: {
    /** Replaces the whole map, so every order loses its details and its Click to Pay status. */
    setActiveOrdersMap: (
      state,
      { payload }: PayloadAction<{ activeOrdersList: ActiveOrderSummary[] }>,
    ) => {
      state.activeOrdersMap = Object.fromEntries(
        payload.activeOrdersList.map((order) => [
          order.orderId,
          { fetchStatus: 'partial', order, clickToPay: {} },
        ]),
      );
    },
    setActiveOrdersLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.activeOrdersLoading = payload;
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

export const { setActiveOrdersMap, setActiveOrdersLoading, setClickToPayFlowStatus } =
  activeOrdersSlice.actions;
