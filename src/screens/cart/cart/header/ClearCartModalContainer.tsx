import { useText } from '@/i18n/useText';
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
  const t = useText();
  const close = () => setClearCartOpen(false);
  return (
    <ConfirmationModal
      open={clearCartOpen}
      title={t('Clear Shopping Cart')}
      subtitle={t('Are you sure that you want to clear the Shopping Cart?')}
      icon={<AnimatedTrashIcon />}
      leftButton={{
        // Spanish empties a cart with another verb than a text field.
        label: t('Clear @cart'),
        onPress: () => {
          onClearCart();
          close();
        },
      }}
      rightButton={{
        label: t('Cancel'),
        onPress: close,
      }}
      onClose={close}
    />
  );
}
