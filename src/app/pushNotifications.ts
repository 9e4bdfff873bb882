import { openUrl } from '@/navigation/openUrl';
import { subscribeToOpenedPush } from '@/platform/browser/outsideWorld';

/** Opens the link of each tapped notification; returns the unsubscribe function. */
export function setupPushNotificationsListener(): () => void {
  return subscribeToOpenedPush(({ payload }) => {
    if (typeof payload.ab_uri === 'string') void openUrl(payload.ab_uri);
  });
}
