import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { toCheckoutConfiguration, useHubData } from '@/checkout/creation/useHubData';
import {
  checkApplePayReadyToPay,
  checkGPayReadyToPay,
} from '@/checkout/payments/paymentMethodActions';
import { isApplePayAvailable, isGPayAvailable } from '@/checkout/payments/wallets';
import { setCheckoutConfiguration } from '@/checkout/state/checkoutActions';
import { useText } from '@/i18n/useText';
import { useAppDispatch } from '@/state/access';
import { Icon, QuickLink } from '@/ui';
import { menuStyles } from '../menuStyles';

export function PaymentSectionContainer() {
  const t = useText();
  const { navigate } = useNavigation();
  useFetchPaymentMethods();
  return (
    <>
      <Text role="heading" style={menuStyles.heading}>
        {t('Payments Methods')}
      </Text>
      <QuickLink
        testID="payment-section-quick-link"
        icon={<Icon name="payment-method" />}
        text={t('Edit payment methods')}
        onPress={() => navigate('PaymentMethodsScreen', { fromScreen: 'UserScreen' })}
      />
    </>
  );
}

/** Loads what the payment-methods screen otherwise gets from a checkout. */
function useFetchPaymentMethods(): void {
  const dispatch = useAppDispatch();
  const hub = useHubData().hubData?.hubByCoordinates;
  useEffect(() => {
    if (!hub) return;
    dispatch(setCheckoutConfiguration(toCheckoutConfiguration(hub)));
    if (isGPayAvailable(hub.paymentConfiguration)) void dispatch(checkGPayReadyToPay());
    if (isApplePayAvailable(hub.paymentConfiguration)) void dispatch(checkApplePayReadyToPay());
  }, [hub, dispatch]);
}
