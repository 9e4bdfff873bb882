import { useNavigation } from '@react-navigation/native';
import { PaymentFailedSheet } from '../paymentFailed/PaymentFailedSheet';

/** Opens over an order whose payment fails while the customer watches it. */
export function OrderPaymentFailedScreen() {
  const navigation = useNavigation();
  return (
    <PaymentFailedSheet from="Order" onTryAgainPress={() => navigation.navigate('CartScreen')} />
  );
}
