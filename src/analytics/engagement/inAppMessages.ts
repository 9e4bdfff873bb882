import { braze } from '@/platform/services/braze';
import type { Subscription } from '@/platform/services/emitter';
import { AnalyticsService } from '../AnalyticsService';

/** Reports each in-app message as seen and clicked on arrival, whatever the customer then does. */
export function setupInAppListener(): Subscription {
  return braze.subscribeToInAppMessage((message) => {
    braze.logInAppMessageClicked(message);
    braze.logInAppMessageImpression(message);
    for (const { id } of message.buttons) braze.logInAppMessageButtonClicked(message, id);
    AnalyticsService.trackInAppInterstitialViewed({
      Type: message.messageType,
      'Campaign ID': message.extras.campaignId,
      'Campaign Name': message.extras.campaignName,
    });
  });
}
