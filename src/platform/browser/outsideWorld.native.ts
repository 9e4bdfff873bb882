import type { PushNotification } from './outsideMessages';

/** No service for messages is attached to the phones yet, so none arrives. */
export const subscribeToOpenedPush =
  (_listener: (notification: PushNotification) => void) => (): void => {};
