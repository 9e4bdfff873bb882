import { useState } from 'react';
import { defineMessages } from 'react-intl';
import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { Credintials } from '@/api/operations.generated';
import { useText } from '@/i18n/useText';
import { validateNumberRgx } from '@/lib/validators/patterns';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectDeliveryAddressCountry } from '@/state/hub/hubSelectors';
import { selectUserLoginType } from '@/state/user/userSelectors';
import { useRequest } from '@/state/useRequest';
import { AuthPage } from '../AuthPage';
import { authMessages } from '../messages';
import { SimpleUserHeader } from '../profile/SimpleUserHeader';
import { useAuthentication } from '../signIn/useAuthentication';
import { SignUp, type SignUpValues } from './SignUp';
import { SignUpCancelModalContainer } from './SignUpCancelModalContainer';

/** The server gives this error no code. */
const MISSING_EMAIL = 'SequelizeValidationError: notNull Violation: User.email cannot be null';

const failures = defineMessages({
  missingEmail: {
    defaultMessage:
      "We're unable to identify your email address. Please ensure that your account has an email set or please use another account.",
  },
  other: { defaultMessage: 'Something went wrong. Please try again later.' },
});

interface SignUpContainerProps {
  showHeaderTitle: boolean;
  redirectAfterAuth?: string;
  onSignUpCancel: () => void;
}

export function SignUpContainer({
  showHeaderTitle,
  redirectAfterAuth,
  onSignUpCancel,
}: SignUpContainerProps) {
  const t = useText();
  const { completeUserProfile, enter, resetStateOnError } = useAuthentication();
  const isSmsCompleteProfile = useAppSelector(selectUserLoginType) === 'phone';
  const country = useAppSelector(selectDeliveryAddressCountry) ?? '';
  const shouldShowNewLetter = useFeatureFlag('displayNewsletterConsent');
  const [isCancelOpen, setIsCancelOpen] = useState(false);
  const [failure, setFailure] = useState<keyof typeof failures>();
  const [phoneErrorMessage, setPhoneErrorMessage] = useState('');
  // Cancelling empties the user, which would swap the form while the screen slides away.
  const [wasSmsProfileAtCancel, setWasSmsProfileAtCancel] = useState<boolean>();

  const [complete, isCompleting] = useRequest(completeUserProfile, {
    onDone: ({ profile, errorMessage }) => {
      AnalyticsService.trackSignUp({ Status: profile ? 'Success' : 'Fail' });
      if (profile) enter(profile, redirectAfterAuth);
      else setFailure(errorMessage === MISSING_EMAIL ? 'missingEmail' : 'other');
    },
  });

  const submit = (values: SignUpValues) => {
    setFailure(undefined);
    const isPhoneValid = isSmsCompleteProfile || validateNumberRgx.test(values.phoneNumber);
    setPhoneErrorMessage(isPhoneValid ? '' : t(authMessages.incorrectNumber));
    if (isPhoneValid) complete(toProfile(values, country));
  };

  const cancelSignUp = () => {
    setWasSmsProfileAtCancel(isSmsCompleteProfile);
    resetStateOnError();
    onSignUpCancel();
  };
  const closeToast = () => {
    setFailure(undefined);
    if (failure === 'missingEmail') cancelSignUp();
  };
  const askToCancel = () => {
    setIsCancelOpen(true);
    Keyboard.dismiss();
  };
  useScreenFocusedAndroidBackPress(askToCancel);

  return (
    <AuthPage
      header={
        <SimpleUserHeader
          headerTitle={t('Complete Profile')}
          showHeaderTitle={showHeaderTitle}
          onGoBack={askToCancel}
        />
      }
    >
      <SignUp
        isSmsCompleteProfile={wasSmsProfileAtCancel ?? isSmsCompleteProfile}
        shouldShowNewLetter={shouldShowNewLetter}
        phoneErrorMessage={phoneErrorMessage}
        loading={isCompleting}
        hasError={failure !== undefined}
        errorMessage={failure && t(failures[failure])}
        onClose={closeToast}
        onPress={submit}
      />
      <SignUpCancelModalContainer
        visible={isCancelOpen}
        setModalOpen={setIsCancelOpen}
        onConfirmPress={cancelSignUp}
      />
    </AuthPage>
  );
}

function toProfile(values: SignUpValues, country: string): Credintials {
  const { firstName, lastName, email, newsLetterIsChecked, phoneNumber, birthdate } = values;
  return {
    first_name: firstName,
    last_name: lastName,
    name: firstName,
    user_metadata: { country, email, newsLetterIsChecked, phone_number: phoneNumber, birthdate },
  };
}
