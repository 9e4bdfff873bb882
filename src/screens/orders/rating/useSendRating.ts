import { AnalyticsService } from '@/analytics/AnalyticsService';
import { type OrderRatingInput, useRateOrderMutation } from '@/api/operations.generated';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { useDebounced } from '@/lib/useDebounced';
import { requestStoreReview } from '@/platform/services/storeReview';
import { MutationResultStatus } from '@/state/enums/serverEnumerations';
import { LOG } from '@/state/log/logger';

const SEND_DELAY_MS = 750;
export const TOP_RATING = 5;

/** Sends the last rating or dismissal after a pause, also when the sheet has closed meanwhile. */
export function useSendRating() {
  const [rateOrder] = useRateOrderMutation();

  async function send(orderRating: OrderRatingInput) {
    const { data } = await rateOrder({ variables: { orderRating } });
    const { status, error } = data?.rateOrder ?? {};
    if (status === MutationResultStatus.Failure) {
      LOG.warn('OrderRatingScreen failed to set order status or rate order', error);
    }
    if (status === MutationResultStatus.Success && orderRating.rating === TOP_RATING) {
      await requestStoreReview();
    }
  }

  return useDebounced((input: OrderRatingInput) => {
    ignoreFailure(send(input));
    const attributes = { 'Order ID': input.orderId };
    if (input.rating)
      AnalyticsService.trackOrderRatingSubmitted({ ...attributes, 'Rating level': input.rating });
    else AnalyticsService.trackOrderRatingDismissed(attributes);
  }, SEND_DELAY_MS);
}
