import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { AuthStackParamList } from '@/navigation/routes';
import { useAppSelector } from '@/state/access';
import { selectSelectedCountry } from '@/state/session/sessionSelectors';
import { authMessages, codeRequestError } from '../messages';
import type { CodeRequestReport } from '../signIn/requestCode';
import { useAuthentication } from '../signIn/useAuthentication';
import { formatWhileTyping, toFullNumber } from './phoneNumbers';

interface PhoneLoginOptions {
  redirectAfterAuth?: string;
  /** The error codes that blame the number. */
  incorrectNumberCodes: string[];
  onCodeSent: (params: AuthStackParamList['VerificationCodeScreen']) => void;
}

const trackView = () => {
  AnalyticsService.trackLoginScreenViewed();
};

/** The state of a login screen, as the props of `LoginContainer`. */
export function usePhoneLogin({
  redirectAfterAuth,
  incorrectNumberCodes,
  onCodeSent,
}: PhoneLoginOptions) {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const { startPhoneNumberSignIn } = useAuthentication();
  const selectedCountry = useAppSelector(selectSelectedCountry);
  const [number, setNumber] = useState('');
  const [error, setError] = useState('');
  const [loading, setLoading] = useState(false);
  useFocusEffect(trackView);

  const onNumberChange = (text: string) => {
    setError('');
    setNumber(formatWhileTyping(number, text, selectedCountry.isoCode));
  };

  const onCountryPress = () => {
    Keyboard.dismiss();
    navigation.navigate('AllCountriesListScreen');
  };

  const onContinue = () => {
    AnalyticsService.trackEnterPhoneNumber();
    Keyboard.dismiss();
    const fullNumber = toFullNumber(selectedCountry.dialCode, number);
    const onReport = ({ verificationId, errorCode = '' }: CodeRequestReport) => {
      setLoading(false);
      if (verificationId) {
        onCodeSent({ number: fullNumber, redirectAfterAuth, verificationId });
        return;
      }
      const isIncorrect = incorrectNumberCodes.includes(errorCode);
      setError(
        formatMessage(isIncorrect ? authMessages.incorrectNumber : codeRequestError(errorCode)),
      );
    };
    setError('');
    setLoading(true);
    startPhoneNumberSignIn(fullNumber, onReport, redirectAfterAuth, true);
  };

  return { selectedCountry, number, error, loading, onNumberChange, onCountryPress, onContinue };
}
