import { createContext } from 'react';

interface RatingFlow {
  onPressProductSelection: (parentIssueKey: string) => void;
  /** Ends the flow. */
  onClose: (showThanks: boolean) => void;
}

export const OrderRatingStackNavigatorContext = createContext<RatingFlow>({
  onPressProductSelection: () => {},
  onClose: () => {},
});
