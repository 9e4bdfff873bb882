import { getAvailablePaymentMethods } from '@/checkout/payments/paymentMethodActions';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutSavedCards,
  selectHasSavedCardsLoadFailed,
} from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { LoadedContent, Spinner } from '@/ui';
import { Colors, Styles } from '@/ui/theme';
import { useIsAnyInFlight } from '../checkoutHooks';

const status = CheckoutStatuses.SAVED_CARDS_LOADING;

/** Stands where the cards will be. Those that are listed stay while they are loaded again. */
export function SavedCardsStatus() {
  const t = useText();
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(selectHasSavedCardsLoadFailed);
  const isLoading = useIsAnyInFlight([status]);
  const hasCards = useAppSelector(selectCheckoutSavedCards).length > 0;
  return (
    <LoadedContent
      isLoading={isLoading}
      isEmpty={!hasCards && (isLoading || hasFailed)}
      loader={<Spinner color={Colors.accentPrimary500} style={Styles.marginVertical8} />}
      error={hasFailed}
      failureText={t("We couldn't load your saved cards")}
      onRetry={() => void dispatch(getAvailablePaymentMethods({ status }))}
    />
  );
}
