import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { useText } from '@/i18n/useText';
import type { Country } from '@/state/session/sessionSlice';
import { Touchable, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { CountryFlag } from './CountryFlag';

export const DIAL_CODE_HEIGHT = vp(48);

interface DialCodeButtonProps {
  country: Country;
  chevron: ReactNode;
  testID: string;
}

export function DialCodeButton({ country, chevron, testID }: DialCodeButtonProps) {
  const t = useText();
  const { navigate } = useNavigation();
  const chooseCountry = () => {
    Keyboard.dismiss();
    navigate('AllCountriesListScreen');
  };
  const prefix = `+${country.dialCode}`;
  return (
    <Touchable
      {...generateTestID(testID)}
      accessibilityLabel={t('Country code {prefix}', { prefix })}
      onPress={chooseCountry}
      style={styles.button}
    >
      <CountryFlag uri={country.flag} />
      <Text {...generateTestID('country-code-text')} style={Typography.body1}>
        {prefix}
      </Text>
      {chevron}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    ...Styles.rowCenterItems,
    gap: vp(8),
    height: DIAL_CODE_HEIGHT,
    paddingHorizontal: vp(12),
    borderRadius: 12,
    backgroundColor: Colors.backgroundPrimary100,
  },
});
