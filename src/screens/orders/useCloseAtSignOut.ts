import { useEffect, useEffectEvent } from 'react';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/** For a screen that has nothing to show once its customer has signed out. */
export function useCloseAtSignOut(): void {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const close = useEffectEvent(useCloseSheet());
  useEffect(() => {
    if (!isLoggedIn) close();
  }, [isLoggedIn]);
}
