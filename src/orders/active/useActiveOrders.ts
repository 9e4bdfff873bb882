import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { usePoll } from '@/lib/usePoll';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { selectMayHaveActiveOrders, selectPollInterval } from './activeOrdersSelectors';
import { loadActiveOrders } from './loadActiveOrders';

/** Keeps the customer's orders in progress in the store, polling while there may be any. */
export function useActiveOrders(): void {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const pollInterval = useAppSelector(selectPollInterval);
  const isPolling = useAppSelector(selectMayHaveActiveOrders) && isLoggedIn;

  useEffect(() => {
    if (!isLoggedIn) return undefined;
    const load = () => void dispatch(loadActiveOrders());
    // The customer may sign in on another screen, and see the orders tab before this one.
    load();
    return navigation.addListener('focus', load);
  }, [dispatch, navigation, isLoggedIn]);
  // One may have been placed on another phone.
  useOnAppEntersForeground(() => void dispatch(loadActiveOrders()));
  usePoll(() => void dispatch(loadActiveOrders()), isPolling ? pollInterval : null);
}
