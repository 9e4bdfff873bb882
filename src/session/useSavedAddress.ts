import { useEffect } from 'react';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { syncSavedAddress } from './syncSavedAddress';

/** Looks at the account's addresses at the start, on each sign-in and on return to the foreground. */
export function useSavedAddress(): void {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const sync = () => {
    if (isLoggedIn) void dispatch(syncSavedAddress());
  };
  useEffect(sync, [dispatch, isLoggedIn]);
  useOnAppEntersForeground(sync);
}
