import { useText } from '@/i18n/useText';
import { ConfirmationModal, Icon } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { accountMessages } from '../../messages';

interface SignOutConfirmationProps {
  signOutConfirmationOpen: boolean;
  setSignOutConfirmationOpen: (isOpen: boolean) => void;
  onConfirmPress: () => void;
}

export function SignOutConfirmationModalContainer({
  signOutConfirmationOpen,
  setSignOutConfirmationOpen,
  onConfirmPress,
}: SignOutConfirmationProps) {
  const t = useText();
  const close = () => setSignOutConfirmationOpen(false);
  const handleConfirmationPress = () => {
    onConfirmPress();
    close();
  };
  return (
    <ConfirmationModal
      open={signOutConfirmationOpen}
      title={t('Sign Out')}
      subtitle={t('Are you sure that you want to sign out?')}
      icon={<Icon name="cart-fail" size={vp(80)} />}
      iconBackgroundColor={Colors.white}
      leftButton={{
        label: t(accountMessages.signOut),
        onPress: handleConfirmationPress,
      }}
      rightButton={{
        label: t('Cancel'),
        onPress: close,
      }}
      onClose={close}
    />
  );
}
