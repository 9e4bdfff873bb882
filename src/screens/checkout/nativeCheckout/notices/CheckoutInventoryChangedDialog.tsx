import { useEffect, useState } from 'react';
import { removeCheckoutValidationErrors } from '@/checkout/state/checkoutActions';
import { CheckoutValidationErrors } from '@/checkout/state/checkoutRecords';
import { selectCheckoutLastOrderMessage } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { HubChangeModal } from '@/screens/address/dialogs/HubChangeModal';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { tellSellOut } from '@/state/session/sessionSlice';
import { Icon } from '@/ui';
import { vp } from '@/ui/theme';
import { useHasValidationError } from '../../checkoutHooks';

const OPEN_DELAY_MS = 1750;

/**
 * The server names the changed items after a colon, separated by commas. A comma between digits
 * belongs to a name, as in "7,5 m".
 */
const changedItemsIn = (message?: string | null) =>
  message?.split(':')[1]?.replace(/(\d,\d)|,/g, (_comma, decimal?: string) => decimal ?? '\n') ??
  '';

export function CheckoutInventoryChangedDialog() {
  const t = useText();
  const leaveCheckout = useCloseSheet();
  const dispatch = useAppDispatch();
  const isUpdated = useHasValidationError(CheckoutValidationErrors.INVENTORY_UPDATED);
  const isSoldOut = useHasValidationError(CheckoutValidationErrors.INVENTORY_NOT_AVAILABLE);
  const lastMessage = useAppSelector(selectCheckoutLastOrderMessage);
  const [open, setOpen] = useState(false);

  useEffect(() => {
    if (!isUpdated && !isSoldOut) return;
    const timer = setTimeout(() => setOpen(true), OPEN_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isUpdated, isSoldOut]);

  const acknowledge = () => {
    setOpen(false);
    dispatch(tellSellOut());
    if (isSoldOut) leaveCheckout();
    else if (isUpdated) {
      dispatch(removeCheckoutValidationErrors([CheckoutValidationErrors.INVENTORY_UPDATED]));
    }
  };

  return (
    <HubChangeModal
      open={open}
      onPress={acknowledge}
      title={t('Cart Updated!')}
      subtitle={
        isSoldOut
          ? t("None of the items you've selected are currently available")
          : t(
              'Some items have been removed or had their quantities updated due to stock availability',
            )
      }
      body={isSoldOut ? undefined : changedItemsIn(lastMessage)}
      icon={<Icon name="cart-fail" size={vp(80)} />}
      buttonLabel={t('Ok')}
    />
  );
}
