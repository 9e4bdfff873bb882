import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { selectCartLoading, selectCartProducts } from '@/cart/cartSelectors';
import { useText } from '@/i18n/useText';
import { getState, useAppSelector } from '@/state/access';
import { selectCurrentAssortment } from '@/state/hub/hubSelectors';
import { GeneralButton, Icon, SimpleModal } from '@/ui';
import { Colors } from '@/ui/theme';
import { InvalidHubModalContainer } from '../../address/dialogs/InvalidHubModalContainer';
import { MobileVerificationRequestModal } from '../../auth';
import { NewAddressModal } from './NewAddressModal';
import { PendingPaymentModal } from './PendingPaymentModal';
import type { OrderErrorMessage, useCartScreenModals } from './useCartScreenModals';

interface CartScreenModalsProps extends ReturnType<typeof useCartScreenModals> {
  /** The order is requested once each time this turns true. */
  condition: boolean;
}

/** The dialogs of an order request. Also resumes a request that a sign-in interrupted. */
export function CartScreenModals({ condition, ...order }: CartScreenModalsProps) {
  useResumedOrder(condition, () => order.onCreateOrderRequest(selectCartProducts(getState())));

  return (
    <>
      <OrderErrorModal
        message={order.orderCreationErrorMessage}
        onClose={order.onCloseOrderCreationErrorModal}
      />
      <PendingPaymentModal
        open={order.isPendingPaymentModalShown}
        onViewOrder={order.onViewPendingOrder}
        onOrderAnyway={order.onOrderAnyway}
        onClose={order.onPendingPaymentModalClose}
      />
      <NewAddressModal address={order.newAddress} onPress={order.onNewAddressSeen} />
      <InvalidHubModalContainer
        open={order.invalidCoordsModalShow}
        onPress={order.onInvalidHubModalPress}
        onClose={order.onInvalidHubModalClose}
      />
      <MobileVerificationRequestModal
        sourceScreen="Verification Modal Cart"
        redirectAfterAuth="CheckoutScreen"
        open={order.showMobileVerificationModal}
        setOpen={order.setShowMobileVerificationModal}
        setForceToPassVerificationModal={order.setForceToPassVerificationModal}
        onMaybeLaterClick={(items) => order.onCreateOrderRequest(items, true)}
      />
    </>
  );
}

/**
 * Waits like "Continue" until the cart is priced: the sign-in may have brought a voucher back. If the cart
 * has become another during the sign-in, the customer sees it first.
 */
function useResumedOrder(isDue: boolean, request: () => void): void {
  const isPricing = useAppSelector(selectCartLoading);
  const isDone = useRef(false);
  const isFocused = useIsFocused();
  const assortment = useAppSelector(selectCurrentAssortment);
  const assortmentBefore = useRef(assortment);
  useEffect(() => {
    if (isFocused && !isDue) assortmentBefore.current = assortment;
  }, [isFocused, isDue, assortment]);
  const resume = useEffectEvent(() => {
    if (assortment === assortmentBefore.current) request();
  });
  useEffect(() => {
    if (isDue && (isPricing || isDone.current)) return;
    isDone.current = isDue;
    if (isDue) resume();
  }, [isDue, isPricing]);
}

function OrderErrorModal({
  message,
  onClose,
}: {
  message?: OrderErrorMessage;
  onClose: (dismissed?: OrderErrorMessage) => void;
}) {
  const t = useText();
  // Keeps the texts while the dialog fades out.
  const [shown, setShown] = useState({ message, count: 0 });
  if (message && message !== shown.message) setShown({ message, count: shown.count + 1 });
  const close = () => onClose(shown.message);
  return (
    <SimpleModal
      // A dialog that was dismissed does not notice when the next failure follows at once.
      key={shown.count}
      open={Boolean(message)}
      title={shown.message?.title}
      subtitle={shown.message?.subTitle}
      icon={<Icon name="close" size={50} color={Colors.accentSecondary300} />}
      disableCloseButton
      onClose={close}
      rightButton={<GeneralButton label={t('Ok')} onPress={close} />}
    />
  );
}
