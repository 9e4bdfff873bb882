import { recordCall } from '../browser/recorder';
import type { HapticKind, HapticOptions } from './hapticTypes';

const VIBRATION_MS = 10;

export async function playHaptic(kind: HapticKind, options: HapticOptions): Promise<void> {
  recordCall('haptics', 'play', kind, options);
  if (options.enableVibrateFallback) globalThis.navigator?.vibrate?.(VIBRATION_MS);
}
