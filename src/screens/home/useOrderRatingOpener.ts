import { useEffect } from 'react';
import { openRatingFlow, useIsChoosingAssortment } from '@/navigation/orderRatingRoute';
import { selectOrder } from '@/orders/rating/orderRatingSelectors';
import { useAppSelector } from '@/state/access';
import { OrderRatingStatus } from '@/state/schemaEnums.generated';

/** Opens the rating flow for a held order that is unrated, whether or not home is focused. */
export function useOrderRatingOpener(): void {
  const order = useAppSelector(selectOrder);
  const isChoosingAssortment = useIsChoosingAssortment();
  useEffect(() => {
    if (order?.rating.status === OrderRatingStatus.Unrated && !isChoosingAssortment)
      openRatingFlow();
  }, [order, isChoosingAssortment]);
}
