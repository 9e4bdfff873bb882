import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../access';
import { selectIsLoggedIn } from './sessionSelectors';

/** Calls back when the customer signs in or out, but not on mount. */
export function useLoginStateChanged(callback: (isLoggedIn: boolean) => void): void {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const previous = useRef(isLoggedIn);
  const report = useEffectEvent(callback);
  useEffect(() => {
    if (previous.current === isLoggedIn) return;
    previous.current = isLoggedIn;
    report(isLoggedIn);
  }, [isLoggedIn]);
}
