import { StackActions, useNavigation } from '@react-navigation/native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useHubDataByCoordinatesFromHubConfigQuery } from '@/api/operations.generated';
import { useText } from '@/i18n/useText';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddressLatLng } from '@/state/hub/hubSelectors';
import { PaymentFailed } from '../PaymentFailed';
import { OrderFailureStaticContent } from './OrderFailureStaticContent';

/**
 * Follows a failed payment at checkout, and leads back to the cart or home. The hub's advice is for
 * whoever has just paid: an earlier order may have failed because its PIX code was never paid.
 */
export function CheckoutPaymentFailedScreen() {
  const t = useText();
  const { message, isEarlierOrder = false } = useRouteParams<'CheckoutPaymentFailedScreen'>();
  const navigation = useNavigation();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const variables = useAppSelector(selectDeliveryAddressLatLng);
  const { data } = useHubDataByCoordinatesFromHubConfigQuery({
    variables,
    fetchPolicy: 'no-cache',
    skip: isEarlierOrder,
  });
  const configuration = data?.hubByCoordinates?.paymentConfiguration;

  const continueShopping = () => {
    AnalyticsService.trackContinueShoppingForPaymentFailedClicked();
    navigateToHomeScreen();
  };

  return (
    <PaymentFailed
      from="Checkout"
      isUnpaid={isEarlierOrder}
      message={message}
      // In place of this sheet where the cart isn't open below it.
      onTryAgainPress={() => navigation.dispatch(StackActions.popTo('CartScreen'))}
      secondaryButtonLabel={t('Continue Shopping')}
      onSecondaryButtonPress={continueShopping}
    >
      <OrderFailureStaticContent
        code={configuration?.Payment_FailureStaticCode ?? ''}
        isFailureMessagEnabled={configuration?.Payment_FailureMessageEnabled ?? false}
      />
    </PaymentFailed>
  );
}
