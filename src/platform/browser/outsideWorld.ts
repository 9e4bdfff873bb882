import type { OutsideMessage, PushNotification } from './outsideMessages';

/**
 * Hears of each notification that the customer taps, from the page around the phone; gives the
 * function that ends it.
 */
export function subscribeToOpenedPush(
  listener: (notification: PushNotification) => void,
): () => void {
  const receive = ({ origin, data }: MessageEvent<OutsideMessage | undefined>) => {
    if (origin === window.location.origin && data?.kind === 'push opened') {
      listener(data.notification);
    }
  };
  window.addEventListener('message', receive);
  return () => window.removeEventListener('message', receive);
}
