import { useGetCustomerDataQuery } from '@/api/operations.generated';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/**
 * The balances as the server writes them, fetched on each focus and never stored: an old one would be
 * taken for what can be spent now. "0" until one is known; `isLoading` and `error` tell why.
 */
export function useCustomerData() {
  const { data, loading, error, refetch } = useGetCustomerDataQuery({
    fetchPolicy: 'no-cache',
    skip: !useAppSelector(selectIsLoggedIn),
    refetchOnFocus: true,
  });
  const balances = data?.getCustomerData;
  return {
    isLoading: loading && !data,
    error: data ? undefined : error,
    retry: () => void refetch(),
    points: balances?.pointsBalance?.currentBalance || '0',
    freeDeliveries: balances?.deliveryTokenBalance?.currentBalance || '0',
    wallet: balances?.refundWalletBalance?.currentBalance || '0',
  };
}
