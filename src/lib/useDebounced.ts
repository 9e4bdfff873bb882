import { debounce } from 'es-toolkit/function/debounce';
import { useMemo } from 'react';
import { useStableCallback } from './useStableCallback';

/**
 * Calls the latest `callback` once `waitMs` have passed without another call. A pending call still
 * runs after unmount, so that the customer's last tap is not lost; `cancel()` drops it.
 */
export function useDebounced<Args extends unknown[]>(
  callback: (...args: Args) => void,
  waitMs: number,
) {
  const stable = useStableCallback(callback);
  return useMemo(() => debounce(stable, waitMs), [stable, waitMs]);
}
