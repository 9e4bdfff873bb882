import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';

export interface OrderRatingIssue {
  /** Sent to the server; the same in every language. */
  type: string;
  label: string;
}

export interface OrderRatingIssueGroup {
  parent: OrderRatingIssue;
  subIssues: OrderRatingIssue[];
  canSelectProducts: boolean;
  /** Whether the group takes a free-text reason. */
  hasOther: boolean;
}

export type OrderRatingTree = OrderRatingIssueGroup[];

export interface OrderRatingProductFeedback {
  sku: string;
  affectedOrderQuantity: number;
}

export interface OrderRatingSubIssueFeedback extends OrderRatingIssue {
  /** By sku. Absent until a product is selected, and kept when the last one is unselected. */
  products?: Record<string, OrderRatingProductFeedback>;
}

export interface OrderRatingFeedbackSection {
  /** The selected sub-issues by type. */
  subIssues: Record<string, OrderRatingSubIssueFeedback>;
  /** Absent until typed; empty once cleared. */
  otherReason?: string;
}

/** The selected groups by their parent issue's type, in the order of selection. */
export type OrderRatingFeedback = Record<string, OrderRatingFeedbackSection>;

export interface OrderRatingProductKey {
  parentIssueType: string;
  subIssueType: string;
  sku: string;
}

export interface OrderRatingState {
  /** Stars, 1 to 5. */
  rating?: number;
  order?: HistoricalOrder;
  tree?: OrderRatingTree;
  feedback: OrderRatingFeedback;
}
