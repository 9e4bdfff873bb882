import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Icon } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { DIAL_CODE_HEIGHT, DialCodeButton } from '../countries/DialCodeButton';
import { selectPhoneCountry } from '../countries/selectPhoneCountry';
import { AccountInput } from '../profile/AccountInput';
import { MAX_NUMBER_LENGTH, toDialled } from './phoneNumbers';
import { takeCountryCode } from './takeCountryCode';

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
  const country = useAppSelector(selectPhoneCountry);
  useEffect(() => setPrefixFallback(country.dialCode), [country.dialCode, setPrefixFallback]);

  return (
    <View style={styles.row}>
      <DialCodeButton
        testID="phone-prefix-selector"
        country={country}
        chevron={<Icon name="back" size={vp(12)} style={styles.chevron} />}
      />
      <AccountInput
        disableFloatingLabel
        testID="phone-number"
        accessibilityLabel={t('Phone Number')}
        placeholder="000 000-00"
        placeholderTextColor={Colors.supportSecondary400}
        value={numberValue}
        onChangeText={(text) =>
          setNumberValue(toDialled(takeCountryCode(text)).slice(0, MAX_NUMBER_LENGTH))
        }
        keyboardType="number-pad"
        autoComplete="tel-national"
        autoFocus
        error={errorMessage}
        showsErrorAtOnce
        style={styles.digits}
        containerStyle={Styles.flex1}
        fieldStyle={styles.besideButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.row, gap: vp(12), marginTop: vp(32) },
  chevron: { transform: [{ rotate: '-90deg' }] },
  digits: { fontSize: Typography.hero2.fontSize },
  besideButton: { height: DIAL_CODE_HEIGHT, alignItems: 'flex-end' },
});
