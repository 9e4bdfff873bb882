import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { GeneralButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export function FinishOrderOnAppFooter() {
  const t = useText();
  const close = useCloseSheet();
  const finish = () => {
    if (close()) AnalyticsService.trackFinishOrderOnAppClicked();
  };

  return (
    <View style={styles.footer}>
      <Text style={[Typography.body315, Styles.centerText]}>
        {t(
          "Once you've registered your card, go back to the Tovu app to finish paying for your order.",
        )}
      </Text>
      <GeneralButton
        testID="finish-order-in-app-button"
        label={t('Finish order on app')}
        onPress={finish}
        containerStyle={[Styles.alignCenter, Styles.marginTop8]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { padding: vp(16), backgroundColor: Colors.backgroundPrimary100 },
});
