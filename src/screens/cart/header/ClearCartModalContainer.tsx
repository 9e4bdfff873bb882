/*
 * Asks for confirmation before the cart is cleared. Whether the dialog is open is the parent's
 * state: this component only asks for false through setClearCartOpen, and does the clearing
 * through onClearCart.
 */
import { useIntl } from 'react-intl';
import { AnimatedTrashIcon, ConfirmationModal } from '@/ui';

interface ClearCartModalContainerProps {
  clearCartOpen: boolean;
  setClearCartOpen: (isOpen: boolean) => void;
  onClearCart: () => void;
}

export function ClearCartModalContainer({
  clearCartOpen,
  setClearCartOpen,
  onClearCart,
}: ClearCartModalContainerProps) {
  const { formatMessage } = useIntl();
  // Shared by the cancel button, the modal's own close event and the confirm button, so they all
  // leave the parent's state alike.
  const close = () => setClearCartOpen(false);
  return (
    <ConfirmationModal
      open={clearCartOpen}
      title={formatMessage({ defaultMessage: 'Clear Shopping Cart' })}
      subtitle={formatMessage({
        defaultMessage: 'Are you sure that you want to clear the Shopping Cart?',
      })}
      icon={<AnimatedTrashIcon />}
      leftButton={{
        // Its own id: Spanish empties a cart with another verb than a text field.
        label: formatMessage({ id: 'clearCart', defaultMessage: 'Clear' }),
        // The dialog closes right after the call, without waiting for any asynchronous work that
        // onClearCart starts.
        onPress: () => {
          onClearCart();
          close();
        },
      }}
      rightButton={{
        label: formatMessage({ id: 'MYD0qQ', defaultMessage: 'Cancel' }),
        onPress: close,
      }}
      onClose={close}
    />
  );
}
