import { useIntl } from 'react-intl';
import { EmptyProductsPlaceholder } from '@/ui';

/** In place of the empty history, which would tell a regular that they have not ordered. */
export function OrderHistoryFailure({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <EmptyProductsPlaceholder
      iconName="empty-cart-icon"
      title={formatMessage({ id: 'MZIgc/', defaultMessage: 'Whoops!' })}
      subTitle={formatMessage({ defaultMessage: "We couldn't load your orders" })}
      buttonLabel={formatMessage({ id: 'Zd1Tvo', defaultMessage: 'Try Again' })}
      onPress={onRetry}
    />
  );
}
