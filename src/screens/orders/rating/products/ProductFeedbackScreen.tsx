import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { OrderRatingParamList } from '@/navigation/routes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { ProductFeedbackContainer } from './ProductFeedbackContainer';
import { ProductFeedbackScreenContext } from './ProductFeedbackScreenContext';

type Props = NativeStackScreenProps<OrderRatingParamList, 'ProductFeedbackScreen'>;

/** Where the customer marks the products that an issue concerns. */
export function ProductFeedbackScreen({ route }: Props) {
  const close = useCloseSheet();
  const onBack = () => void runAfterInteractions(close);
  return (
    <ProductFeedbackScreenContext value={{ onBack }}>
      <ProductFeedbackContainer parentIssueKey={route.params.parentIssueKey} />
    </ProductFeedbackScreenContext>
  );
}
