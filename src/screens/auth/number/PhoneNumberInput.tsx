import { use, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { nonNumeric } from '@/checkout/validators/patterns';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { selectSelectedCountry } from '@/state/session/sessionSelectors';
import { Icon, TextField } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { formStyles } from '../AuthPage';
import { CreateUserScreenContext } from '../countries/CreateUserScreenContext';
import { DialCodeButton } from '../countries/DialCodeButton';
import { MAX_NUMBER_LENGTH } from './phoneNumbers';

const DEFAULT_DIAL_CODE = '55';

interface PhoneNumberInputProps {
  numberValue: string;
  setNumberValue: (digits: string) => void;
  /** Receives the dial code to use, at first and whenever the country changes. */
  setPrefixFallback: (dialCode: string) => void;
  errorMessage: string;
}

export function PhoneNumberInput({
  numberValue,
  setNumberValue,
  setPrefixFallback,
  errorMessage,
}: PhoneNumberInputProps) {
  const t = useText();
  const { onPressCountriesList } = use(CreateUserScreenContext);
  const country = useAppSelector(selectSelectedCountry);
  useEffect(
    () => setPrefixFallback(country.dialCode || DEFAULT_DIAL_CODE),
    [country.dialCode, setPrefixFallback],
  );

  return (
    <View style={styles.container}>
      <View style={styles.row}>
        <DialCodeButton
          testID="phone-prefix-selector"
          country={country}
          onPress={onPressCountriesList}
          chevron={<Icon name="back" size={vp(12)} style={styles.chevron} />}
        />
        <TextField
          disableFloatingLabel
          testID="phone-number"
          accessibilityLabel={t('Phone Number')}
          placeholder="000 000-00"
          placeholderTextColor={Colors.supportSecondary400}
          value={numberValue}
          onChangeText={(text) => setNumberValue(text.replace(nonNumeric, ''))}
          maxLength={MAX_NUMBER_LENGTH}
          keyboardType="number-pad"
          autoComplete="tel-national"
          autoFocus
          style={styles.digits}
          containerStyle={Styles.flex1}
          fieldStyle={[formStyles.underline, Boolean(errorMessage) && formStyles.errorUnderline]}
        />
      </View>
      <Text aria-live="polite" style={[formStyles.error, styles.error]}>
        {errorMessage}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginTop: vp(32) },
  row: { ...Styles.row, alignItems: 'flex-end', gap: vp(12) },
  chevron: { transform: [{ rotate: '-90deg' }] },
  digits: { minWidth: 0, fontSize: Typography.hero2.fontSize },
  error: { minHeight: vp(15), textAlign: 'right' },
});
