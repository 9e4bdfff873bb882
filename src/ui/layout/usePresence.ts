import { useEffect, useEffectEvent } from 'react';
import { type SharedValue, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

interface PresenceTimes {
  enteringDelay?: number;
  /** 0 shows the element at once, whatever the delay. */
  enteringDuration: number;
  exitingDelay?: number;
  exitingDuration: number;
}

/** Animates from 0 to 1 on entering and back on exiting; calls `onGone` after the exit. */
export function usePresence(
  isPresent: boolean,
  { enteringDelay = 0, enteringDuration, exitingDelay = 0, exitingDuration }: PresenceTimes,
  onGone: () => void,
): SharedValue<number> {
  const presence = useSharedValue(isPresent && enteringDuration === 0 ? 1 : 0);
  const reportGone = useEffectEvent(onGone);

  useEffect(() => {
    if (isPresent) {
      const entering = withTiming(1, { duration: enteringDuration });
      presence.set(enteringDuration === 0 ? 1 : withDelay(enteringDelay, entering));
      return;
    }
    const gone = () => reportGone();
    const exiting = withTiming(0, { duration: exitingDuration }, (finished) => {
      'worklet';
      if (finished) scheduleOnRN(gone);
    });
    presence.set(withDelay(exitingDelay, exiting));
  }, [isPresent, presence, enteringDelay, enteringDuration, exitingDelay, exitingDuration]);

  return presence;
}
