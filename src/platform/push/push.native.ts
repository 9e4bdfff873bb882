import type { PushNotificationEvent } from '@braze/react-native-sdk';
import * as Notifications from 'expo-notifications';
import { Linking } from 'react-native';
import { IS_ANDROID, IS_IOS } from '../constants';
import { brazeSdk } from '../services/brazeSdk';
import type { Subscription } from '../services/emitter';
import type {
  ForegroundHandler,
  NotificationsStatus,
  Presentation,
  PushNotification,
} from './pushTypes';
import { reportTap, subscribeToTaps, takeEarlyTap } from './taps';

function toStatus(permission: Notifications.NotificationPermissionsStatus): NotificationsStatus {
  if (permission.ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL) return 'limited';
  if (permission.granted) return 'granted';
  return permission.canAskAgain ? 'denied' : 'blocked';
}

/** `content.data` holds the raw payload only for some senders; the trigger always does. */
function fromExpo({ request }: Notifications.Notification): PushNotification {
  const trigger = request.trigger as Notifications.PushNotificationTrigger | null;
  return { payload: trigger?.payload ?? trigger?.remoteMessage?.data ?? request.content.data };
}

/** Without its link, which Braze opens itself. */
const fromBraze = ({ braze_properties }: PushNotificationEvent): PushNotification => ({
  payload: { ...braze_properties },
});

/** On Android Braze shows its own notifications, and their taps never reach Expo. */
const androidBraze = IS_ANDROID ? brazeSdk() : undefined;

function takeBrazeLaunch(): Promise<PushNotificationEvent | null> {
  return new Promise((resolve) =>
    androidBraze ? androidBraze.getInitialPushPayload(resolve) : resolve(null),
  );
}

export const push = {
  checkPermission: async (): Promise<NotificationsStatus> =>
    toStatus(await Notifications.getPermissionsAsync()),
  async requestPermission(options: Partial<Presentation>): Promise<NotificationsStatus> {
    const { alert = false, sound = false, badge = false } = options;
    const ios = { allowAlert: alert, allowSound: sound, allowBadge: badge };
    return toStatus(await Notifications.requestPermissionsAsync({ ios }));
  },
  openSettings: (): Promise<void> => Linking.openSettings(),
  /** The APNs token on iOS, the FCM registration token on Android. */
  getDeviceToken: async (): Promise<string | undefined> =>
    (await Notifications.getDevicePushTokenAsync()).data,

  /** The notification that launched the app or was tapped during start-up; returned only once. */
  async takeLaunchNotification(): Promise<PushNotification | undefined> {
    // All three are emptied, because one tap can be in two of them.
    const earlyTap = takeEarlyTap();
    const response = Notifications.getLastNotificationResponse();
    Notifications.clearLastNotificationResponse();
    const brazeLaunch = await takeBrazeLaunch();
    if (earlyTap) return earlyTap;
    if (brazeLaunch) return fromBraze(brazeLaunch);
    return response ? fromExpo(response.notification) : undefined;
  },
  onOpened: subscribeToTaps,
  onReceivedInForeground(handler: ForegroundHandler): Subscription {
    Notifications.setNotificationHandler({
      async handleNotification(notification) {
        const { alert, sound, badge } = await handler(fromExpo(notification));
        return {
          shouldShowBanner: alert,
          shouldShowList: alert,
          shouldPlaySound: sound,
          shouldSetBadge: badge,
        };
      },
    });
    return { remove: () => Notifications.setNotificationHandler(null) };
  },
};

Notifications.addNotificationResponseReceivedListener(({ notification }) => {
  // Android may start the app again in the same process, which must not repeat this tap.
  Notifications.clearLastNotificationResponse();
  reportTap(fromExpo(notification));
});

androidBraze?.addListener('pushNotificationEvent', (event) => {
  if (event.payload_type === 'push_opened') reportTap(fromBraze(event));
});

// On Android Braze registers by itself. A failure, as in a simulator, is retried at the next start.
if (IS_IOS && brazeSdk()) {
  push.getDeviceToken().then(
    (token) => token && brazeSdk()?.registerPushToken(token),
    () => undefined,
  );
}
