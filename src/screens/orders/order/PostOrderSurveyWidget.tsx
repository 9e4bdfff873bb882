import { StyleSheet } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import {
  selectActiveOrderSurveyContainer,
  selectCurrentUserSurvey,
} from '@/catalog/editorials/editorialsSelectors';
import { ProgressiveProfilingWidget } from '@/screens/account';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { vp } from '@/ui/theme';
import { useOnceOnFocus } from '../useOnceOnFocus';

function useIsSurveyOffered(): boolean {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isEnabled = useFeatureFlag('showProgressiveProfiling_PostOrder');
  const isScheduled = useAppSelector((state) => Boolean(selectActiveOrderSurveyContainer(state)));
  return isLoggedIn && isEnabled && isScheduled;
}

/** Once per visit. Not for the widget itself to call, since the PIX view unmounts it. */
export function useTrackSurveyViewed({ isCovered }: { isCovered: boolean }): void {
  const isOffered = useIsSurveyOffered();
  const hasSurvey = useAppSelector((state) => Boolean(selectCurrentUserSurvey(state).survey));
  const isShown = isOffered && hasSurvey && !isCovered;
  useOnceOnFocus(() => AnalyticsService.trackProgressiveProfilingViewed(), isShown);
}

export function PostOrderSurveyWidget() {
  const isOffered = useIsSurveyOffered();
  if (!isOffered) return null;
  return <ProgressiveProfilingWidget containerStyle={styles.card} />;
}

const styles = StyleSheet.create({ card: { marginTop: vp(20), marginHorizontal: vp(20) } });
