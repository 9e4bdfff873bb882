import type { RootState } from '@/state/rootState';
import type { OrderRatingProductKey } from './orderRatingRecords';

export const selectRating = (state: RootState) => state.orderRating.rating;
export const selectOrder = (state: RootState) => state.orderRating.order;
export const selectAllFeedback = (state: RootState) => state.orderRating.feedback;
export const selectOrderRatingTree = (state: RootState) => state.orderRating.tree;

export const selectFeedbackSection = (state: RootState, parentIssueType: string) =>
  selectAllFeedback(state)[parentIssueType];

/** Whether the group is selected, but no product under any of its sub-issues. */
export function selectIsProductChoiceEmpty(state: RootState, parentIssueType: string): boolean {
  const section = selectFeedbackSection(state, parentIssueType);
  if (!section) return false;
  return Object.values(section.subIssues).every(
    ({ products = {} }) => !Object.keys(products).length,
  );
}

const selectProductFeedback = (state: RootState, key: OrderRatingProductKey) =>
  selectFeedbackSection(state, key.parentIssueType)?.subIssues[key.subIssueType]?.products?.[
    key.sku
  ];

export const selectIsProductChecked = (state: RootState, key: OrderRatingProductKey) =>
  Boolean(selectProductFeedback(state, key));

export const selectProductAffectedQuantity = (state: RootState, key: OrderRatingProductKey) =>
  selectProductFeedback(state, key)?.affectedOrderQuantity ?? 0;

export const selectIsProductFeedbackMaxed = (
  state: RootState,
  key: OrderRatingProductKey & { deliveredQuantity: number },
) => selectProductFeedback(state, key)?.affectedOrderQuantity === key.deliveredQuantity;
