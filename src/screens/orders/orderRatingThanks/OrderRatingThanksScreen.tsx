import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { GeneralButton, IconButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

/** Its route is a transparent modal that fades in and out. */
export function OrderRatingThanksScreen() {
  const t = useText();
  const close = useCloseSheet();
  return (
    <View style={styles.backdrop}>
      <View onAccessibilityEscape={close} style={styles.card}>
        <IconButton
          iconName="close"
          iconSize={20}
          accessibilityLabel={t('Close')}
          hitSlop={12}
          containerStyles={styles.close}
          onPress={close}
        />
        <Text role="heading" style={[Typography.hero2, Styles.centerText]}>
          {t('Thank you for your feedback!')}
        </Text>
        <Text style={[Typography.body315, Styles.centerText]}>
          {t('If you need help, you can contact us through support.')}
        </Text>
        <GeneralButton label={t('Done')} containerStyle={styles.button} onPress={close} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.25)' },
  card: {
    gap: vp(12),
    marginHorizontal: vp(24),
    padding: vp(20),
    paddingTop: vp(52),
    borderRadius: vp(24),
    backgroundColor: Colors.backgroundPrimary50,
  },
  close: { position: 'absolute', top: vp(16), right: vp(16) },
  button: { marginTop: vp(12) },
});
