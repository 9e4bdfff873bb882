import { useEffect, useEffectEvent } from 'react';
import { usePrevious } from '@/lib/usePrevious';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/** Calls back when the customer is signed out during what `isActive` stands for. */
export function useOnSessionEnd(onEnd: () => void, isActive = true): void {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const wasLoggedIn = usePrevious(isLoggedIn);
  // The sign-out ends it too, perhaps before this render.
  const wasActive = usePrevious(isActive);
  const hasEnded = wasLoggedIn && !isLoggedIn && (isActive || wasActive);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (hasEnded) end();
  }, [hasEnded]);
}
