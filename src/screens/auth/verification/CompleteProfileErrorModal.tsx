import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { ConfirmationModal, Icon } from '@/ui';
import { vp } from '@/ui/theme';

interface CompleteProfileErrorModalProps {
  title: string;
  subTitle: string;
  /** "Cancel", and every other way of closing the dialog. */
  onLeftPress: () => void;
  onRightPress: () => void;
}

/** Open for as long as it is rendered. */
export function CompleteProfileErrorModal({
  title,
  subTitle,
  onLeftPress,
  onRightPress,
}: CompleteProfileErrorModalProps) {
  const { formatMessage } = useIntl();
  return (
    <ConfirmationModal
      open
      title={title}
      subtitle={subTitle}
      icon={<Icon name="user" size={38} />}
      leftButton={{
        label: formatMessage({ id: 'MYD0qQ', defaultMessage: 'Cancel' }),
        onPress: onLeftPress,
      }}
      rightButton={{
        label: formatMessage({ id: 'Zd1Tvo', defaultMessage: 'Try Again' }),
        onPress: onRightPress,
      }}
      onClose={onLeftPress}
      titleStyle={styles.title}
    />
  );
}

const styles = StyleSheet.create({ title: { marginVertical: vp(12) } });
