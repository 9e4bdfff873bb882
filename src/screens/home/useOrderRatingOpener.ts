import { useEffect } from 'react';
import { openRatingFlow, useMustRatingWait } from '@/navigation/orderRatingRoute';
import { selectOrder } from '@/orders/rating/orderRatingSelectors';
import { useAppSelector } from '@/state/access';
import { OrderRatingStatus } from '@/state/schemaEnums.generated';

/** Opens the rating flow for a held order that is unrated, whether or not home is focused. */
export function useOrderRatingOpener(): void {
  const order = useAppSelector(selectOrder);
  const mustWait = useMustRatingWait();
  useEffect(() => {
    if (order?.rating.status === OrderRatingStatus.Unrated && !mustWait) openRatingFlow();
  }, [order, mustWait]);
}
