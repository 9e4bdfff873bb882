import { openUrl } from '@/navigation/openUrl';
import { whenNavigationIsReady } from '@/platform/navigation/navigationRef';
import { push } from '@/platform/push/push';
import type { Presentation, PushNotification } from '@/platform/push/pushTypes';
import { AnalyticsService } from '../../AnalyticsService';
import { displayChatService, isChatNotification, isChatVisible } from '../../chatService';

/** The payload with its keys in lower case; of two that differ only in case, the later wins. */
export function normalizePayload(payload?: PushNotification['payload']): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(payload ?? {}).map(([key, value]) => [key.toLowerCase(), value]),
  );
}

export function trackNotificationOpened({ payload }: PushNotification): void {
  const { network, campaign, adgroup, creative } = normalizePayload(payload);
  AnalyticsService.trackPushNotificationClicked({
    Network: network || 'CRM Marketing',
    Campaign: campaign || 'push',
    AdGroup: adgroup || 'Missing AdGroup',
    Creative: creative || 'Missing Creative',
  });
}

async function openLinkOf({ payload }: PushNotification): Promise<void> {
  if (typeof payload?.ab_uri !== 'string') return;
  // The container drops a link that arrives while it mounts, which it does as the splash ends.
  await whenNavigationIsReady();
  await openUrl(payload.ab_uri);
}

async function handleLaunch(): Promise<void> {
  const notification = await push.takeLaunchNotification();
  if (!notification) return;
  if (isChatNotification(notification)) AnalyticsService.trackKustomerPushNotificationClicked();
  else trackNotificationOpened(notification);
  await openLinkOf(notification);
}

function handleOpened(notification: PushNotification): void {
  if (isChatNotification(notification)) {
    AnalyticsService.trackKustomerPushNotificationClicked();
    void displayChatService('activeChat');
  } else {
    trackNotificationOpened(notification);
    void openLinkOf(notification);
  }
}

async function choosePresentation(notification: PushNotification): Promise<Presentation> {
  const isShown = !(isChatNotification(notification) && (await isChatVisible()));
  return { alert: isShown, sound: isShown, badge: isShown };
}

/**
 * Handles the notification that launched the app and all later ones; returns the unsubscribe
 * function. One that arrives in the background needs no handler: the system shows it.
 */
export function setupPushNotificationsListener(): () => void {
  handleLaunch().catch(() => undefined);
  const subscriptions = [
    push.onOpened(handleOpened),
    push.onReceivedInForeground(choosePresentation),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}
