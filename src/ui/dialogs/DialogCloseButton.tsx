import { Pressable, StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
import { touchArea } from '@/platform/browser/touchArea';
import { Icon } from '../images/Icon';
import { ThemeStyles } from '../theme/themeStyles';
import { vp } from '../theme/vp';

export function DialogCloseButton({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <Pressable
      role="button"
      accessibilityLabel={t('Close')}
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
