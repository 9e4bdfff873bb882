import { delay } from 'es-toolkit/promise/delay';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { OrderRatingInput } from '@/api/operations.generated';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { mutateRateOrder } from '@/api/services/order';
import { currentIntl } from '@/i18n/currentIntl';
import { selectOrder } from '@/orders/rating/orderRatingSelectors';
import { setOrderRating } from '@/orders/rating/orderRatingSlice';
import { showAlert } from '@/platform/device/alert';
import { requestStoreReview } from '@/platform/services/storeReview';
import { LOG } from '@/state/log/logger';
import { MutationResultStatus, OrderRatingStatusInput } from '@/state/schemaEnums.generated';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import { handBack } from '../ratingFlow/handBack';

const SEND_DELAY_MS = 750;
export const TOP_RATING = 5;

/** Resolves to whether the server has accepted it. */
const rateOrder = createCustomerThunk(
  'orderRating/rateOrder',
  async (orderRating: OrderRatingInput): Promise<boolean> => {
    const response = await mutateRateOrder(orderRating).catch(() => undefined);
    const { status, error } = response?.data?.rateOrder ?? {};
    if (status === MutationResultStatus.Failure)
      LOG.warn('OrderRatingScreen failed to set order status or rate order', error);
    return status === MutationResultStatus.Success;
  },
);

/**
 * Sends the stars, or a dismissal without them, after a pause in which newer stars can abort it. It
 * goes on when the sheet closes. The customer has been thanked by then, so stars that fail raise an
 * alert, which offers a retry.
 */
export const sendRating = createCustomerThunk(
  'orderRating/sendRating',
  async (
    { order, rating }: { order: HistoricalOrder; rating?: number },
    { dispatch, getState, signal },
  ) => {
    await delay(SEND_DELAY_MS, { signal });
    const { orderId } = order;
    const status = rating ? OrderRatingStatusInput.Rated : OrderRatingStatusInput.Dismissed;
    const send = () => dispatch(rateOrder({ orderId, rating, status })).unwrap();
    let response = send();
    track(orderId, rating);
    while (!(await response)) {
      if (!rating || signal.aborted) return;
      if (!(await wantsRetry())) {
        // The past order and an open sheet show no stars then, so that they can be given again.
        if (selectOrder(getState())?.orderId === orderId) dispatch(setOrderRating(undefined));
        return handBack('PastOrderScreen', order);
      }
      response = send();
    }
    if (rating === TOP_RATING && !signal.aborted) await requestStoreReview();
  },
);

function track(orderId: string, rating?: number): void {
  const attributes = { 'Order ID': orderId };
  if (rating) AnalyticsService.trackOrderRatingSubmitted({ ...attributes, 'Rating level': rating });
  else AnalyticsService.trackOrderRatingDismissed(attributes);
}

const wantsRetry = () =>
  new Promise<boolean>((resolve) => {
    const { formatMessage } = currentIntl;
    showAlert(formatMessage({ defaultMessage: "We couldn't save your rating" }), undefined, [
      {
        text: formatMessage({ defaultMessage: 'Not now' }),
        style: 'cancel',
        onPress: () => resolve(false),
      },
      {
        text: formatMessage({ defaultMessage: 'Try Again' }),
        onPress: () => resolve(true),
      },
    ]);
  });
