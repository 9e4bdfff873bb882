import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAddressesLazyQuery } from '@/api/operations.generated';
import { parseAddressToState } from '@/session/addressConversions';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/** The saved addresses, loaded on each focus; undefined for a guest and until the first response. */
export function useAddressList() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [load, { data }] = useAddressesLazyQuery({ fetchPolicy: 'no-cache' });
  useFocusEffect(
    useCallback(() => {
      if (isLoggedIn) void load();
    }, [isLoggedIn, load]),
  );

  const response = isLoggedIn ? data?.getUserAddresses : undefined;
  const addresses = response?.addresses?.map(parseAddressToState);
  const limit = response?.allowedMaxAddressCount ?? 0;
  return {
    addresses,
    limit,
    isLimitReached: limit > 0 && addresses !== undefined && addresses.length >= limit,
    reload: () => void load(),
  };
}
