/**
 * What the page around the phone tells the app in its frame. Each message is sent with
 * `window.postMessage` from the same origin; `outsideWorld.ts` takes it up.
 *
 * The network needs no message: the page changes `navigator.onLine` in the frame and fires the
 * browser's own "online" and "offline" events there.
 */
export type OutsideMessage =
  /** A notification has reached the phone while the app is open. */
  | { kind: 'push received'; notification: PushNotification }
  /** The customer has tapped a notification. */
  | { kind: 'push opened'; notification: PushNotification }
  /** An in-app message, as the JSON text that the messaging service hands over. */
  | { kind: 'in-app message'; message: string };

/** The raw keys and values of the sender; "ab_uri" holds the link to open. */
export interface PushNotification {
  payload: Record<string, unknown>;
}
