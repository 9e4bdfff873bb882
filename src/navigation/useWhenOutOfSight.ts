import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { Dimensions } from 'react-native';

const CHECK_INTERVAL_MS = 500;

/** A view, or a lane's handle. */
export interface Measurable {
  measureInWindow: (done: (x: number, y: number, width: number, height: number) => void) => void;
}

/**
 * While `isWaiting`, calls back as soon as nobody sees `view`: a change that would move what a finger
 * aims at waits for that. Above the window it counts as seen, even once the screen is left: a change of
 * its height would move all that is below, and the customer would return to another place.
 */
export function useWhenOutOfSight(
  view: RefObject<Measurable | null>,
  isWaiting: boolean,
  callback: () => void,
  /** Whether a skeleton covers the screen. */
  isCovered: () => boolean = () => false,
): void {
  const navigation = useNavigation();
  const finish = useEffectEvent(callback);
  const isSkeletonShown = useEffectEvent(isCovered);
  useEffect(() => {
    if (!isWaiting) return undefined;
    let isOver = false;
    let isAbove = false;
    const check = () => {
      if (isSkeletonShown() || !view.current) {
        finish();
        return;
      }
      if (!navigation.isFocused()) {
        if (!isAbove) finish();
        return;
      }
      view.current.measureInWindow((_x, y, width, height) => {
        const isInHiddenTab = !width && !height;
        // A hidden view has no place, so what counts is where it was.
        if (!isInHiddenTab) isAbove = y < 0 && y + height <= 0;
        const isBelow = y >= Dimensions.get('window').height;
        if (!isOver && (isBelow || (isInHiddenTab && !isAbove))) finish();
      });
    };
    check();
    const timer = setInterval(check, CHECK_INTERVAL_MS);
    const removeListener = navigation.addListener('blur', check);
    return () => {
      isOver = true;
      clearInterval(timer);
      removeListener();
    };
  }, [isWaiting, view, navigation]);
}
