import { StyleSheet } from 'react-native';
import { Button, CODE_MAX_LENGTH, GeneralButton, LiveText } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { formStyles } from '../AuthPage';

interface AuthVerificationInputProps {
  code: string;
  errorMessage: string;
  /** Why the last resend failed; empty when it did not. */
  resendError: string;
  loading: boolean;
  /** Until a new code can be requested. */
  seconds: number;
  maxSeconds: number;
  codeSentLabel: string;
  resendLabel: string;
  submitLabel: string;
  onResend: () => void;
  onSubmit: (code: string) => void;
}

/** The error line and the two buttons under the code. */
export function AuthVerificationInput({
  code,
  errorMessage,
  resendError,
  loading,
  seconds,
  maxSeconds,
  codeSentLabel,
  resendLabel,
  submitLabel,
  onResend,
  onSubmit,
}: AuthVerificationInputProps) {
  const isComplete = code.length === CODE_MAX_LENGTH;
  const isWaiting = seconds > 0 && seconds <= maxSeconds;
  const codeError = isComplete && !loading ? errorMessage : '';
  return (
    <>
      <LiveText style={[formStyles.error, styles.error]}>{codeError || resendError}</LiveText>
      <Button
        testID="verification-send-again"
        label={isWaiting && !resendError ? codeSentLabel : resendLabel}
        disabled={isWaiting}
        onPress={onResend}
        backgroundColor={Colors.supportPrimary100}
        disabledBackgroundColor={Colors.backgroundPrimary100}
        labelStyle={[styles.resendLabel, isWaiting && styles.waitingLabel]}
        style={styles.resend}
      />
      <GeneralButton
        testID="login-verification-button"
        label={submitLabel}
        disabled={!isComplete}
        shouldShowLoading={loading}
        onPress={() => onSubmit(code)}
        containerStyle={formStyles.submit}
      />
    </>
  );
}

const styles = StyleSheet.create({
  error: { ...Styles.centerText, minHeight: vp(30), marginTop: vp(16) },
  resend: { alignSelf: 'center', height: vp(44) },
  resendLabel: { ...Typography.body4, color: Colors.accentPrimary500 },
  waitingLabel: { color: Colors.supportSecondary600 },
});
