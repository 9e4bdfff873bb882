import { StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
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
  const t = useText();
  return (
    <ConfirmationModal
      open
      title={title}
      subtitle={subTitle}
      icon={<Icon name="user" size={38} />}
      leftButton={{
        label: t('Cancel'),
        onPress: onLeftPress,
      }}
      rightButton={{
        label: t('Try Again'),
        onPress: onRightPress,
      }}
      onClose={onLeftPress}
      titleStyle={styles.title}
    />
  );
}

const styles = StyleSheet.create({ title: { marginVertical: vp(12) } });
