import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton, Icon } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export interface PaymentFailedProps {
  message?: string;
  children?: ReactNode;
  onTryAgainPress: () => void;
  secondaryButtonLabel?: string;
  onSecondaryButtonPress?: () => void;
}

export function PaymentFailed({
  message,
  children,
  onTryAgainPress,
  secondaryButtonLabel,
  onSecondaryButtonPress,
}: PaymentFailedProps) {
  const t = useText();
  return (
    <View style={styles.column}>
      <View style={styles.disc}>
        <Icon name="not-so-happy" size={vp(104)} />
      </View>
      <Text style={styles.title}>
        {t('Unfortunately, there was an error processing your payment.')}
      </Text>
      <Text style={styles.message}>
        {message ||
          t(
            "Uh-oh! It seems we've run into a snag while completing your order. Please try finalizing your payment once more.",
          )}
      </Text>
      {children}
      <GeneralButton
        label={t('Try Again')}
        onPress={onTryAgainPress}
        containerStyle={Styles.marginTop32}
      />
      {secondaryButtonLabel !== undefined && (
        <GeneralButton
          variant="secondary"
          label={secondaryButtonLabel}
          onPress={onSecondaryButtonPress}
          containerStyle={Styles.marginTop10}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { ...Styles.alignCenter, paddingHorizontal: vp(16), paddingTop: vp(16) },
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
});
