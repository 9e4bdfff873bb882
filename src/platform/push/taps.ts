import { createEmitter } from '../services/emitter';
import type { PushNotification } from './pushTypes';

const taps = createEmitter<PushNotification>();
let earlyTap: PushNotification | undefined;

export const subscribeToTaps = taps.subscribe;

/** Without a subscriber, as during the splash, the last tap is kept for `takeEarlyTap`. */
export function reportTap(notification: PushNotification): void {
  if (taps.hasListeners()) taps.emit(notification);
  else earlyTap = notification;
}

export function takeEarlyTap(): PushNotification | undefined {
  const tap = earlyTap;
  earlyTap = undefined;
  return tap;
}
