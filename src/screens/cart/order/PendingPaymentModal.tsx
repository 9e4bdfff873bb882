import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, SimpleModal, Spinner } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';

interface PendingPaymentModalProps {
  open: boolean;
  /** The dialog stays open while the new order is created. */
  isOrdering?: boolean;
  onViewOrder: () => void;
  onOrderAnyway: () => void;
  onClose: () => void;
}

/** A pending payment cannot be cancelled and may never end, so the customer decides. */
export function PendingPaymentModal({
  open,
  isOrdering = false,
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
      leftButton={
        isOrdering ? (
          <View style={styles.busy}>
            <Spinner color={Colors.accentSecondary300} />
          </View>
        ) : (
          { label: t('Order anyway'), onPress: onOrderAnyway }
        )
      }
      rightButton={{ label: t('View order'), onPress: onViewOrder }}
      onClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  // As large as the button, so that the other one stays where it is.
  busy: { ...Styles.centerContent, width: vp(140), height: vp(56) },
});
