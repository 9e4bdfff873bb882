import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

function useAppStateChanges(listener: (state: AppStateStatus) => void): void {
  const report = useEffectEvent(listener);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => report(state));
    return () => subscription.remove();
  }, []);
}

/** Calls back each time the customer returns to the app. */
export function useOnAppEntersForeground(callback: () => void): { activeAppState: AppStateStatus } {
  const [activeAppState, setActiveAppState] = useState(AppState.currentState as AppStateStatus);
  const last = useRef(activeAppState);
  useAppStateChanges((state) => {
    const wasInBackground = last.current === 'inactive' || last.current === 'background';
    last.current = state;
    setActiveAppState(state);
    if (wasInBackground && state === 'active') callback();
  });
  return { activeAppState };
}

/** Calls back when the app goes to the background; the "inactive" state does not count. */
export function useOnAppEntersBackground(callback: () => void): void {
  useAppStateChanges((state) => {
    if (state === 'background') callback();
  });
}

/** After a shorter absence, a finger still knows what it was about to press. */
const LONG_ABSENCE_MS = 60_000;
/** For so long after a longer one, nobody aims at anything yet. */
const ARRIVAL_MS = 2000;

/** Whether the customer has just come back after a while: what has changed meanwhile may be shown. */
export function useIsBack(): () => boolean {
  const leftAt = useRef(Infinity);
  const isBackUntil = useRef(0);
  useAppStateChanges((state) => {
    if (state === 'background') leftAt.current = Date.now();
    if (state !== 'active') return;
    if (Date.now() > leftAt.current + LONG_ABSENCE_MS)
      isBackUntil.current = Date.now() + ARRIVAL_MS;
    leftAt.current = Infinity;
  });
  return () => Date.now() < isBackUntil.current;
}
