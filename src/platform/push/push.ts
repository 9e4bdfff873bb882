import type { PushPresentedMessage } from '../browser/outsideMessages';
import { onOutsideMessage } from '../browser/outsideWorld';
import {
  checkPlayedPermission,
  openPlayedSettings,
  requestPlayedPermission,
} from '../browser/system/permissions';
import type { Subscription } from '../services/emitter';
import type {
  ForegroundHandler,
  NotificationsStatus,
  Presentation,
  PushNotification,
} from './pushTypes';
import { reportTap, subscribeToTaps, takeEarlyTap } from './taps';

/** The page beside the phone writes this entry before it restarts the app. */
const LAUNCH_KEY = 'phone.launchNotification';

let foregroundHandler: ForegroundHandler | undefined;

async function present(notification: PushNotification): Promise<void> {
  if (checkPlayedPermission('notifications') !== 'granted') return;
  if (foregroundHandler && !(await foregroundHandler(notification)).alert) return;
  const reply: PushPresentedMessage = { kind: 'push presented', notification };
  window.parent.postMessage(reply, window.location.origin);
}

onOutsideMessage('push received', ({ notification }) => void present(notification));
onOutsideMessage('push opened', ({ notification }) => reportTap(notification));

export const push = {
  checkPermission: async (): Promise<NotificationsStatus> => checkPlayedPermission('notifications'),
  requestPermission: (_options: Partial<Presentation>): Promise<NotificationsStatus> =>
    requestPlayedPermission('notifications'),
  openSettings: async (): Promise<void> => openPlayedSettings('notifications'),
  getDeviceToken: async (): Promise<string | undefined> => 'played-phone',

  /** The notification that launched the app or was tapped during start-up; returned only once. */
  async takeLaunchNotification(): Promise<PushNotification | undefined> {
    const stored = localStorage.getItem(LAUNCH_KEY);
    localStorage.removeItem(LAUNCH_KEY);
    return takeEarlyTap() ?? (stored ? (JSON.parse(stored) as PushNotification) : undefined);
  },
  onOpened: subscribeToTaps,
  onReceivedInForeground(handler: ForegroundHandler): Subscription {
    foregroundHandler = handler;
    return { remove: () => (foregroundHandler = undefined) };
  },
};
