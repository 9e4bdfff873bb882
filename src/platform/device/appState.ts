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
