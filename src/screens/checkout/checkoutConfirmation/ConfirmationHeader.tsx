import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { CloseButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export const CONFIRMATION_HEADER_HEIGHT = vp(55);

export function ConfirmationHeader({ onClose }: { onClose: () => void }) {
  const t = useText();
  return (
    <View style={styles.header}>
      <Text role="heading" style={Typography.hero2}>
        {t('Confirm Details')}
      </Text>
      <CloseButton onPress={() => onClose()} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    ...Styles.centerContent,
    height: CONFIRMATION_HEADER_HEIGHT,
    backgroundColor: Colors.backgroundPrimary10,
  },
  close: { position: 'absolute', right: 0 },
});
