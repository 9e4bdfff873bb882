import type { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { type AppThunk, useAppDispatch } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { useIsAnyInFlight } from '../../checkoutHooks';

type Change = AppThunk<{ unwrap: () => Promise<unknown> }>;

/** The props of a row that applies a benefit to the order or takes it off. */
export function useBenefitSwitch(status: CheckoutStatuses, change: (isOn: boolean) => Change) {
  const dispatch = useAppDispatch();
  const [onToggleChange] = useRequest((isOn: boolean) => dispatch(change(isOn)).unwrap());
  // The store's mark ends in the same render that shows the new order; `isRunning` ends one later,
  // and the switch would jump back for a moment.
  return { loading: useIsAnyInFlight([status]), onToggleChange };
}
