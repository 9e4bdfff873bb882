import { useIntl } from 'react-intl';
import { Icon, SimpleModal } from '@/ui';
import { Colors } from '@/ui/theme';

interface PendingPaymentModalProps {
  open: boolean;
  onViewOrder: () => void;
  onOrderAnyway: () => void;
  onClose: () => void;
}

/** A pending payment cannot be cancelled and may never end, so the customer decides. */
export function PendingPaymentModal({
  open,
  onViewOrder,
  onOrderAnyway,
  onClose,
}: PendingPaymentModalProps) {
  const { formatMessage } = useIntl();
  return (
    <SimpleModal
      open={open}
      title={formatMessage({ defaultMessage: 'Your last payment is still pending' })}
      subtitle={formatMessage({
        defaultMessage:
          'If it goes through, we will deliver that order. A new order would be charged as well.',
      })}
      icon={<Icon name="clock" size={50} color={Colors.accentSecondary300} />}
      leftButton={{
        label: formatMessage({ defaultMessage: 'Order anyway' }),
        onPress: onOrderAnyway,
      }}
      rightButton={{ label: formatMessage({ defaultMessage: 'View order' }), onPress: onViewOrder }}
      onClose={onClose}
    />
  );
}
