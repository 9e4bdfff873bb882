import { useRef } from 'react';
import { useOnFocus } from '@/navigation/useOnFocus';

/** Calls back once per mount: the first time that `isDue` holds while the screen is focused. */
export function useOnceOnFocus(callback: () => void, isDue: boolean): void {
  const hasRun = useRef(false);
  useOnFocus(() => {
    if (hasRun.current) return;
    hasRun.current = true;
    callback();
  }, isDue);
}
