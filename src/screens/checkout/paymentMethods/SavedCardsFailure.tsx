import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { getAvailablePaymentMethods } from '@/checkout/payments/paymentMethodActions';
import { selectHasSavedCardsLoadFailed } from '@/checkout/state/checkoutSelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { GeneralButton } from '@/ui';
import { vp } from '@/ui/theme';
import { useIsAnyInFlight } from '../checkoutHooks';
import { RequestError } from '../forms/RequestError';

const status = CheckoutStatuses.SAVED_CARDS_LOADING;

export function SavedCardsFailure() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(selectHasSavedCardsLoadFailed);
  const isLoading = useIsAnyInFlight([status]);
  if (!hasFailed) return null;

  return (
    <View style={styles.block}>
      <RequestError text={formatMessage({ defaultMessage: "We couldn't load your saved cards" })} />
      <GeneralButton
        label={formatMessage({ id: 'Zd1Tvo', defaultMessage: 'Try Again' })}
        shouldShowLoading={isLoading}
        onPress={() => void dispatch(getAvailablePaymentMethods({ status }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: vp(8), padding: vp(16) } });
