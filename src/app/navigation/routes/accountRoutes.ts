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
import { innerSheet, page, sheet, swipedSheet } from './routeEntry';

const staffRoutes = {
  PowerUserScreen: swipedSheet(() => PowerUserScreen),
  PlaygroundSheetScreen: sheet(() => PlaygroundSheetScreen),
  PlaygroundScreen: page(() => PlaygroundScreen, {
    headerShown: true,
    headerShadowVisible: false,
    headerTintColor: Colors.accentPrimary600,
    headerTitleStyle: Typography.h1,
    title: 'Playground',
  }),
};

export const accountRoutes = {
  UserPointsScreen: swipedSheet(() => UserPointsScreen),
  PointsExplanationScreen: page(() => PointsExplanationScreen, modalOptions),
  ReferralCodeScreen: swipedSheet(() => ReferralCodeScreen),
  ProgressiveProfilingScreen: sheet(() => ProgressiveProfilingScreen),
  ProgressiveProfilingInfoScreen: swipedSheet(() => ProgressiveProfilingInfoScreen),
  PrivacyPolicyScreen: sheet(() => PrivacyPolicyScreen),
  TermsOfUseScreen: sheet(() => TermsOfUseScreen),
  OpenHoursScreen: sheet(() => OpenHoursScreen),
  ChangeLanguageScreen: innerSheet(() => ChangeLanguageScreen),
  ...(buildSettings.POWER_USER ? staffRoutes : {}),
};
