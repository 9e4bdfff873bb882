import { useText } from '@/i18n/useText';
import { EmptyProductsPlaceholder } from '@/ui';

/** In place of the empty history, which would tell a regular that they have not ordered. */
export function OrderHistoryFailure({ onRetry }: { onRetry: () => void }) {
  const t = useText();
  return (
    <EmptyProductsPlaceholder
      iconName="empty-cart-icon"
      title={t('Whoops!')}
      subTitle={t("We couldn't load your orders")}
      buttonLabel={t('Try Again')}
      onPress={onRetry}
    />
  );
}
