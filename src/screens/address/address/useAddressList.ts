import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useAddressesQuery } from '@/api/operations.generated';
import { usePoll } from '@/lib/usePoll';
import { parseAddressToState } from '@/session/addressConversions';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

const RETRY_DELAY_MS = 5000;

/** The saved addresses, loaded on each focus; undefined for a guest and until the first response. */
export function useAddressList() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { data, error, loading, refetch } = useAddressesQuery({
    fetchPolicy: 'no-cache',
    skip: !isLoggedIn,
    refetchOnFocus: true,
  });
  usePoll(() => void refetch(), useIsFocused() && error ? RETRY_DELAY_MS : null);
  // Stays while the list is requested again: screen readers would say each failure anew.
  const [hasFailed, setHasFailed] = useState(false);
  if (!loading && hasFailed !== Boolean(error)) setHasFailed(Boolean(error));

  const addresses = data?.getUserAddresses?.addresses?.map(parseAddressToState);
  const limit = data?.getUserAddresses?.allowedMaxAddressCount ?? 0;
  return {
    addresses,
    isLoading: loading && !hasFailed,
    limit,
    isLimitReached: limit > 0 && addresses !== undefined && addresses.length >= limit,
    reload: () => {
      void refetch();
      setHasFailed(false);
    },
  };
}
