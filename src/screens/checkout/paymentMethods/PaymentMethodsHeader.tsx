import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { CloseButton, generateTestID } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';

export function PaymentMethodsHeader({ onClose }: { onClose: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.header}>
      <Text
        {...generateTestID('payment-method-screen-title')}
        role="heading"
        style={Typography.hero2}
      >
        {formatMessage({ id: 'eebj/J', defaultMessage: 'Payment Method' })}
      </Text>
      <CloseButton onPress={onClose} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...Styles.centerContent, height: vp(70) },
  close: { position: 'absolute', right: 10 },
});
