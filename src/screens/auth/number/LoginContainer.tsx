import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import type { Country } from '@/state/session/sessionSlice';
import { GeneralButton, Icon, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { AuthPage, formStyles } from '../AuthPage';
import { DialCodeButton } from '../countries/DialCodeButton';
import { AccountInput } from '../profile/AccountInput';
import { LoginHeaderContainer } from './LoginHeaderContainer';
import { MIN_NUMBER_LENGTH } from './phoneNumbers';

interface LoginContainerProps {
  /** False in the sheet, which has its own header. */
  fullScreen: boolean;
  selectedCountry: Country;
  number: string;
  error: string;
  loading: boolean;
  onNumberChange: (text: string) => void;
  onContinue: () => void;
}

export function LoginContainer({
  fullScreen,
  selectedCountry,
  number,
  error,
  loading,
  onNumberChange,
  onContinue,
}: LoginContainerProps) {
  const t = useText();
  const isTooShort = number.length < MIN_NUMBER_LENGTH;
  const form = (
    <>
      <View style={styles.row}>
        <DialCodeButton
          testID="country-code-button"
          country={selectedCountry}
          chevron={<Icon name="chevron-up" size={vp(12)} />}
        />
        <AccountInput
          testID="phone-number-input"
          label={t('Phone Number')}
          value={number}
          onChangeText={onNumberChange}
          onSubmitEditing={isTooShort || loading ? undefined : onContinue}
          keyboardType="number-pad"
          autoComplete="tel-national"
          clearButtonMode="while-editing"
          autoFocus
          error={error}
          showsErrorAtOnce
          containerStyle={Styles.flex1}
        />
      </View>
      <GeneralButton
        testID="continue-button"
        label={t('Continue')}
        disabled={isTooShort}
        shouldShowLoading={loading}
        onPress={onContinue}
        containerStyle={formStyles.submit}
      />
    </>
  );

  if (fullScreen) {
    return (
      <AuthPage testID="login-screen" header={<LoginHeaderContainer />}>
        <View {...generateTestID('logo-large-icon')} style={styles.logo}>
          <Icon name="logo-large" />
        </View>
        {form}
      </AuthPage>
    );
  }
  return (
    <View {...generateTestID('login-screen')} style={styles.sheet}>
      <Text role="heading" style={styles.banner}>
        {t('You need to sign in to your account to continue.')}
      </Text>
      {form}
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center', marginTop: vp(32), marginBottom: vp(48) },
  sheet: { paddingHorizontal: vp(20) },
  banner: {
    ...Typography.body2,
    ...Styles.centerText,
    marginTop: vp(8),
    marginBottom: vp(32),
    padding: vp(16),
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: Colors.supportPrimary50,
  },
  row: { ...Styles.row, alignItems: 'flex-start', gap: vp(12) },
});
