import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Dialog, GeneralButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface VerificationDialogProps {
  open: boolean;
  title: string;
  body: string;
  /** Stands between the body and the main button. */
  children: ReactNode;
  mainLabel: string;
  onMainPress: () => void;
  onMaybeLaterPress: () => void;
  /** The system has dismissed the open dialog, as Android's back button does. */
  onSystemDismiss: () => void;
}

export function VerificationDialog({
  open,
  title,
  body,
  children,
  mainLabel,
  onMainPress,
  onMaybeLaterPress,
  onSystemDismiss,
}: VerificationDialogProps) {
  const t = useText();
  return (
    <Dialog
      accessibilityLabel={title}
      visible={open}
      ignoreBackgroundPress
      onBackPress={onSystemDismiss}
    >
      <View style={styles.card}>
        <Text role="heading" style={[Typography.hero2, Styles.centerText]}>
          {title}
        </Text>
        <Text style={styles.body}>{body}</Text>
        {children}
        <GeneralButton small testID="verify-phone-number" label={mainLabel} onPress={onMainPress} />
        <GeneralButton
          variant="secondary"
          small
          testID="verify-maybe-later"
          label={t('Maybe later')}
          onPress={onMaybeLaterPress}
        />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: vp(12),
    paddingHorizontal: vp(20),
    paddingTop: vp(32),
    paddingBottom: vp(20),
    borderRadius: vp(30),
    backgroundColor: Colors.backgroundPrimary50,
  },
  body: {
    ...Typography.body315,
    ...Styles.centerText,
    marginBottom: vp(8),
    color: Colors.supportSecondary700,
  },
});
