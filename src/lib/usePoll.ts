import { useEffect, useEffectEvent } from 'react';

/** Calls the latest `callback` after each interval while mounted; null stops the polling. */
export function usePoll(callback: () => void, intervalMs: number | null): void {
  const tick = useEffectEvent(callback);
  useEffect(() => {
    if (intervalMs === null) return;
    const timer = setInterval(() => tick(), intervalMs);
    return () => clearInterval(timer);
  }, [intervalMs]);
}
