import { StyleSheet, Text } from 'react-native';
import { OtpInput, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { formStyles } from '../AuthPage';
import { formatInternational } from '../number/phoneNumbers';

const NUMBER_PLACEHOLDER = '+1 (***) ***-xxxx';

interface VerificationCodeInputProps {
  title: string;
  instructions: string;
  phoneNumber?: string;
  code: string;
  onCodeChanged: (text: string) => void;
  errorMessage: string;
}

export function VerificationCodeInput({
  title,
  instructions,
  phoneNumber = '',
  ...field
}: VerificationCodeInputProps) {
  return (
    <>
      <Text
        role="heading"
        {...generateTestID('enter-verification-code-message')}
        style={[formStyles.title, Styles.centerText]}
      >
        {title}
      </Text>
      <Text {...generateTestID('enter-verification-instruction')} style={styles.instructions}>
        {instructions}
        {'\n'}
        <Text style={styles.number}>{formatInternational(phoneNumber) ?? NUMBER_PLACEHOLDER}</Text>
      </Text>
      <OtpInput {...field} />
    </>
  );
}

const styles = StyleSheet.create({
  instructions: {
    ...Typography.body315,
    ...Styles.centerText,
    lineHeight: vp(22),
    marginTop: vp(12),
    marginBottom: vp(32),
    color: Colors.supportSecondary700,
  },
  number: { fontFamily: Typography.body1.fontFamily, color: Colors.supportPrimary400 },
});
