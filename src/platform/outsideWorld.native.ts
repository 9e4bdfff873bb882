import type { PushNotification } from '../../server/panel/messages';

// No service for messages is attached to the phones yet, so none arrives.

export const subscribeToReceivedPush =
  (_listener: (notification: PushNotification) => void) => (): void => {};

export const subscribeToOpenedPush =
  (_listener: (notification: PushNotification) => void) => (): void => {};

export const subscribeToInAppMessages = (_listener: (message: string) => void) => (): void => {};
