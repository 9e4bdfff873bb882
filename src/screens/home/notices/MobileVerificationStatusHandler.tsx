import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
import { useLoaded } from '@/lib/useLoaded';
import { useHomeScreenName } from '@/navigation/useHomeScreenName';
import { MobileVerificationRequestModal } from '@/screens/auth/verification/MobileVerificationRequestModal';
import { getMobileVerificationModalPreference } from '@/session/mobileVerificationPreference';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { useUserInfo } from '@/state/user/userSelectors';
import { FloatingToast } from '@/ui';
import { Colors } from '@/ui/theme';

const VERIFIED_TOAST_MS = 2000;

interface MobileVerificationStatusHandlerProps {
  isAfterSignIn?: boolean;
  popUpMobileVerifiedInfo?: boolean;
}

/** After a sign-in, asks the customer to verify the phone number, or confirms that they have. */
export function MobileVerificationStatusHandler({
  isAfterSignIn = false,
  popUpMobileVerifiedInfo = false,
}: MobileVerificationStatusHandlerProps) {
  const { isLoggedIn, user } = useUserInfo();
  const isEnabled = useFeatureFlag('triggerMobileVerification');
  if (!isEnabled || !isLoggedIn) return null;
  // Both mount anew each time they become due, which resets their state.
  if (user.isPhoneVerified) return popUpMobileVerifiedInfo ? <VerifiedToast /> : null;
  return user.id && isAfterSignIn && !popUpMobileVerifiedInfo ? <VerificationPrompt /> : null;
}

const isPromptWanted = async () => !(await getMobileVerificationModalPreference());

function VerificationPrompt() {
  const isWanted = useLoaded(isPromptWanted) ?? false;
  const [isPending, setIsPending] = useState(true);
  return (
    <MobileVerificationRequestModal
      sourceScreen="Verification Modal Home"
      redirectAfterAuth={useHomeScreenName()}
      open={isWanted && isPending}
      setOpen={setIsPending}
    />
  );
}

function VerifiedToast() {
  const t = useText();
  const [isShown, setIsShown] = useState(true);
  return (
    <FloatingToast
      kind="success"
      visible={isShown}
      text={t('Phone number verified successfully')}
      autoClose
      miliseconds={VERIFIED_TOAST_MS}
      handleClose={() => setIsShown(false)}
      containerStyle={styles.toast}
    />
  );
}

const styles = StyleSheet.create({
  toast: { backgroundColor: Colors.accentPrimary300 },
});
