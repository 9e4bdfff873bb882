import { useEffect, useEffectEvent } from 'react';
import { networkChanges } from './repeatingLink';

/**
 * Asks again for what a customer has seen fail once there is another network. On a timer, as for what the
 * app needs (`askAgain`), the way to ask again would come and go under the finger.
 */
export function useAskOnNewNetwork(hasFailed: boolean, ask: () => void): void {
  const askAgain = useEffectEvent(ask);
  useEffect(() => {
    if (!hasFailed) return undefined;
    const subscription = networkChanges.subscribe(() => askAgain());
    return () => subscription.unsubscribe();
  }, [hasFailed]);
}
