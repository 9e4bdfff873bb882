import { useGetCustomerDataLazyQuery } from '@/api/operations.generated';
import { useOnFocus } from '@/navigation/useOnFocus';

/** The balances as the server writes them, fetched on each focus; "0" after a failed request. */
export function useCustomerData() {
  const [load, { data, error, called, loading }] = useGetCustomerDataLazyQuery({
    fetchPolicy: 'no-cache',
  });
  useOnFocus(() => void load());
  const balances = error ? undefined : data?.getCustomerData;
  return {
    isLoading: !called || loading,
    points: balances?.pointsBalance?.currentBalance || '0',
    freeDeliveries: balances?.deliveryTokenBalance?.currentBalance || '0',
    wallet: balances?.refundWalletBalance?.currentBalance || '0',
  };
}
