import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { type OrderRatingInput, useRateOrderMutation } from '@/api/operations.generated';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { useDebounced } from '@/lib/useDebounced';
import { showAlert } from '@/platform/device/alert';
import { requestStoreReview } from '@/platform/services/storeReview';
import { MutationResultStatus } from '@/state/enums/serverEnumerations';
import { LOG } from '@/state/log/logger';

const SEND_DELAY_MS = 750;
export const TOP_RATING = 5;

/**
 * Sends the last rating or dismissal after a pause, also when the sheet has closed meanwhile. The
 * customer has been thanked by then, so stars that fail raise an alert, which offers a retry.
 */
export function useSendRating(onGiveUp: () => void) {
  const { formatMessage } = useIntl();
  const [rateOrder] = useRateOrderMutation();
  const latest = useRef<OrderRatingInput>(undefined);

  async function isAccepted(orderRating: OrderRatingInput) {
    const response = await rateOrder({ variables: { orderRating } }).catch(() => undefined);
    const { status, error } = response?.data?.rateOrder ?? {};
    if (status === MutationResultStatus.Failure) {
      LOG.warn('OrderRatingScreen failed to set order status or rate order', error);
    }
    return status === MutationResultStatus.Success;
  }

  async function send(input: OrderRatingInput) {
    if (await isAccepted(input)) {
      if (input.rating === TOP_RATING) ignoreFailure(requestStoreReview());
    } else if (input.rating && input === latest.current) {
      showAlert(formatMessage({ defaultMessage: "We couldn't save your rating" }), undefined, [
        {
          text: formatMessage({ id: 'U0VR1c', defaultMessage: 'Not now' }),
          style: 'cancel',
          onPress: onGiveUp,
        },
        {
          text: formatMessage({ id: 'Zd1Tvo', defaultMessage: 'Try Again' }),
          onPress: () => void send(input),
        },
      ]);
    }
  }

  const sendAfterPause = useDebounced((input: OrderRatingInput) => {
    void send(input);
    const attributes = { 'Order ID': input.orderId };
    if (input.rating)
      AnalyticsService.trackOrderRatingSubmitted({ ...attributes, 'Rating level': input.rating });
    else AnalyticsService.trackOrderRatingDismissed(attributes);
  }, SEND_DELAY_MS);

  return (input: OrderRatingInput) => {
    latest.current = input;
    sendAfterPause(input);
  };
}
