import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface PushNotificationRequestProps {
  onAllow: () => void;
  onDecline: () => void;
}

export function PushNotificationRequest({ onAllow, onDecline }: PushNotificationRequestProps) {
  const t = useText();
  const topics = [
    t('🔉 Promotion alerts'),
    t('🛵 Updates about your order'),
    t('🎁 Special campaigns'),
  ];

  return (
    <View style={styles.column}>
      <Text role="heading" style={styles.title}>
        {t('Take advantage of our special promotions and save on your purchases!')}
      </Text>
      <Text style={styles.lead}>{t('We will notify you about:')}</Text>
      <View style={styles.topics}>
        {topics.map((topic) => (
          <Text key={topic} style={styles.topic}>
            {topic}
          </Text>
        ))}
      </View>
      <View style={styles.buttons}>
        <GeneralButton
          small
          testID="allow-notifications-agree-button"
          label={t('Allow notifications')}
          onPress={onAllow}
        />
        <GeneralButton
          variant="secondary"
          small
          testID="decline-notifications-button"
          label={t('Not now')}
          onPress={onDecline}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingHorizontal: vp(21) },
  title: {
    ...Typography.hero2,
    ...Styles.centerText,
    fontSize: vp(24),
    color: Colors.supportPrimary400,
  },
  lead: {
    ...Typography.body1,
    marginTop: vp(16),
    marginBottom: vp(6),
    color: Colors.supportPrimary400,
  },
  topics: { marginBottom: vp(12) },
  topic: { ...Typography.h2, marginVertical: vp(3), color: Colors.supportSecondary700 },
  buttons: { width: '100%', gap: vp(12), marginBottom: vp(12) },
});
