import type { ReactNode } from 'react';
import { Modal, StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton } from '@/ui';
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
  const dismiss = () => {
    if (open) onSystemDismiss();
  };
  return (
    <Modal
      accessibilityLabel={title}
      visible={open}
      onRequestClose={dismiss}
      onDismiss={dismiss}
      animationType="fade"
      presentationStyle="overFullScreen"
      transparent
      statusBarTranslucent
      navigationBarTranslucent
    >
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <Text role="heading" style={[Typography.hero2, Styles.centerText]}>
            {title}
          </Text>
          <Text style={styles.body}>{body}</Text>
          {children}
          <VerificationButton
            testID="verify-phone-number"
            label={mainLabel}
            onPress={onMainPress}
            isMain
          />
          <VerificationButton
            testID="verify-maybe-later"
            label={t('Maybe later')}
            onPress={onMaybeLaterPress}
          />
        </View>
      </View>
    </Modal>
  );
}

interface VerificationButtonProps {
  label: string;
  onPress: () => void;
  isMain?: boolean;
  testID?: string;
}

export function VerificationButton({ isMain = false, ...button }: VerificationButtonProps) {
  return (
    <GeneralButton
      {...button}
      shadow={false}
      backgroundColor={isMain ? Colors.accentPrimary500 : Colors.supportPrimary100}
      labelStyle={[styles.label, !isMain && styles.secondaryLabel]}
      buttonStyle={styles.button}
      containerStyle={styles.buttonContainer}
    />
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    padding: vp(20),
    backgroundColor: 'rgba(32,48,60,0.6)',
  },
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
  buttonContainer: { marginBottom: 0 },
  button: { height: vp(52) },
  label: { fontSize: vp(16) },
  secondaryLabel: { color: Colors.accentPrimary500 },
});
