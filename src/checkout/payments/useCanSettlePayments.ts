import { selectCartVersion } from '@/cart/cartSelectors';
import { useAppSelector } from '@/state/access';
import { selectUserId } from '@/state/user/userSelectors';

/**
 * Whether the start has brought back the customer, whose payments are stored by their ID, and the
 * cart. It has its version once it is restored; before that, its units could not be taken out.
 */
export const useCanSettlePayments = (): boolean =>
  useAppSelector((state) => Boolean(selectUserId(state)) && Boolean(selectCartVersion(state)));
