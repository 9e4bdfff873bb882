import { StyleSheet, Text, View } from 'react-native';
import rider from '@/assets/animations/reminderRider.json';
import { useText } from '@/i18n/useText';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { GeneralButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface OrderPushNotificationReminderProps {
  onConfirm: () => void;
  onDecline: () => void;
}

export function OrderPushNotificationReminder({
  onConfirm,
  onDecline,
}: OrderPushNotificationReminderProps) {
  const t = useText();
  return (
    <View style={Styles.marginHorizontal16}>
      <Text role="heading" style={styles.title}>
        {t('Receive real-time updates about your order')}
      </Text>
      <LottiePlayer source={rider} autoPlay loop resizeMode="cover" style={styles.rider} />
      <Text style={styles.subtitle}>
        {t('We will notify you about your order status and important messages about your delivery')}
      </Text>
      <GeneralButton
        testID="confirm-order-notification-reminder"
        label={t('Turn on notifications')}
        onPress={onConfirm}
        shadow={false}
        containerStyle={styles.confirm}
      />
      <GeneralButton
        variant="secondary"
        testID="close-order-notification-reminder"
        label={t('Not now')}
        onPress={onDecline}
        containerStyle={styles.decline}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...Typography.hero2, ...Styles.centerText, color: Colors.supportPrimary300 },
  rider: { alignSelf: 'center', width: 120, height: 123, marginVertical: vp(16) },
  subtitle: { ...Typography.h2, ...Styles.centerText, color: Colors.supportSecondary700 },
  confirm: { marginTop: vp(10), marginBottom: vp(16) },
  decline: { marginBottom: vp(24) },
});
