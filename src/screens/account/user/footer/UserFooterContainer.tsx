import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useText } from '@/i18n/useText';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { APP_VERSION, BUILD_NUMBER, CODEPUSH_VERSION } from '@/platform/constants';
import { useAreBothAssortmentsOffered } from '@/screens/address/useDisableAssortmentModeChange';
import { LoggedIn } from '@/session/LoggedIn';
import { logOutUser } from '@/session/logOutUser';
import { GeneralButton, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { MENU_MARGIN } from '../../menuStyles';
import { accountMessages } from '../../messages';
import { SignOutConfirmationModalContainer } from './SignOutConfirmationModalContainer';
import { TovuPlusQuickLinks } from './TovuPlusQuickLinks';
import { UserFooter } from './UserFooter';

const VERSION_LINE = `${APP_VERSION}${CODEPUSH_VERSION && `-${CODEPUSH_VERSION}`} (${BUILD_NUMBER})`;

export function UserFooterContainer() {
  const t = useText();
  const navigateToHome = useNavigateToHomeScreen();
  const [signOutConfirmationOpen, setSignOutConfirmationOpen] = useState(false);
  const areBothAssortmentsOffered = useAreBothAssortmentsOffered();
  const signOut = () => {
    logOutUser();
    navigateToHome();
  };

  return (
    <>
      {areBothAssortmentsOffered && <TovuPlusQuickLinks />}
      <UserFooter />
      <LoggedIn>
        <GeneralButton
          testID="sign-out-btn"
          label={t(accountMessages.signOut)}
          onPress={() => setSignOutConfirmationOpen(true)}
          containerStyle={styles.signOut}
        />
      </LoggedIn>
      <Text {...generateTestID('app-version')} style={styles.version}>
        {VERSION_LINE}
      </Text>
      <SignOutConfirmationModalContainer
        signOutConfirmationOpen={signOutConfirmationOpen}
        setSignOutConfirmationOpen={setSignOutConfirmationOpen}
        onConfirmPress={signOut}
      />
    </>
  );
}

const styles = StyleSheet.create({
  signOut: { paddingHorizontal: MENU_MARGIN, marginTop: vp(8), marginBottom: vp(16) },
  version: { ...Typography.label2, ...Styles.centerText, color: Colors.supportSecondary600 },
});
