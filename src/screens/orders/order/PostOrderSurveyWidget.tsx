import { StyleSheet } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import {
  selectActiveOrderSurveyContainer,
  selectCurrentUserSurvey,
} from '@/catalog/editorials/editorialsSelectors';
import type { UserSurvey } from '@/catalog/editorials/userSurvey';
import { ProgressiveProfilingWidget } from '@/screens/account';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { vp } from '@/ui/theme';
import { useOnceOnFocus } from './useOnceOnFocus';

export function PostOrderSurveyWidget({
  onInfoPress,
}: {
  onInfoPress: (survey: UserSurvey) => void;
}) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isEnabled = useFeatureFlag('showProgressiveProfiling_PostOrder');
  const isScheduled = useAppSelector((state) => Boolean(selectActiveOrderSurveyContainer(state)));
  const hasSurvey = useAppSelector((state) => Boolean(selectCurrentUserSurvey(state).survey));
  const isShown = isLoggedIn && isEnabled && isScheduled;
  useOnceOnFocus(() => AnalyticsService.trackProgressiveProfilingViewed(), isShown && hasSurvey);

  if (!isShown) return null;
  return <ProgressiveProfilingWidget onInfoPress={onInfoPress} containerStyle={styles.card} />;
}

const styles = StyleSheet.create({ card: { marginTop: vp(20), marginHorizontal: vp(20) } });
