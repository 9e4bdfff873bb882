/*
 * Rotates the icon through a shared value, started by an effect and cancelled on unmount.
 */
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { Icon } from '../images/Icon';

const DELAY_MS = 500;
const SWING_MS = 100;
const SWING_DEGREES = 10;
const SWINGS = 6;

/** A bin that shakes once, shortly after it mounts. */
export function AnimatedTrashIcon() {
  const degrees = useSharedValue(0);
  const turned = useAnimatedStyle(
    () => ({ transform: [{ rotate: `${degrees.get()}deg` }] }),
    [degrees],
  );
  useEffect(() => {
    // Turns to -10 degrees in 50 ms, makes six swings of 100 ms that alternate between 10 and -10,
    // and returns to 0 in 50 ms: 700 ms in all. The half-length ends keep the speed even.
    const shake = withSequence(
      withTiming(-SWING_DEGREES, { duration: SWING_MS / 2 }),
      withRepeat(withTiming(SWING_DEGREES, { duration: SWING_MS }), SWINGS, true),
      withTiming(0, { duration: SWING_MS / 2 }),
    );
    degrees.set(withDelay(DELAY_MS, shake));
    return () => cancelAnimation(degrees);
  }, [degrees]);

  return (
    <Animated.View style={turned}>
      <Icon name="trash" size={60} />
    </Animated.View>
  );
}
