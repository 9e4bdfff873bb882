import { useIntl } from 'react-intl';
import { ConfirmationModal, Icon } from '@/ui';
import { useTheme, vp } from '@/ui/theme';
import { accountMessages } from '../messages';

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
  const { formatMessage } = useIntl();
  const { styles: themeStyles } = useTheme();
  const close = () => setSignOutConfirmationOpen(false);
  const handleConfirmationPress = () => {
    onConfirmPress();
    close();
  };
  return (
    <ConfirmationModal
      open={signOutConfirmationOpen}
      title={formatMessage({ id: 'Uq/Qbb', defaultMessage: 'Sign Out' })}
      subtitle={formatMessage({
        id: 'jEWPqW',
        defaultMessage: 'Are you sure that you want to sign out?',
      })}
      icon={<Icon name="cart-fail" size={vp(80)} />}
      iconBackgroundColor={themeStyles.signOutModalIconColor}
      leftButton={{
        label: formatMessage(accountMessages.signOut),
        onPress: handleConfirmationPress,
      }}
      rightButton={{
        label: formatMessage({ id: '0GT0SI', defaultMessage: 'Cancel' }),
        onPress: close,
      }}
      onClose={close}
    />
  );
}
