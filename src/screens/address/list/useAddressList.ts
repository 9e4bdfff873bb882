import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAddressesLazyQuery } from '@/api/operations.generated';
import { parseAddressToState } from '@/session/addressConversions';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

const RETRY_DELAY_MS = 5000;

/** The saved addresses, loaded on each focus; undefined for a guest and until the first response. */
export function useAddressList() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [load, { data, error }] = useAddressesLazyQuery({ fetchPolicy: 'no-cache' });
  useFocusEffect(
    useCallback(() => {
      if (isLoggedIn) void load();
    }, [isLoggedIn, load]),
  );
  // Retries after a failure, five seconds later. Losing focus, logging out or a change of the
  // error clears the timer, so no retry fires from a screen the customer has left.
  useFocusEffect(
    useCallback(() => {
      if (!error || !isLoggedIn) return undefined;
      const timer = setTimeout(() => void load(), RETRY_DELAY_MS);
      return () => clearTimeout(timer);
    }, [error, isLoggedIn, load]),
  );

  // The query hook can still hold the last response after a logout, so the login state is checked
  // again here.
  const response = isLoggedIn ? data?.getUserAddresses : undefined;
  const addresses = response?.addresses?.map(parseAddressToState);
  // Zero stands for no known limit and never counts as reached. With a limit of 5, the fifth saved
  // address sets isLimitReached.
  const limit = response?.allowedMaxAddressCount ?? 0;
  return {
    addresses,
    limit,
    isLimitReached: limit > 0 && addresses !== undefined && addresses.length >= limit,
    reload: () => void load(),
  };
}
