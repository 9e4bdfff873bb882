import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/useStableCallback';
import { resetCategoryTab } from '@/navigation/resetCategoryTab';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { WINDOW_HEIGHT } from '@/platform/constants';
import { dispatch, getState } from '@/state/access';
import { selectChosenAssortment, selectCurrentAssortmentSwitching } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { Icon } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';

const START_DELAY_MS = 150;
const DURATION_MS = 500;
/** The logo stays this long after the switch, while home loads behind it. */
const HOME_DELAY_MS = 850;
const PLUS_LOGO_SIZE = vp(260);
const LOGO_START_OFFSET = WINDOW_HEIGHT + PLUS_LOGO_SIZE;
const CIRCLE_SIZE = WINDOW_HEIGHT * 1.01;

/** Shows the chosen assortment's logo, switches to that assortment and returns home. */
export function TovuPlusCoreSelectedAnimationScreen() {
  const params = useRouteParams<'TovuPlusCoreSelectedAnimationScreen'>();
  const isPlus = params.isTovuPlusModeSelected;
  const complete = useCompleteSwitch(isPlus ? AssortmentType.Plus : AssortmentType.Core);
  const progress = useSharedValue(1);

  useFocusEffect(
    useCallback(() => {
      // A cancelled animation completes too, or `currentAssortmentSwitching` would stay on.
      const shrink = withTiming(0, { duration: DURATION_MS, easing: Easing.ease }, () => {
        'worklet';
        scheduleOnRN(complete);
      });
      progress.set(withDelay(START_DELAY_MS, shrink));
      return () => cancelAnimation(progress);
    }, [progress, complete]),
  );

  const circleStyle = useAnimatedStyle(
    () => ({ transform: [{ scale: progress.get() }] }),
    [progress],
  );
  // Half the offset: the logo is centred between that offset and the bottom of the screen.
  const logoStyle = useAnimatedStyle(
    () => ({ transform: [{ translateY: (progress.get() * LOGO_START_OFFSET) / 2 }] }),
    [progress],
  );

  const backgroundColor = isPlus ? Colors.brandSecondary200 : Colors.accentPrimary600;
  return (
    <View style={styles.screen}>
      <Animated.View style={[styles.circle, { backgroundColor }, circleStyle]} />
      <Animated.View style={logoStyle}>
        {isPlus ? (
          <Icon name="tovu-plus-logo" size={PLUS_LOGO_SIZE} />
        ) : (
          <Icon name="logo-large" size={vp(200)} />
        )}
      </Animated.View>
    </View>
  );
}

function useCompleteSwitch(assortmentType: AssortmentType) {
  const navigation = useNavigation();
  const navigateToHome = useNavigateToHomeScreen();
  return useStableCallback(() => {
    resetCategoryTab(navigation);
    setTimeout(() => navigateToHome(), HOME_DELAY_MS);
    // An awaited assortment may have returned during the animation, and the switch must end anyway.
    const isSwitching = selectCurrentAssortmentSwitching(getState());
    if (isSwitching || selectChosenAssortment(getState()) !== assortmentType) {
      dispatch(updateCurrentAssortment({ assortmentType }));
    }
  });
}

const styles = StyleSheet.create({
  screen: { ...Styles.flexCenterContent, overflow: 'hidden', backgroundColor: Colors.white },
  circle: {
    position: 'absolute',
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
  },
});
