import { modalOptions } from '@/navigation/screenOptions';
import { PlaygroundScreen } from '@/screens/account/PlaygroundScreen';
import { PlaygroundSheetScreen } from '@/screens/account/PlaygroundSheetScreen';
import { PowerUserScreen } from '@/screens/account/PowerUserScreen';
import { ProgressiveProfilingInfoScreen } from '@/screens/account/ProgressiveProfilingInfoScreen';
import { ProgressiveProfilingScreen } from '@/screens/account/ProgressiveProfilingScreen';
import { Colors, Typography } from '@/ui/theme';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, innerSheet, page, sheet, swipedSheet } from './routeEntry';

export const accountRoutes: RouteEntry[] = [
  swipedSheet('UserPointsScreen', PlaceholderScreen),
  page('PointsExplanationScreen', PlaceholderScreen, modalOptions),
  swipedSheet('ReferralCodeScreen', PlaceholderScreen),
  sheet('ProgressiveProfilingScreen', ProgressiveProfilingScreen),
  swipedSheet('ProgressiveProfilingInfoScreen', ProgressiveProfilingInfoScreen),
  sheet('PrivacyPolicyScreen', PlaceholderScreen),
  sheet('TermsOfUseScreen', PlaceholderScreen),
  sheet('OpenHoursScreen', PlaceholderScreen),
  innerSheet('ChangeLanguageScreen', PlaceholderScreen),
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
