import { throttle } from 'es-toolkit/function/throttle';
import { useMemo } from 'react';
import { useStableCallback } from './useStableCallback';

/**
 * Calls the latest `callback` at once and ignores further calls for `waitMs`. With `trailing`, the
 * last ignored call runs when the wait ends.
 */
export function useThrottled<Args extends unknown[]>(
  callback: (...args: Args) => void,
  waitMs: number,
  { trailing = false } = {},
) {
  const stable = useStableCallback(callback);
  return useMemo(
    () => throttle(stable, waitMs, { edges: trailing ? ['leading', 'trailing'] : ['leading'] }),
    [stable, waitMs, trailing],
  );
}
