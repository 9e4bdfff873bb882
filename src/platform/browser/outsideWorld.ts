import type { OutsideMessage, PushNotification } from './outsideMessages';

type PushListener = (notification: PushNotification) => void;

const listeners = new Set<PushListener>();
/** The last tap without a subscriber, as during the splash. */
let unhandledTap: PushNotification | undefined;

window.addEventListener('message', ({ origin, data }: MessageEvent<OutsideMessage | undefined>) => {
  if (origin !== window.location.origin || data?.kind !== 'push opened') return;
  if (!listeners.size) unhandledTap = data.notification;
  for (const listener of listeners) listener(data.notification);
});

/**
 * Subscribes to the notifications tapped on the page around the phone, starting with one that was
 * tapped before. Returns the unsubscribe function.
 */
export function subscribeToOpenedPush(listener: PushListener): () => void {
  listeners.add(listener);
  const tap = unhandledTap;
  unhandledTap = undefined;
  if (tap) listener(tap);
  return () => void listeners.delete(listener);
}
