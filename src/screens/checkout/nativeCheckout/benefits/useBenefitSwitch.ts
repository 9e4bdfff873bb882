import type { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { selectChoices } from '@/checkout/state/checkoutSelectors';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { useIsAnyInFlight } from '../../checkoutHooks';

type Change = AppThunk<{ unwrap: () => Promise<unknown> }>;

interface Benefit {
  status: CheckoutStatuses;
  choice: 'usesPoints' | 'usesWallet' | 'usesFreeDelivery';
  /** Whether the order has it. */
  isUsed: boolean;
  change: (isOn: boolean) => Change;
}

/** The props of a row that applies a benefit to the order or takes it off. */
export function useBenefitSwitch({ status, choice, isUsed, change }: Benefit) {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector((state) => selectChoices(state)[choice]);
  const loading = useIsAnyInFlight([status]);
  const [onToggleChange] = useRequest((isOn: boolean) => dispatch(change(isOn)).unwrap());
  // The store's mark ends in the same render that shows the new order; `isRunning` ends one later,
  // and the switch would jump back for a moment.
  return {
    loading,
    onToggleChange,
    // While it loads, the row shows the opposite. Afterwards the order may still lack the benefit, and
    // the customer can do without it by switching it off.
    toggleEnabled: loading ? isUsed : (chosen ?? isUsed),
  };
}
