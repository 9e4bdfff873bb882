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
 * aims at waits for that. Above the window it counts as seen, since a change of its height would move
 * all that is below.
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
  const isHidden = useEffectEvent(() => isCovered() || !navigation.isFocused());
  useEffect(() => {
    if (!isWaiting) return undefined;
    let isOver = false;
    const check = () => {
      if (isHidden() || !view.current) {
        finish();
        return;
      }
      view.current.measureInWindow((_x, y, width, height) => {
        const isInHiddenTab = !width && !height;
        if (!isOver && (isInHiddenTab || y >= Dimensions.get('window').height)) finish();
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
