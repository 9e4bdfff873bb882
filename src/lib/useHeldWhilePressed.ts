import { useRef, useState } from 'react';

/** A browser sends a finger's click only after the finger has left, and by then at the latest. */
const CLICK_DELAY_MS = 300;

/**
 * What a list shows: the newest entries, except while one of them is pressed. Then they stay, since
 * a press on an entry that moves or goes away is lost. Belongs in a component that is removed with
 * the list: an entry that is removed under the finger never tells that the press has ended.
 */
export function useHeldWhilePressed<Entries>(newest: Entries) {
  const [held, setHeld] = useState<{ entries: Entries }>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = held ? held.entries : newest;

  /** The props of an entry that can be pressed. */
  const holdDuring = (onPress: () => void) => ({
    onPressIn: () => {
      clearTimeout(timer.current);
      setHeld({ entries: shown });
    },
    onPressOut: () => {
      timer.current = setTimeout(() => setHeld(undefined), CLICK_DELAY_MS);
    },
    onPress: () => {
      setHeld(undefined);
      onPress();
    },
  });
  return [shown, holdDuring] as const;
}
