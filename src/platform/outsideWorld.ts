import type { OutsideMessage, PushNotification } from '../../server/panel/messages';

/** Hears one kind of message from the page around the phone; gives the function that ends it. */
function subscribe<Kind extends OutsideMessage['kind']>(
  kind: Kind,
  listener: (message: Extract<OutsideMessage, { kind: Kind }>) => void,
): () => void {
  const receive = ({ origin, data }: MessageEvent) => {
    if (origin === window.location.origin && data?.kind === kind) listener(data);
  };
  window.addEventListener('message', receive);
  return () => window.removeEventListener('message', receive);
}

/** A notification that arrives while the app is open; the phone shows it by itself. */
export const subscribeToReceivedPush = (listener: (notification: PushNotification) => void) =>
  subscribe('push received', ({ notification }) => listener(notification));

/** A notification that the customer has tapped. */
export const subscribeToOpenedPush = (listener: (notification: PushNotification) => void) =>
  subscribe('push opened', ({ notification }) => listener(notification));

/** An in-app message as JSON text; the messaging service has shown it already. */
export const subscribeToInAppMessages = (listener: (message: string) => void) =>
  subscribe('in-app message', ({ message }) => listener(message));
