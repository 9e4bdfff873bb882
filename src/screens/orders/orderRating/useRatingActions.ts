import { use, useRef, useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectOrder, selectRating } from '@/orders/rating/orderRatingSelectors';
import { setOrderRating } from '@/orders/rating/orderRatingSlice';
import { submitSupport } from '@/orders/rating/submitSupport';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { useRequest } from '@/state/useRequest';
import { OrderRatingStackNavigatorContext } from '../ratingFlow/OrderRatingStackNavigatorContext';
import { TOP_RATING, sendRating } from './sendRating';

export const asksForFeedback = (rating?: number) => rating !== undefined && rating < TOP_RATING;

/** What the rating sheet's stars, close control and Submit button do. */
export function useRatingActions() {
  const dispatch = useAppDispatch();
  const order = useAppSelector(selectOrder);
  const rating = useAppSelector(selectRating);
  const { onClose } = use(OrderRatingStackNavigatorContext);
  const latest = useRef<{ abort: () => void }>(undefined);
  const [hasReportFailed, setHasReportFailed] = useState(false);

  const send = (choice: Parameters<typeof sendRating>[0]) => {
    latest.current?.abort();
    latest.current = dispatch(sendRating(choice));
  };
  const changeRating = (stars: number) => {
    dispatch(setOrderRating(stars));
    setHasReportFailed(false);
    if (order) send({ order, rating: stars });
    else LOG.warn('OrderRatingContainer onChangeRating missing order');
  };
  const close = (showThanks: boolean) => {
    onClose(showThanks);
    if (!order) LOG.warn('OrderRatingContainer onClose missing order');
    else if (rating === undefined) send({ order });
  };

  const [sendReport, isReporting] = useRequest(() => dispatch(submitSupport()).unwrap(), {
    onDone: (isAccepted) => {
      // Closing would drop the feedback, and thank the customer for a report that nobody has got.
      if (!isAccepted) return setHasReportFailed(true);
      AnalyticsService.trackOrderSupportSubmitted({
        'Order ID': order?.orderId,
        'Rating level': rating,
      });
      close(true);
    },
    onError: () => setHasReportFailed(true),
  });
  const submit = () => {
    if (!asksForFeedback(rating)) close(true);
    else if (order) sendReport();
    else LOG.warn('OrderRatingContainer onSubmitSupport missing order');
  };

  return { changeRating, close, submit, isReporting, hasReportFailed };
}
