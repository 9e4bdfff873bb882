import type { SupportInput } from '@/api/operations.generated';
import { mutateSubmitSupport } from '@/api/services/order';
import { LOG } from '@/state/log/logger';
import { MutationResultStatus } from '@/state/schemaEnums.generated';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import type {
  OrderRatingFeedback,
  OrderRatingFeedbackSection,
  OrderRatingTree,
} from './orderRatingRecords';
import { selectAllFeedback, selectOrder, selectOrderRatingTree } from './orderRatingSelectors';

/** Sends the held feedback; resolves to whether the server has accepted it. */
export const submitSupport = createCustomerThunk(
  'orderRating/submitSupport',
  async (_: void, { getState }): Promise<boolean> => {
    const state = getState();
    const order = selectOrder(state);
    const tree = selectOrderRatingTree(state);
    if (!order || !tree) {
      LOG.warn(`submitSUpportAsyncThunk submitSupport missing ${order ? 'tree' : 'order'}`);
      return false;
    }
    const input = toSupportInput(order.orderId, selectAllFeedback(state), tree);
    const { data } = await mutateSubmitSupport(input);
    return data?.submitSupport?.status === MutationResultStatus.Success;
  },
);

function toSupportInput(
  orderId: string,
  feedback: OrderRatingFeedback,
  tree: OrderRatingTree,
): SupportInput {
  const groups = Object.entries(feedback).map(([type, section]) => {
    const isComment = tree.some(({ parent, hasOther }) => hasOther && parent.type === type);
    return [type, isComment ? toComment(section) : toIssues(section)];
  });
  return { ...Object.fromEntries(groups), orderId };
}

const toComment = ({ otherReason }: OrderRatingFeedbackSection) => ({
  isOtherIssue: true,
  reason: otherReason,
});

const toIssues = ({ subIssues }: OrderRatingFeedbackSection) => ({
  selected: true,
  issues: Object.values(subIssues).map(({ type, products }) => ({
    type,
    products: products && Object.values(products),
  })),
});
