import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { ProductFeedbackContainer } from './ProductFeedbackContainer';
import { ProductFeedbackScreenContext } from './ProductFeedbackScreenContext';

/** Where the customer marks the products that an issue concerns. */
export function ProductFeedbackScreen() {
  const { parentIssueKey } = useRouteParams<'ProductFeedbackScreen'>();
  const close = useCloseSheet();
  const onBack = () => void runAfterInteractions(close);
  return (
    <ProductFeedbackScreenContext value={{ onBack }}>
      <ProductFeedbackContainer parentIssueKey={parentIssueKey} />
    </ProductFeedbackScreenContext>
  );
}
