import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { useOnFocus } from '@/navigation/useOnFocus';
import { LoggedIn } from '@/session/LoggedIn';
import { useAppSelector } from '@/state/access';
import { FeatureFlagged } from '@/state/flags/FeatureFlagged';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { Divider, Screen } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { AuthUserProfileHeader } from './AuthUserProfileHeader';
import { CustomerDataContainer } from './CustomerDataContainer';
import { UserFooterContainer } from './footer/UserFooterContainer';
import { NotAuthUserProfileHeader } from './NotAuthUserProfileHeader';
import { NotificationCenterSectionContainer } from './NotificationCenterSectionContainer';
import { PaymentSectionContainer } from './PaymentSectionContainer';
import { ReferralCodeCard } from './ReferralCodeCard';

/** The customer's menu: profile, balances, referral code and links. */
export function UserScreen() {
  const { top } = useSafeAreaInsets();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  useOnFocus(() => AnalyticsService.trackProfileScreenViewed());

  return (
    <Screen testID="user-screen" style={{ paddingTop: top }}>
      <ScrollView
        // Starts at the top again after a sign-out, whose button is at the end.
        key={String(isLoggedIn)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={ScreenStyles.tabBarBottomScreenPadding}
      >
        <LoggedIn fallbackComponent={<NotAuthUserProfileHeader />}>
          <AuthUserProfileHeader />
          <CustomerDataContainer />
        </LoggedIn>
        <FeatureFlagged flag="referralCode" fallbackComponent={<View style={styles.spacer} />}>
          <LoggedIn>
            <ReferralCodeCard />
          </LoggedIn>
        </FeatureFlagged>
        <Divider style={Styles.marginTop20} />
        <FeatureFlagged flag="userNotificationCenter">
          <NotificationCenterSectionContainer />
        </FeatureFlagged>
        <FeatureFlagged flag="userPaymentMethods">
          <LoggedIn>
            <PaymentSectionContainer />
          </LoggedIn>
        </FeatureFlagged>
        <UserFooterContainer />
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ spacer: { height: vp(16) } });
