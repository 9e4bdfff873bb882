/** "denied" may still be asked for; "blocked" can only be changed in the system's settings. */
export type NotificationsStatus = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

export interface PushNotification {
  /** The sender's raw data; "ab_uri" holds the link to open. */
  payload?: Record<string, unknown>;
}

export interface Presentation {
  alert: boolean;
  sound: boolean;
  badge: boolean;
}

export type ForegroundHandler = (notification: PushNotification) => Promise<Presentation>;
