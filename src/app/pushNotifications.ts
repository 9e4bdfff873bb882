import { openUrl } from '@/navigation/openUrl';
import { subscribeToOpenedPush } from '@/platform/browser/outsideWorld';

/** Follows the link of each notification that the customer taps; gives the function that ends it. */
export function setupPushNotificationsListener(): () => void {
  return subscribeToOpenedPush(({ payload }) => {
    if (typeof payload.ab_uri === 'string') void openUrl(payload.ab_uri);
  });
}
