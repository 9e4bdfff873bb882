import type { PushNotification } from './outsideMessages';

/** No push SDK is integrated on the phones yet, so the listener is never called. */
export const subscribeToOpenedPush =
  (_listener: (notification: PushNotification) => void) => (): void => {};
