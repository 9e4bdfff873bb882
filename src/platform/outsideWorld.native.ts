import type { PushNotification } from '../../server/panel/messages';

/** No service for messages is attached to the phones yet, so none arrives. */
export const subscribeToOpenedPush =
  (_listener: (notification: PushNotification) => void) => (): void => {};
