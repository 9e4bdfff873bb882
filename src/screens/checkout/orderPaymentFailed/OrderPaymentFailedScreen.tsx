import { StackActions, useNavigation } from '@react-navigation/native';
import { APP_NAME, PLUS_ASSORTMENT_APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { PaymentFailed } from '../PaymentFailed';

/** Opens over an order whose payment fails while the customer watches it. */
export function OrderPaymentFailedScreen() {
  const t = useText();
  const navigation = useNavigation();
  const isPlusSelected = useAppSelector(selectIsTovuPlusModeSelected);
  const { isPlus, isUnpaid } = useRouteParams<'OrderPaymentFailedScreen'>();
  // Unknown for an order from another phone, whose cart has its products.
  const isFromThisPhone = isPlus !== undefined;

  let message: string | undefined;
  if (isFromThisPhone && (isUnpaid || isPlus !== isPlusSelected)) {
    message = t(
      "This order wasn't paid, so we won't deliver it. Its products are in your {appName} cart.",
      { appName: isPlus ? PLUS_ASSORTMENT_APP_NAME : APP_NAME },
    );
  } else if (isUnpaid) {
    message = t("This order wasn't paid, so we won't deliver it.");
  }
  return (
    <PaymentFailed
      from="Order"
      isUnpaid={isUnpaid}
      message={message}
      // In place of this sheet where the cart isn't open below it.
      onTryAgainPress={() => navigation.dispatch(StackActions.popTo('CartScreen'))}
    />
  );
}
