import { useText } from '@/i18n/useText';
import { AnimatedTrashIcon, ConfirmationModal } from '@/ui';
import { authMessages } from '../messages';

interface SignUpCancelModalContainerProps {
  visible: boolean;
  setModalOpen: (isOpen: boolean) => void;
  onConfirmPress: () => void;
}

export function SignUpCancelModalContainer({
  visible,
  setModalOpen,
  onConfirmPress,
}: SignUpCancelModalContainerProps) {
  const t = useText();
  const close = () => setModalOpen(false);
  const confirm = () => {
    onConfirmPress();
    close();
  };
  // A closed `ConfirmationModal` repeats `onClose`, which could undo an opening in the same frame.
  if (!visible) return null;
  return (
    <ConfirmationModal
      open
      title={t(authMessages.completeProfile)}
      subtitle={t('Leave without completing your profile?')}
      icon={<AnimatedTrashIcon />}
      leftButton={{
        label: t('Yes'),
        onPress: confirm,
      }}
      rightButton={{
        label: t('Cancel'),
        onPress: close,
      }}
      onClose={close}
    />
  );
}
