import { selectChoices } from '@/checkout/state/checkoutSelectors';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';

type Change = AppThunk<{ unwrap: () => Promise<unknown> }>;

interface Benefit {
  choice: 'usesPoints' | 'usesWallet' | 'usesFreeDelivery';
  /** Whether the order has it. */
  isUsed: boolean;
  change: (isOn: boolean) => Change;
}

/** The props of a row that applies a benefit to the order or takes it off. */
export function useBenefitSwitch({ choice, isUsed, change }: Benefit) {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector((state) => selectChoices(state)[choice]);
  const [onToggleChange, loading] = useRequest((isOn: boolean) => dispatch(change(isOn)).unwrap());
  // The order may lack what was chosen. The customer can do without it by switching it off.
  return { loading, onToggleChange, toggleEnabled: chosen ?? isUsed };
}
