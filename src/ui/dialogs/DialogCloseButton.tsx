import { StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
import { IconButton } from '../buttons/IconButton';
import { Colors } from '../theme/colors';
import { vp } from '../theme/vp';

export function DialogCloseButton({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <IconButton
      iconName="close"
      iconSize={16}
      iconColor={Colors.accentSecondary10}
      accessibilityLabel={t('Close')}
      hitSlop={16}
      containerStyles={styles.close}
      testID="close-modal-btn"
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', top: vp(16), right: vp(16), zIndex: 1, width: 16, height: 16 },
});
