import { useEffect, useEffectEvent } from 'react';
import { networkChanges } from './deduplicationLink';

/** Whoever comes out of a tunnel finds what they have asked for there. */
export function useAskAgain(hasFailed: boolean, ask: () => void): void {
  const askAgain = useEffectEvent(ask);
  useEffect(() => {
    if (!hasFailed) return undefined;
    const subscription = networkChanges.subscribe(() => askAgain());
    return () => subscription.unsubscribe();
  }, [hasFailed]);
}
