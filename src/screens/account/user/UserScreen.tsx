import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { displayChatService } from '@/analytics/chatService';
import { NotificationCenterUnreadDot } from '@/analytics/engagement/notificationCenter/NotificationCenterUnreadDot';
import { OpenHoursPaths } from '@/navigation/openHoursPaths';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useOnFocus } from '@/navigation/useOnFocus';
import { LoggedIn } from '@/session/LoggedIn';
import { FeatureFlagged } from '@/state/flags/FeatureFlagged';
import { useUserInfo } from '@/state/user/userSelectors';
import { Divider, Screen } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { AuthUserProfileHeader } from './AuthUserProfileHeader';
import { CustomerDataContainer } from './CustomerDataContainer';
import { UserFooterContainer } from './footer/UserFooterContainer';
import { NotAuthUserProfileHeaderContainer } from './NotAuthUserProfileHeader';
import {
  NotificationCenterSectionContainer,
  type NotificationCentralProps,
  useNavigateToNotificationCenterCallback,
} from './NotificationCenterSectionContainer';
import { PaymentSectionContainer } from './PaymentSectionContainer';
import { ReferralCodeCard } from './ReferralCodeCard';

/** Connects the menu to the notification centre. */
export function UserScreenBridge() {
  const navigateToNotificationCentral = useNavigateToNotificationCenterCallback();
  const notificationUnreadDot = <NotificationCenterUnreadDot />;
  return (
    <UserScreen
      notificationCentralProps={{ notificationUnreadDot, navigateToNotificationCentral }}
    />
  );
}

/** The customer's menu: profile, balances, referral code and links. */
function UserScreen(props: { notificationCentralProps: NotificationCentralProps }) {
  const { navigate } = useNavigation();
  const navigateToHome = useNavigateToHomeScreen();
  const { top } = useSafeAreaInsets();
  const { isLoggedIn, user } = useUserInfo();
  useOnFocus(() => AnalyticsService.trackProfileScreenViewed());

  const signIn = () =>
    navigate('AuthStack', { screen: 'LoginScreen', params: { redirectAfterAuth: 'UserScreen' } });
  const openSettings = () =>
    navigate('BottomTabNavigator', {
      screen: 'User',
      params: { screen: 'AccountSettingsScreen', initial: false },
    });

  return (
    <Screen testID="user-screen" style={{ paddingTop: top }}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={ScreenStyles.tabBarBottomScreenPadding}
      >
        <LoggedIn fallbackComponent={<NotAuthUserProfileHeaderContainer onSignIn={signIn} />}>
          <AuthUserProfileHeader
            name={user.firstName ?? ''}
            lastName={user.lastName ?? ''}
            phoneNumber={user.phoneNumber ?? ''}
            onSettingsPress={openSettings}
          />
          <CustomerDataContainer />
        </LoggedIn>
        <FeatureFlagged flag="referralCode" fallbackComponent={<View style={styles.spacer} />}>
          <LoggedIn>
            <ReferralCodeCard onPressReferralSeeMore={() => navigate('ReferralCodeScreen')} />
          </LoggedIn>
        </FeatureFlagged>
        <Divider style={Styles.marginTop20} />
        <FeatureFlagged flag="userNotificationCenter">
          <NotificationCenterSectionContainer {...props} />
        </FeatureFlagged>
        <FeatureFlagged flag="userPaymentMethods">
          <LoggedIn>
            <PaymentSectionContainer
              onPress={() => navigate('PaymentMethodsScreen', { fromScreen: 'UserScreen' })}
            />
          </LoggedIn>
        </FeatureFlagged>
        <UserFooterContainer
          isLoggedIn={isLoggedIn}
          onUserLogout={navigateToHome}
          onCustomerSupportClick={() => void displayChatService()}
          onTermsOfUseLinkPress={() => navigate('TermsOfUseScreen')}
          onPrivacyPolicyLinkPress={() => navigate('PrivacyPolicyScreen')}
          onOpenHoursPress={() => navigate('OpenHoursScreen', { path: OpenHoursPaths.UserScreen })}
          onChangeLanguagePress={() => navigate('ChangeLanguageScreen')}
        />
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ spacer: { height: vp(16) } });
