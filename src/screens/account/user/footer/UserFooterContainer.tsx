import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useText } from '@/i18n/useText';
import { APP_VERSION, BUILD_NUMBER, CODEPUSH_VERSION } from '@/platform/constants';
import { useAreBothAssortmentsOffered } from '@/screens/address/useDisableAssortmentModeChange';
import { logOutUser } from '@/session/logOutUser';
import { useAppSelector } from '@/state/access';
import { GeneralButton, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { selectHubEtaState, trackStoreHoursViewed } from '../../hubState';
import { MENU_MARGIN } from '../../menuStyles';
import { accountMessages } from '../../messages';
import { SignOutConfirmationModalContainer } from './SignOutConfirmationModalContainer';
import { TovuPlusQuickLinks } from './TovuPlusQuickLinks';
import { type FooterLinks, UserFooter } from './UserFooter';

const VERSION_LINE = `${APP_VERSION}${CODEPUSH_VERSION && `-${CODEPUSH_VERSION}`} (${BUILD_NUMBER})`;

interface UserFooterContainerProps extends FooterLinks {
  isLoggedIn: boolean;
  onUserLogout: () => void;
}

export function UserFooterContainer({
  isLoggedIn,
  onUserLogout,
  onOpenHoursPress,
  ...links
}: UserFooterContainerProps) {
  const t = useText();
  const [signOutConfirmationOpen, setSignOutConfirmationOpen] = useState(false);
  const areBothAssortmentsOffered = useAreBothAssortmentsOffered();
  const hubState = useAppSelector(selectHubEtaState);

  const openHours = () => {
    trackStoreHoursViewed(hubState);
    onOpenHoursPress();
  };
  const signOut = () => {
    logOutUser();
    onUserLogout();
  };

  return (
    <>
      {areBothAssortmentsOffered && <TovuPlusQuickLinks />}
      <UserFooter {...links} linksText={t('Quick links')} onOpenHoursPress={openHours} />
      {isLoggedIn && (
        <GeneralButton
          testID="sign-out-btn"
          label={t(accountMessages.signOut)}
          onPress={() => setSignOutConfirmationOpen(true)}
          containerStyle={styles.signOut}
        />
      )}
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
