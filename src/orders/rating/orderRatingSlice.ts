import { type PayloadAction, createSlice } from '@reduxjs/toolkit';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { LOG } from '@/state/log/logger';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import type {
  OrderRatingProductKey,
  OrderRatingState,
  OrderRatingTree,
} from './orderRatingRecords';

const initialState: OrderRatingState = { feedback: {} };

const subIssueOf = (state: OrderRatingState, key: OrderRatingProductKey) =>
  state.feedback[key.parentIssueType]?.subIssues[key.subIssueType];

export const orderRatingSlice = createSlice({
  name: 'orderRating',
  initialState,
  reducers: {
    setOrderRating: (state, { payload }: PayloadAction<number | undefined>) => {
      state.rating = payload;
    },
    setOrder: (state, { payload }: PayloadAction<HistoricalOrder>) => {
      state.order = payload;
    },
    setIssuesTree: (state, { payload }: PayloadAction<OrderRatingTree>) => {
      state.tree = payload;
    },
    toggleIssue: ({ feedback }, { payload: parentIssueType }: PayloadAction<string>) => {
      if (feedback[parentIssueType]) delete feedback[parentIssueType];
      else feedback[parentIssueType] = { subIssues: {} };
    },
    toggleSubIssue: (
      state,
      action: PayloadAction<{
        parentIssueType: string;
        subIssueType: string;
        subIssueLabel: string;
      }>,
    ) => {
      const { parentIssueType, subIssueType: type, subIssueLabel: label } = action.payload;
      const subIssues = state.feedback[parentIssueType]?.subIssues;
      if (!state.tree || !subIssues) return;
      if (subIssues[type]) delete subIssues[type];
      else subIssues[type] = { type, label };
    },
    toggleProductSubIssue: (state, { payload }: PayloadAction<OrderRatingProductKey>) => {
      const { sku } = payload;
      const subIssue = subIssueOf(state, payload);
      if (!subIssue) return;
      subIssue.products ??= {};
      if (subIssue.products[sku]) delete subIssue.products[sku];
      else subIssue.products[sku] = { sku, affectedOrderQuantity: 1 };
    },
    updateProductQuantity: (
      state,
      { payload }: PayloadAction<OrderRatingProductKey & { change: 1 | -1 }>,
    ) => {
      const products = subIssueOf(state, payload)?.products;
      if (!products) {
        LOG.warn('orderRatingReducer updateProductQuantity missing product map');
        return;
      }
      const product = products[payload.sku];
      if (!product) return;
      product.affectedOrderQuantity += payload.change;
      if (product.affectedOrderQuantity === 0) delete products[payload.sku];
    },
    setOther: (
      state,
      { payload }: PayloadAction<{ parentIssueType: string; otherReason: string }>,
    ) => {
      const section = state.feedback[payload.parentIssueType];
      if (section) section.otherReason = payload.otherReason;
    },
    clearOrderRatingState: () => initialState,
  },
  extraReducers: (builder) => {
    // The next customer on this phone must not be asked to rate this order.
    builder.addCase(setIsLoggedIn, (state, { payload }) => (payload ? state : initialState));
  },
});

export const {
  setOrderRating,
  setOrder,
  setIssuesTree,
  toggleIssue,
  toggleSubIssue,
  toggleProductSubIssue,
  updateProductQuantity,
  setOther,
  clearOrderRatingState,
} = orderRatingSlice.actions;
