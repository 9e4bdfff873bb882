import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import type { AuthStackParamList } from '@/navigation/routes';
import { getState, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { selectPhoneCountry } from '../countries/selectPhoneCountry';
import { authMessages, codeRequestError } from '../messages';
import { useAuthentication } from '../signIn/useAuthentication';
import { formatWhileTyping, toFullNumber } from './phoneNumbers';
import { takeCountryCode } from './takeCountryCode';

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
  const t = useText();
  const selectedCountry = useAppSelector(selectPhoneCountry);
  const [number, setNumber] = useState('');
  const [error, setError] = useState('');
  const { startPhoneNumberSignIn } = useAuthentication();
  const [requestCode, loading] = useRequest(startPhoneNumberSignIn, {
    onDone: (result) => {
      if (result.errorCode === undefined) {
        onCodeSent({ ...result, redirectAfterAuth });
        return;
      }
      const isIncorrect = incorrectNumberCodes.includes(result.errorCode);
      setError(t(isIncorrect ? authMessages.incorrectNumber : codeRequestError(result.errorCode)));
    },
  });
  useFocusEffect(trackView);

  const onNumberChange = (typed: string) => {
    setError('');
    const text = takeCountryCode(typed);
    // Read again: a pasted number may just have selected its country.
    setNumber(formatWhileTyping(number, text, selectPhoneCountry(getState())));
  };

  const onContinue = () => {
    AnalyticsService.trackEnterPhoneNumber();
    Keyboard.dismiss();
    setError('');
    requestCode(toFullNumber(selectedCountry.dialCode, number));
  };

  return { selectedCountry, number, error, loading, onNumberChange, onContinue };
}
