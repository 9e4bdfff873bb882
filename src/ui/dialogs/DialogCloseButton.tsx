import { useIntl } from 'react-intl';
import { Pressable, StyleSheet } from 'react-native';
import { touchArea } from '@/platform/browser/touchArea';
import { Icon } from '../images/Icon';
import { ThemeStyles } from '../theme/themeStyles';
import { vp } from '../theme/vp';

export function DialogCloseButton({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Pressable
      role="button"
      accessibilityLabel={formatMessage({ defaultMessage: 'Close' })}
      testID="close-modal-btn"
      {...touchArea(16)}
      onPress={onPress}
      style={styles.close}
    >
      <Icon name="close" size={16} color={ThemeStyles.modalCloseIcon.color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', top: vp(16), right: vp(16), zIndex: 1 },
});
