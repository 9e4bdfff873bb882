import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { selectCartProducts } from '@/cart/cartSelectors';
import { refreshProductDynamicFields } from '@/catalog/refreshProductDynamicFields';
import { AddOrderErrors } from '@/checkout/creation/createOrder';
import type { OrderCartItem } from '@/checkout/creation/mapCreateOrderObjects';
import { useCreateOrder } from '@/checkout/creation/useCreateOrder';
import { useText } from '@/i18n/useText';
import { usePrevious } from '@/lib/usePrevious';
import { useUnsettledPayment } from '@/navigation/useUnsettledPayment';
import { announce } from '@/platform/device/announce';
import { isInFront } from '@/platform/navigation/closingScreens';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { tellApart } from '@/screens/address/addressLine';
import { mapLocationOf } from '@/screens/address/defaultRegion';
import { restoreUser } from '@/session/initAppState';
import { settleOrderAddress } from '@/session/syncSavedAddress';
import { type AppThunk, getState, useAppDispatch, useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { useHubHold } from '@/state/hub/useHubHold';
import { LOG } from '@/state/log/logger';
import { selectIsHubIdValid, selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { tellSellOut } from '@/state/session/sessionSlice';
import { useLoginStateChanged } from '@/state/session/useLoginStateChanged';
import { selectUser } from '@/state/user/userSelectors';
import { AuthState } from '@/state/user/userStatuses';
import { useRequest } from '@/state/useRequest';

export interface OrderErrorMessage {
  title: string;
  subTitle?: string;
}

export type OrderRequest = (items: readonly OrderCartItem[], skipVerification?: boolean) => void;

const recogniseFor =
  (order: Parameters<OrderRequest>): AppThunk<Promise<Parameters<OrderRequest>>> =>
  async (dispatch) => {
    await dispatch(restoreUser());
    return order;
  };

export function useIsBackFromSignIn(redirectedFrom?: string): boolean {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  return (
    isLoggedIn && (redirectedFrom === 'LoginScreen' || redirectedFrom === 'VerificationCodeScreen')
  );
}

/**
 * The order request, and the state of the dialogs that `CartScreenModals` renders for it.
 * `onNavigate` is called before another screen opens, so that a sheet can close first.
 */
export function useCartScreenModals(onNavigate?: () => void) {
  const t = useText();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [showMobileVerificationModal, setShowMobileVerificationModal] = useState(false);
  const [forceToPassVerificationModal, setForceToPassVerificationModal] = useState(false);
  const [orderCreationErrorMessage, setOrderCreationErrorMessage] = useState<OrderErrorMessage>();
  const [invalidCoordsModalShow, setInvalidCoordsModalShow] = useState(false);
  const [pendingOrderId, setPendingOrderId] = useState<string>();
  const [newAddress, setNewAddress] = useState<DeliveryAddress>();

  // `open` uses `navigationRef`, because `onNavigate` may have closed this screen.
  const leave = (open: () => void) => {
    onNavigate?.();
    open();
  };
  const signIn = (screen: 'LoginScreen' | 'CreateUserScreen') =>
    leave(() =>
      navigationRef.navigate('AuthStack', {
        screen,
        params: { redirectAfterAuth: 'CheckoutScreen' },
      }),
    );
  const showOrder = (orderId: string) =>
    leave(() => navigationRef.navigate('OrderScreen', { orderId, fromScreen: 'Checkout' }));

  const showFailure = (errorMessage: string) => {
    if (errorMessage.includes(AddOrderErrors.NO_HUB_FOUND)) {
      setInvalidCoordsModalShow(true);
      LOG.warn('[Cart Screen] checkout blocked due to no hub found for user coordinates');
    } else if (errorMessage.includes(AddOrderErrors.NO_PRODUCT_AVAILABLE)) {
      dispatch(tellSellOut());
      void dispatch(refreshProductDynamicFields());
      setOrderCreationErrorMessage({
        title: t("None of the items you've selected are currently available"),
      });
      LOG.warn('[Cart Screen] checkout blocked due to no product available');
    } else {
      setOrderCreationErrorMessage({
        title: t('Something went wrong'),
        subTitle: t('The service is unavailable at the moment, please try again.'),
      });
      LOG.error(`[Cart Screen] checkout blocked due to unknown error: ${errorMessage}`);
    }
  };

  const { createOrder, createOrderLoading, isCreating } = useCreateOrder({
    onDone: (outcome) => {
      switch (outcome.screen) {
        case 'NativeCheckout':
          return leave(() => navigationRef.navigate('NativeCheckoutScreen'));
        case 'OrderScreen':
          return showOrder(outcome.orderId);
        case 'PendingPayment':
          return setPendingOrderId(outcome.orderId);
        case 'PhoneVerification':
          return setShowMobileVerificationModal(true);
        case 'CartScreen':
          return setNewAddress(tellApart(outcome.address, outcome.saved));
        case 'SaveAddressScreen':
          return leave(() =>
            navigationRef.navigate('SaveAddressScreen', { googleAddress: outcome.address }),
          );
        default:
          return onNavigate?.();
      }
    },
    onError: (error) => showFailure(String((error as Error).message)),
    prepare: () => {
      announce(t('Processing'));
      return dispatch(settleOrderAddress(() => isInFront(navigation))).unwrap();
    },
  });

  // A session that ends during the request ends that too, perhaps in the same render.
  const wasCreating = usePrevious(isCreating);
  useLoginStateChanged((isLoggedIn) => {
    if (!isLoggedIn && (isCreating || wasCreating)) signIn('LoginScreen');
  });

  const requestOrder: OrderRequest = (items, skipVerification) => {
    const state = getState();
    if (!selectIsHubIdValid(state)) {
      setInvalidCoordsModalShow(true);
    } else if (selectIsLoggedIn(state)) {
      createOrder(items, skipVerification || forceToPassVerificationModal);
    } else if (selectUser(state).authStatus === AuthState.CompleteProfile) {
      LOG.info(
        'Checkout clicked with user profile not complete; redirecting to create profile screen',
      );
      signIn('CreateUserScreen');
    } else {
      LOG.info('Checkout clicked with user not logged in; redirecting to login screen');
      signIn('LoginScreen');
    }
  };

  const [recogniseCustomer, isRecognising] = useRequest(
    (...order: Parameters<OrderRequest>) => dispatch(recogniseFor(order)),
    {
      onDone: (order) => {
        if (selectUser(getState()).authStatus) requestOrder(...order);
        else showFailure('It is not known who is signed in');
      },
    },
  );
  // All three lead on to the order of this cart, which must not become another meanwhile.
  useHubHold(isRecognising || showMobileVerificationModal || pendingOrderId !== undefined);

  const onCreateOrderRequest: OrderRequest = (...order) => {
    setOrderCreationErrorMessage(undefined);
    // The check at the start may have failed: who is signed in must not be asked to sign in.
    if (selectUser(getState()).authStatus) requestOrder(...order);
    else recogniseCustomer(...order);
  };

  // Both check `pendingOrderId`, because the dialog still takes taps while it fades out.
  const onViewPendingOrder = () => {
    setPendingOrderId(undefined);
    if (pendingOrderId) showOrder(pendingOrderId);
  };
  useUnsettledPayment({
    orderId: pendingOrderId,
    onResult: () => {
      setPendingOrderId(undefined);
      onNavigate?.();
    },
  });
  const onOrderAnyway = () => {
    setPendingOrderId(undefined);
    // The request that opened the dialog has passed the phone verification.
    if (pendingOrderId) createOrder(selectCartProducts(getState()), true, true);
  };

  const onInvalidHubModalPress = () => {
    const address = selectDeliveryAddress(getState());
    if (!address.lat) LOG.error('User Delivery Coordinates Not Found');
    setInvalidCoordsModalShow(false);
    leave(() =>
      navigationRef.navigate('MapScreen', {
        backButton: true,
        location: mapLocationOf(address),
        address,
      }),
    );
  };

  return {
    onCreateOrderRequest,
    createOrderLoading: createOrderLoading || isRecognising,
    isCreating: isCreating || isRecognising,
    orderCreationErrorMessage,
    // The dialog reports this once it has faded out, when the next failure may be there already.
    onCloseOrderCreationErrorModal: (dismissed?: OrderErrorMessage) =>
      setOrderCreationErrorMessage((current) => (current === dismissed ? undefined : current)),
    isPendingPaymentModalShown: pendingOrderId !== undefined,
    onPendingPaymentModalClose: () => setPendingOrderId(undefined),
    onViewPendingOrder,
    onOrderAnyway,
    newAddress,
    onNewAddressSeen: () => {
      setNewAddress(undefined);
      onNavigate?.();
    },
    invalidCoordsModalShow,
    onInvalidHubModalPress,
    onInvalidHubModalClose: () => setInvalidCoordsModalShow(false),
    showMobileVerificationModal,
    setShowMobileVerificationModal,
    setForceToPassVerificationModal,
  };
}
