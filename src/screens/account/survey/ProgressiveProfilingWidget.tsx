import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { selectCurrentUserSurvey } from '@/catalog/editorials/editorialsSelectors';
import { useStableCallback } from '@/lib/useStableCallback';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { useAppSelector } from '@/state/access';
import { generateTestID } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { ProgressiveProfilingContainer } from './ProgressiveProfilingContainer';
import { useCurrentUserSurvey } from './useCurrentUserSurvey';

const THANK_YOU_MS = 3000;
const FADE_MS = 700;

/** A card that asks the survey's current question in place. */
export function ProgressiveProfilingWidget({
  containerStyle,
  isCovered,
}: {
  containerStyle?: StyleProp<ViewStyle>;
  /** Whether a skeleton hides the card. */
  isCovered?: () => boolean;
}) {
  const isMissing = useAppSelector((state) => !selectCurrentUserSurvey(state).survey);
  // Asking again once a survey is complete would open the next one under the finger.
  const [shouldFetch] = useState(isMissing);
  const {
    currentUserSurvey: survey,
    isSurveyComplete,
    ...state
  } = useCurrentUserSurvey(shouldFetch);
  const fade = useFadeOut(isSurveyComplete, state.clearCurrentUserSurvey);
  const place = useRef<ComponentRef<typeof View>>(null);
  // Opening in sight, the card would push all that is below it along.
  const isOpen = useHeldInSight(!isMissing, place, { isCovered });
  if (!isOpen || !survey) return <View ref={place} collapsable={false} />;

  return (
    <Animated.View
      {...generateTestID('progressive-profiling-widget')}
      style={[styles.card, containerStyle, fade]}
    >
      <ProgressiveProfilingContainer
        isWidget
        survey={survey}
        selectedQuestionIndex={state.selectedQuestionIndex}
        isSurveyComplete={isSurveyComplete}
        hasError={state.hasError}
        updateCurrentSurveyProgress={state.updateCurrentSurveyProgress}
      />
    </Animated.View>
  );
}

function useFadeOut(isComplete: boolean, onFaded: () => void) {
  const opacity = useSharedValue(1);
  const finish = useStableCallback(() => {
    if (isComplete) onFaded();
  });

  useEffect(() => {
    const change = withTiming(isComplete ? 0 : 1, { duration: FADE_MS }, (isFinished) => {
      if (isFinished) scheduleOnRN(finish);
    });
    // Reduced motion would skip the delay, and the thank-you view with it.
    opacity.set(withDelay(isComplete ? THANK_YOU_MS : 1, change, ReduceMotion.Never));
  }, [isComplete, opacity, finish]);

  return useAnimatedStyle(() => ({ opacity: opacity.get() }), [opacity]);
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: vp(16),
    padding: vp(16),
    borderRadius: 16,
    backgroundColor: Colors.accentPrimary500,
  },
});
