import { useNavigation } from '@react-navigation/native';
import { PaymentFailed } from '../paymentFailed/PaymentFailed';

/** Opens over an order whose payment fails while the customer watches it. */
export function OrderPaymentFailedScreen() {
  const navigation = useNavigation();
  return <PaymentFailed from="Order" onTryAgainPress={() => navigation.navigate('CartScreen')} />;
}
