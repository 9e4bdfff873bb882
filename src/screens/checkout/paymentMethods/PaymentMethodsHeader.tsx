import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { CloseButton, generateTestID } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';

export function PaymentMethodsHeader({ onClose }: { onClose: () => void }) {
  const t = useText();
  return (
    <View style={styles.header}>
      <Text
        {...generateTestID('payment-method-screen-title')}
        role="heading"
        style={Typography.hero2}
      >
        {t('Payment Method')}
      </Text>
      <CloseButton onPress={onClose} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...Styles.centerContent, height: vp(70) },
  close: { position: 'absolute', right: 10 },
});
