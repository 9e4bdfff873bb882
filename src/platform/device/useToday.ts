import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** The start of today where the phone is. */
const startOfToday = () => new Date().setHours(0, 0, 0, 0);

function followDays(onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  function check() {
    onChange();
    clearTimeout(timer);
    timer = setTimeout(check, new Date().setHours(24, 0, 0, 0) - Date.now());
  }
  check();
  // Timers stop while the app is in the background.
  const subscription = AppState.addEventListener('change', check);
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
}

/**
 * The start of today, as a timestamp that changes at midnight. A text that names a day needs it as
 * an argument: React keeps what a component has computed until its input changes.
 */
export const useToday = (): number => useSyncExternalStore(followDays, startOfToday);
