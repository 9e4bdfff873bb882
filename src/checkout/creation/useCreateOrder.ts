import { useRoute } from '@react-navigation/native';
import { useAppConfigQuery } from '@/api/operations.generated';
import { useAppDispatch } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { useHubHold } from '@/state/hub/useHubHold';
import { useRequest } from '@/state/useRequest';
import { settlePayment } from '../payments/settlePayment';
import { setCheckoutState } from '../state/checkoutActions';
import { type CreateOrderNavigationState, type NewOrder, createOrder } from './createOrder';
import type { OrderCartItem } from './mapCreateOrderObjects';
import { useHubData } from './useHubData';

const useAppConfig = () => useAppConfigQuery().data?.app;

interface CreateOrderOptions {
  onDone: (outcome: CreateOrderNavigationState) => void;
  onError: (error: unknown) => void;
}

/** Creates an order from the cart, and begins its checkout while the customer is still there. */
export function useCreateOrder({ onDone, onError }: CreateOrderOptions) {
  const dispatch = useAppDispatch();
  const params = useRoute().params as { forceToPassVerificationModal?: boolean } | undefined;
  const isNativeCheckout = useFeatureFlag('NATIVE_CHECKOUT_2_11');
  const { hubData, hubDataLoading } = useHubData();
  const app = useAppConfig();
  const [send, isCreating] = useRequest(
    (order: NewOrder) => dispatch(createOrder(order)).unwrap(),
    {
      onDone: (outcome) => {
        if (outcome.screen === 'NativeCheckout') dispatch(setCheckoutState(outcome.checkout));
        if (outcome.screen === 'OrderScreen') {
          void dispatch(settlePayment(outcome.orderId, 'waiting'));
        }
        onDone(outcome);
      },
      onError,
    },
  );
  useHubHold(isCreating);

  return {
    createOrder: (
      cartItems: readonly OrderCartItem[],
      skipsVerification = false,
      ignoresPendingPayment = false,
    ) =>
      send({
        hub: hubData?.hubByCoordinates,
        app,
        cartItems,
        isNativeCheckout,
        skipsVerification: skipsVerification || params?.forceToPassVerificationModal,
        ignoresPendingPayment,
      }),
    createOrderLoading: isCreating || hubDataLoading,
    /** While it is true, the cart must not change: the order would lack what is added. */
    isCreating,
  };
}
