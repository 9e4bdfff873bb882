import { useEffect, useEffectEvent, useState } from 'react';
import { IS_IOS } from '../constants';
import { type KeyboardEventName, listenToKeyboard } from './keyboardEvents';

interface KeyboardOptions {
  keyboardVisibleCallback?: () => void;
  keyboardHiddenCallback?: () => void;
  /** Read on the first render only. */
  isActive?: boolean;
}

/** True once the keyboard is fully shown. */
export function useIsKeyboardVisible(options: KeyboardOptions = {}) {
  return { isKeyboardVisible: useKeyboardState('keyboardDidShow', options) };
}

/** True as early as the phone tells: on an iPhone, when the keyboard starts to rise. */
export function useKeyboard() {
  return { keyboardShown: useKeyboardState(IS_IOS ? 'keyboardWillShow' : 'keyboardDidShow', {}) };
}

function useKeyboardState(
  showEvent: KeyboardEventName,
  { keyboardVisibleCallback, keyboardHiddenCallback, isActive = true }: KeyboardOptions,
): boolean {
  const [isShown, setIsShown] = useState(false);
  const [isListening] = useState(isActive);
  const report = useEffectEvent((shown: boolean) => {
    setIsShown(shown);
    (shown ? keyboardVisibleCallback : keyboardHiddenCallback)?.();
  });

  useEffect(() => {
    if (!isListening) return;
    const stops = [
      listenToKeyboard(showEvent, () => report(true)),
      listenToKeyboard('keyboardDidHide', () => report(false)),
    ];
    return () => stops.forEach((stop) => stop());
  }, [isListening, showEvent]);

  return isShown;
}
