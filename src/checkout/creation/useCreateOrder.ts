import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useAddOrderMutation, useAppConfigQuery } from '@/api/operations.generated';
import { getState, useAppDispatch } from '@/state/access';
import { AddOrderErrors, CreateOrderNavigationActions } from '@/state/enums/enumerations';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { LOG } from '@/state/log/logger';
import { selectIsMobileVerificationRequired } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';
import { selectIsUserPhoneVerified } from '@/state/user/userSelectors';
import { checkUnsettledPayment } from '../payments/unsettledPayment';
import { setCheckoutState } from '../state/checkoutActions';
import type { HubRecord } from '../state/checkoutRecords';
import { getAddOrderVariables } from './addOrderVariables';
import type { OrderCartItem } from './mapCreateOrderObjects';
import { toCheckoutConfiguration, useHubData } from './useHubData';

/** The outcome of the last attempt; every attempt that ends gives a new object. */
export interface CreateOrderNavigationState {
  action?: CreateOrderNavigationActions;
  /** No screen opens for "WebCheckout"; "OrderScreen" shows an earlier order in place of a new one. */
  screen?: 'NativeCheckout' | 'WebCheckout' | 'OrderScreen';
  orderId?: string;
  /** No order was created, because the payment of this earlier one is still pending. */
  pendingOrderId?: string;
  checkoutUrl?: string;
  hasError: boolean;
  errorMessage: string;
}

interface CreateOrderOptions {
  /** The customer knows that an earlier payment is pending, and wants another order. */
  ignoresPendingPayment?: boolean;
}

const initialNavigationState: CreateOrderNavigationState = {
  action: CreateOrderNavigationActions.EMPTY,
  screen: 'WebCheckout',
  orderId: '',
  checkoutUrl: '',
  hasError: false,
  errorMessage: '',
};

const useAppConfig = () => useAppConfigQuery().data?.app;

const needsPhoneVerification = async () =>
  !selectIsUserPhoneVerified(getState()) &&
  selectIsMobileVerificationRequired(getState()) &&
  !(await AppStorage.getPassVerificationModal());

/** Turns the cart into an order on the server, and begins its checkout. */
export function useCreateOrder() {
  const dispatch = useAppDispatch();
  const params = useRoute().params as { forceToPassVerificationModal?: boolean } | undefined;
  const isNativeCheckout = useFeatureFlag('NATIVE_CHECKOUT_2_11');
  const { getHubData, hubDataLoading } = useHubData();
  const app = useAppConfig();
  const [addOrder, mutation] = useAddOrderMutation();
  const [isCreating, setIsCreating] = useState(false);
  const [checkoutUrl, setCheckoutUrl] = useState('');
  const [navigationState, setNavigationState] = useState(initialNavigationState);

  async function sendOrder(hub: HubRecord, cartItems: readonly OrderCartItem[]) {
    const url = hub.countryConfiguration?.checkoutUrl ?? '';
    setCheckoutUrl(url);
    const outcome: CreateOrderNavigationState = {
      ...initialNavigationState,
      screen: isNativeCheckout ? 'NativeCheckout' : 'WebCheckout',
      checkoutUrl: url,
    };
    const sources = { hub, cartItems, app, isNativeCheckout };
    const variables = await getAddOrderVariables(getState(), sources);
    const fail = (error: Error): never => {
      const errorMessage = error.message || 'Something went wrong';
      setNavigationState({ ...outcome, hasError: true, errorMessage });
      throw error;
    };
    const { data } = await addOrder({ variables }).catch(fail);
    const { order: details, status, message } = data?.addOrder ?? {};
    if (!details?.id) return fail(new Error(message || 'The response has no order'));
    LOG.info('useCreateOrder: Order created');

    if (isNativeCheckout) {
      const configuration = toCheckoutConfiguration(hub);
      dispatch(setCheckoutState({ order: { details, status, message }, configuration }));
    }
    const action = CreateOrderNavigationActions.NAVIGATE;
    setNavigationState({ ...outcome, action, orderId: details.id });
  }

  /** Whether a new order could charge the customer again for one that they believe has failed. */
  async function stopsAtUnsettledPayment({ ignoresPendingPayment }: CreateOrderOptions) {
    try {
      const earlier = await dispatch(checkUnsettledPayment());
      if (!earlier || (earlier.isPending && ignoresPendingPayment)) return false;
      const { orderId, isPending } = earlier;
      const action = CreateOrderNavigationActions.NAVIGATE;
      setNavigationState(
        isPending
          ? { ...initialNavigationState, pendingOrderId: orderId }
          : { ...initialNavigationState, action, screen: 'OrderScreen', orderId },
      );
    } catch (error) {
      setNavigationState({ hasError: true, errorMessage: String(error) });
    }
    return true;
  }

  async function attempt(
    cartItems: readonly OrderCartItem[],
    skipsVerification: boolean,
    options: CreateOrderOptions,
  ) {
    const isExempt = skipsVerification || params?.forceToPassVerificationModal;
    if (!isExempt && (await needsPhoneVerification())) {
      LOG.info('seCreateOrder: Creating order skipped due to missing mobile verification');
      return true;
    }
    if (await stopsAtUnsettledPayment(options)) return false;
    // A failed lookup says nothing about the address, so it is not reported as `NO_HUB_FOUND`.
    const { hub, errorMessage } = await getHubData().then(
      (data) => ({ hub: data?.hubByCoordinates, errorMessage: AddOrderErrors.NO_HUB_FOUND }),
      (error: Error) => ({ hub: undefined, errorMessage: error.message }),
    );
    if (!hub) {
      setNavigationState({ hasError: true, errorMessage });
      return false;
    }
    await sendOrder(hub, cartItems).catch((error: unknown) => {
      const message = `useCreateOrder: createOrder failed with message ${String(error)}`;
      LOG.error(message);
      throw new Error(message);
    });
    return false;
  }

  /** Resolves to true when no order was created because the phone number must be verified first. */
  function createOrder(
    cartItems: readonly OrderCartItem[],
    skipsVerification = false,
    options: CreateOrderOptions = {},
  ) {
    LOG.info('useCreateOrder: Creating Order');
    setIsCreating(true);
    return attempt(cartItems, skipsVerification, options).finally(() => setIsCreating(false));
  }

  return {
    createOrder,
    createOrderLoading: isCreating || mutation.loading || hubDataLoading,
    orderData: mutation.data,
    orderError: mutation.error,
    checkoutUrl,
    navigationState,
  };
}
