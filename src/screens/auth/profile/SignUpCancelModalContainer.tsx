import { useIntl } from 'react-intl';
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
  const { formatMessage } = useIntl();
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
      title={formatMessage(authMessages.completeProfile)}
      subtitle={formatMessage({
        id: 'qRzmPP',
        defaultMessage: 'Are you sure you don’t want to complete your profile?',
      })}
      icon={<AnimatedTrashIcon />}
      leftButton={{
        label: formatMessage({ id: '1EU5jy', defaultMessage: 'Yes' }),
        onPress: confirm,
      }}
      rightButton={{
        label: formatMessage({ id: '0GT0SI', defaultMessage: 'Cancel' }),
        onPress: close,
      }}
      onClose={close}
    />
  );
}
