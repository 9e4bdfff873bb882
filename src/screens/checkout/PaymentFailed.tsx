import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useThrottled } from '@/lib/useThrottled';
import { useOnFocus } from '@/navigation/useOnFocus';
import { GeneralButton, Icon, Sheet } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const DOUBLE_TAP_MS = 1000;

interface PaymentFailedProps {
  from: 'Checkout' | 'Order';
  /** The message says that the order wasn't paid: the customer may have let a PIX code expire. */
  isUnpaid?: boolean;
  message?: string;
  children?: ReactNode;
  onTryAgainPress: () => void;
  secondaryButtonLabel?: string;
  onSecondaryButtonPress?: () => void;
}

/** The sheet after a failed payment. Every way of dismissing it counts as "Try Again". */
export function PaymentFailed({
  from,
  isUnpaid = false,
  message,
  children,
  onTryAgainPress,
  secondaryButtonLabel,
  onSecondaryButtonPress,
}: PaymentFailedProps) {
  const t = useText();
  useOnFocus(() => AnalyticsService.trackPaymentFailedBottomsheetViewed({ From: from }));
  const tryAgain = useThrottled(() => {
    AnalyticsService.trackTryAgainForPaymentFailedClicked();
    onTryAgainPress();
  }, DOUBLE_TAP_MS);

  return (
    <Sheet
      title={t('Payment Failed')}
      hideHandle
      onClose={tryAgain}
      footer={
        <View style={styles.buttons}>
          <GeneralButton label={t('Try Again')} onPress={tryAgain} />
          {secondaryButtonLabel !== undefined && (
            <GeneralButton
              variant="secondary"
              label={secondaryButtonLabel}
              onPress={onSecondaryButtonPress}
            />
          )}
        </View>
      }
    >
      <View style={styles.column}>
        <View style={styles.disc}>
          <Icon name="not-so-happy" size={vp(104)} />
        </View>
        {!isUnpaid && (
          <Text style={styles.title}>
            {t('Unfortunately, there was an error processing your payment.')}
          </Text>
        )}
        <Text style={styles.message}>
          {message ||
            t(
              "Uh-oh! It seems we've run into a snag while completing your order. Please try finalizing your payment once more.",
            )}
        </Text>
        {children}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  column: { ...Styles.alignCenter, padding: vp(16) },
  disc: {
    ...Styles.centerContent,
    width: vp(160),
    height: vp(160),
    borderRadius: vp(80),
    backgroundColor: Colors.backgroundPrimary100,
  },
  title: { ...Typography.hero3, ...Styles.centerText, marginTop: vp(20) },
  message: {
    ...Typography.body315,
    ...Styles.centerText,
    marginVertical: vp(8),
    color: Colors.supportSecondary700,
  },
  buttons: { ...Styles.fullWidth, gap: vp(10) },
});
