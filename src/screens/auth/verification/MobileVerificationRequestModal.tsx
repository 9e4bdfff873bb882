import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectCartProducts } from '@/cart/cartSelectors';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { capitalizeFirstLetter } from '@/lib/capitalizeFirstLetter';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { logOutUser } from '@/session/logOutUser';
import { saveMobileVerificationModalPreference } from '@/session/mobileVerificationPreference';
import { getState } from '@/state/access';
import { Checkbox, GeneralButton } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { VerificationDialog } from './VerificationDialog';

interface VariantProps {
  open: boolean;
  setOpen: (open: boolean) => void;
  /** A label of the place that asks. */
  sourceScreen?: string;
  redirectAfterAuth?: string;
  /** Lets the caller's next order request skip the verification. */
  setForceToPassVerificationModal?: (isForced: boolean) => void;
  onMaybeLaterClick?: (products: ReturnType<typeof selectCartProducts>) => void;
}

/** Asks the customer to verify their phone, or tells them that another account has the number. */
export function MobileVerificationRequestModal({
  isErrorModal = false,
  ...props
}: VariantProps & { isErrorModal?: boolean }) {
  return isErrorModal ? <NumberInUse {...props} /> : <Prompt {...props} />;
}

const trackPromptChoice = (option: string) =>
  AnalyticsService.trackMobileVerificationModalClicked({ 'Option Selected': option });

function Prompt({
  open,
  setOpen,
  sourceScreen,
  redirectAfterAuth,
  setForceToPassVerificationModal,
  onMaybeLaterClick,
}: VariantProps) {
  const t = useText();
  const navigation = useNavigation();
  useEffect(() => {
    if (open) AnalyticsService.trackMobileVerificationModalViewed();
  }, [open]);

  const verify = () => {
    setOpen(false);
    trackPromptChoice('Verify Phone Number');
    navigation.navigate('RequestNumberScreen', {
      sourceScreen,
      isMobileVerification: true,
      redirectAfterAuth,
    });
  };
  const skip = () => {
    setForceToPassVerificationModal?.(true);
    setOpen(false);
  };
  const postpone = () => {
    onMaybeLaterClick?.(selectCartProducts(getState()));
    trackPromptChoice('Maybe later');
    skip();
  };

  const title = t('Verify Phone Number');
  return (
    <VerificationDialog
      open={open}
      title={title}
      body={t(
        'Get the most from {appName} today! Verify your phone number so you can access {appName} promotions.',
        { appName: capitalizeFirstLetter(APP_NAME) },
      )}
      mainLabel={title}
      onMainPress={verify}
      onMaybeLaterPress={postpone}
      onSystemDismiss={skip}
    >
      {/* The key unticks the box at each opening. */}
      <DoNotShowAgain key={String(open)} />
    </VerificationDialog>
  );
}

function DoNotShowAgain() {
  const t = useText();
  const [isTicked, setIsTicked] = useState(false);
  const change = (value: boolean) => {
    setIsTicked(value);
    if (value) trackPromptChoice("Don't show again");
    void saveMobileVerificationModalPreference(value);
  };
  const label = t("Don't show this message again");
  return (
    <View style={styles.preference}>
      <Checkbox accessibilityLabel={label} value={isTicked} onValueChange={change} />
      <Text aria-hidden style={styles.preferenceLabel}>
        {label}
      </Text>
    </View>
  );
}

const trackFailureChoice = (option: string) =>
  AnalyticsService.trackMobileVerificationFailureModalClicked({ 'Option Selected': option });

function NumberInUse({ open, setOpen, redirectAfterAuth, onMaybeLaterClick }: VariantProps) {
  const t = useText();
  const navigation = useNavigation();
  const navigateToHomeScreen = useNavigateToHomeScreen();

  const tryAnotherNumber = () => {
    trackFailureChoice('Try a different number');
    navigation.goBack();
  };
  const switchAccount = () => {
    setOpen(false);
    trackFailureChoice('Login with another account');
    logOutUser();
    navigation.goBack();
    navigation.navigate('AuthStack', { screen: 'LoginScreen', params: { redirectAfterAuth } });
  };
  const postpone = () => {
    onMaybeLaterClick?.(selectCartProducts(getState()));
    trackFailureChoice('Maybe later');
    navigateToHomeScreen();
  };

  return (
    <VerificationDialog
      open={open}
      title={t('Phone Number in Use')}
      body={t(
        'This phone number is already verified on another account. You might have signed up via Mobile Number previously.',
      )}
      mainLabel={t('Login with your phone number')}
      onMainPress={switchAccount}
      onMaybeLaterPress={postpone}
      onSystemDismiss={() => navigation.goBack()}
    >
      <GeneralButton
        variant="secondary"
        small
        label={t('Try a different number')}
        onPress={tryAnotherNumber}
      />
    </VerificationDialog>
  );
}

const styles = StyleSheet.create({
  preference: { ...Styles.row, ...Styles.centerContent, gap: vp(12), marginBottom: vp(8) },
  preferenceLabel: { ...Typography.subtitle2, flexShrink: 1 },
});
