import { use, useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectOrder, selectRating } from '@/orders/rating/orderRatingSelectors';
import { setOrderRating } from '@/orders/rating/orderRatingSlice';
import { submitSupport } from '@/orders/rating/submitSupport';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { OrderRatingStatusInput } from '@/state/enums/serverEnumerations';
import { LOG } from '@/state/log/logger';
import { handBack } from './handBack';
import { OrderRatingStackNavigatorContext } from './OrderRatingStackNavigatorContext';
import { TOP_RATING, useSendRating } from './useSendRating';

export const asksForFeedback = (rating?: number) => rating !== undefined && rating < TOP_RATING;

/** What the rating sheet's stars, close control and Submit button do. */
export function useRatingActions() {
  const dispatch = useAppDispatch();
  const order = useAppSelector(selectOrder);
  const orderId = order?.orderId;
  const rating = useAppSelector(selectRating);
  const { onClose } = use(OrderRatingStackNavigatorContext);
  // Stars that were not saved leave the sheet and the past order, so that they can be given again.
  const sendRating = useSendRating(() => {
    if (selectOrder(getState())?.orderId === orderId) dispatch(setOrderRating(undefined));
    if (order) handBack('PastOrderScreen', order);
  });
  const [report, setReport] = useState<'unsent' | 'sending' | 'failed'>('unsent');

  const changeRating = (stars: number) => {
    dispatch(setOrderRating(stars));
    if (report === 'failed') setReport('unsent');
    if (orderId) sendRating({ orderId, rating: stars, status: OrderRatingStatusInput.Rated });
    else LOG.warn('OrderRatingContainer onChangeRating missing order');
  };

  const close = (showThanks: boolean) => {
    onClose(showThanks);
    if (!orderId) LOG.warn('OrderRatingContainer onClose missing order');
    else if (rating === undefined)
      sendRating({ orderId, status: OrderRatingStatusInput.Dismissed });
  };

  const submit = async () => {
    if (!asksForFeedback(rating)) return close(true);
    if (!orderId) return LOG.warn('OrderRatingContainer onSubmitSupport missing order');
    setReport('sending');
    const { payload: isAccepted } = await dispatch(submitSupport());
    // Closing would drop the feedback, and thank the customer for a report that nobody has got.
    if (!isAccepted) return setReport('failed');
    AnalyticsService.trackOrderSupportSubmitted({ 'Order ID': orderId, 'Rating level': rating });
    close(true);
  };

  return { changeRating, close, submit, report };
}
