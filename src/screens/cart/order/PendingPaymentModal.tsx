import { useText } from '@/i18n/useText';
import { Icon, SimpleModal } from '@/ui';
import { Colors } from '@/ui/theme';

interface PendingPaymentModalProps {
  open: boolean;
  onViewOrder: () => void;
  /** Absent where the customer can only wait. */
  onOrderAnyway?: () => void;
  onClose: () => void;
}

/** A pending payment cannot be cancelled and may never end, so the customer decides. */
export function PendingPaymentModal({
  open,
  onViewOrder,
  onOrderAnyway,
  onClose,
}: PendingPaymentModalProps) {
  const t = useText();
  return (
    <SimpleModal
      open={open}
      title={t('Your last payment is still pending')}
      subtitle={t(
        'If it goes through, we will deliver that order. A new order would be charged as well.',
      )}
      icon={<Icon name="clock" size={50} color={Colors.accentSecondary300} />}
      leftButton={onOrderAnyway && { label: t('Order anyway'), onPress: onOrderAnyway }}
      rightButton={{ label: t('View order'), onPress: onViewOrder }}
      onClose={onClose}
    />
  );
}
