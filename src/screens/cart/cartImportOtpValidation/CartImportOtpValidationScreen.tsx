import { StyleSheet, Text } from 'react-native';
import { useText } from '@/i18n/useText';
import { CODE_MAX_LENGTH, FormSheet, OtpInput } from '@/ui';
import { Colors, Typography } from '@/ui/theme';
import { cartMessages } from '../messages';
import { useCartImportOtpValidationController } from './useCartImportOtpValidationController';

/** Takes the code of a shopping list that was assembled on the website. */
export function CartImportOtpValidationScreen() {
  const t = useText();
  const { inputCode, errorMessage, loading, handleCodeChange, handleConfirmButtonPress, goBack } =
    useCartImportOtpValidationController();

  return (
    <FormSheet
      title={t(cartMessages.importTitle)}
      onClose={goBack}
      button={{
        disabled: inputCode.length !== CODE_MAX_LENGTH,
        shouldShowLoading: loading,
        onPress: handleConfirmButtonPress,
      }}
      failure={errorMessage}
    >
      <Text style={styles.description}>
        {t(
          'When you assemble your bag through the website, you will find a 6-digit verification code.{newline}{newline}Enter this code in the field below to import your bag and proceed with your purchase:',
          { newline: '\n' },
        )}
      </Text>
      <OtpInput code={inputCode} onCodeChanged={handleCodeChange} errorMessage={errorMessage} />
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  description: { ...Typography.body315, marginVertical: 16, color: Colors.supportPrimary400 },
});
