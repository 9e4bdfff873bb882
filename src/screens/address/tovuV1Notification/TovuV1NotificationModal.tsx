import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useOnFocus } from '@/navigation/useOnFocus';
import { GeneralButton, Icon, Sheet } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

/** Tells customers of the core assortment that they can now schedule orders. */
export function TovuV1NotificationModal() {
  const t = useText();
  const closeSheet = useCloseSheet();
  const navigateToHome = useNavigateToHomeScreen();
  useOnFocus(() => AnalyticsService.trackCoreNotificationBottomSheetViewed());

  const agree = () => {
    if (!closeSheet()) navigateToHome();
  };

  return (
    <Sheet
      hideHandle
      title={t('News')}
      backgroundColor={Colors.backgroundPrimary50}
      onClose={closeSheet}
    >
      <News onAgree={agree} />
    </Sheet>
  );
}

function News({ onAgree }: { onAgree: () => void }) {
  const t = useText();
  return (
    <View style={styles.news}>
      <Icon name="schedule-news" width={vp(300)} height={vp(250)} />
      <Text role="heading" style={[Typography.hero2, styles.title]}>
        {t('Schedule Tovu')}
      </Text>
      <Text style={styles.paragraph}>
        {t('We still deliver to you in minutes,')}{' '}
        <Text style={Typography.subtitle116}>{t('but now you can also schedule your order.')}</Text>
      </Text>
      <Text style={styles.paragraph}>{t('Take a look at the payment screen!')}</Text>
      <GeneralButton
        small
        testID="schedule-tovu-agree-button"
        label={t('Cool!')}
        onPress={onAgree}
        containerStyle={styles.buttonContainer}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  news: { minHeight: vp(475), alignItems: 'center', gap: vp(12), paddingHorizontal: vp(8) },
  title: { textAlign: 'center', textTransform: 'uppercase' },
  paragraph: { ...Typography.body3, ...Styles.centerText, paddingHorizontal: vp(16) },
  buttonContainer: { alignItems: 'center', marginTop: vp(12) },
});
