import { modalOptions } from '@/navigation/screenOptions';
import { buildSettings } from '@/platform/buildSettings';
import { ChangeLanguageScreen } from '@/screens/account/changeLanguage/ChangeLanguageScreen';
import { PrivacyPolicyScreen, TermsOfUseScreen } from '@/screens/account/legal/legalScreens';
import { OpenHoursScreen } from '@/screens/account/openHours/OpenHoursScreen';
import { PlaygroundScreen } from '@/screens/account/playground/PlaygroundScreen';
import { PlaygroundSheetScreen } from '@/screens/account/playgroundSheet/PlaygroundSheetScreen';
import { PointsExplanationScreen } from '@/screens/account/pointsExplanation/PointsExplanationScreen';
import { PowerUserScreen } from '@/screens/account/powerUser/PowerUserScreen';
import { ProgressiveProfilingScreen } from '@/screens/account/progressiveProfiling/ProgressiveProfilingScreen';
import { ProgressiveProfilingInfoScreen } from '@/screens/account/progressiveProfilingInfo/ProgressiveProfilingInfoScreen';
import { ReferralCodeScreen } from '@/screens/account/referralCode/ReferralCodeScreen';
import { UserPointsScreen } from '@/screens/account/userPoints/UserPointsScreen';
import { Colors, Typography } from '@/ui/theme';
import { type RouteEntry, innerSheet, page, sheet, swipedSheet } from './routeEntry';

const staffRoutes = [
  swipedSheet('PowerUserScreen', PowerUserScreen),
  sheet('PlaygroundSheetScreen', PlaygroundSheetScreen),
  page('PlaygroundScreen', PlaygroundScreen, {
    headerShown: true,
    headerShadowVisible: false,
    headerTintColor: Colors.accentPrimary600,
    headerTitleStyle: Typography.h1,
    title: 'Playground',
  }),
];

export const accountRoutes: RouteEntry[] = [
  swipedSheet('UserPointsScreen', UserPointsScreen),
  page('PointsExplanationScreen', PointsExplanationScreen, modalOptions),
  swipedSheet('ReferralCodeScreen', ReferralCodeScreen),
  sheet('ProgressiveProfilingScreen', ProgressiveProfilingScreen),
  swipedSheet('ProgressiveProfilingInfoScreen', ProgressiveProfilingInfoScreen),
  sheet('PrivacyPolicyScreen', PrivacyPolicyScreen),
  sheet('TermsOfUseScreen', TermsOfUseScreen),
  sheet('OpenHoursScreen', OpenHoursScreen),
  innerSheet('ChangeLanguageScreen', ChangeLanguageScreen),
  ...(buildSettings.POWER_USER ? staffRoutes : []),
];
