import { useText } from '@/i18n/useText';
import { ConfirmationModal, Icon, LoaderModal } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import type { CardToDelete } from './useCardDeletion';

interface DeleteModalProps {
  paymentCardToDelete?: CardToDelete;
  setPaymentCardToDelete: (card?: CardToDelete) => void;
  onDeleteCard: () => void;
  isLoading: boolean;
}

export function DeletePaymentCardModalContainer({
  paymentCardToDelete: card,
  setPaymentCardToDelete,
  onDeleteCard,
  isLoading,
}: DeleteModalProps) {
  const t = useText();
  if (isLoading) return <LoaderModal visible />;
  if (!card?.id) return null;

  const cancel = () => setPaymentCardToDelete(undefined);
  return (
    <ConfirmationModal
      open
      title={t('Do you want to delete the {brandName} card ending in {cardId}', {
        brandName: card.brandName,
        cardId: card.cardNumber,
      })}
      subtitle={t('You can register the card again later if you need to.')}
      titleStyle={Styles.marginVertical8}
      icon={<Icon name="payment-removed" size={vp(152)} color={Colors.accentPrimary300} />}
      leftButton={{
        label: t('Cancel'),
        onPress: cancel,
      }}
      rightButton={{
        label: t('Delete card'),
        backgroundColor: Colors.systemError400,
        onPress: onDeleteCard,
      }}
      onClose={cancel}
    />
  );
}
