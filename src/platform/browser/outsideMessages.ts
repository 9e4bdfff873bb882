import type { PushNotification } from '../push/pushTypes';

/**
 * Messages from the control page to the app in its iframe, sent with `window.postMessage` from the
 * same origin and received in `outsideWorld.ts`.
 *
 * The network and the back button need no message: the page fires the browser's own "online",
 * "offline" and "keyup" events in the iframe.
 */
export type OutsideMessage =
  /** A notification has reached the phone while the app is open. */
  | { kind: 'push received'; notification: PushNotification }
  /** The customer has tapped a notification. */
  | { kind: 'push opened'; notification: PushNotification }
  /** An in-app message, as the JSON text that the messaging SDK delivers. */
  | { kind: 'in-app message'; message: string }
  | { kind: 'content card'; text: string }
  /** Customer support has written in the chat. */
  | { kind: 'chat message'; text: string };

/** The app's reply to "push received", when the control page is to show the banner. */
export interface PushPresentedMessage {
  kind: 'push presented';
  notification: PushNotification;
}
