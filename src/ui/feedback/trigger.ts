import { IS_ANDROID } from '@/platform/constants';
import { playHaptic } from '@/platform/device/haptics';
import type { HapticKind, HapticOptions } from '@/platform/device/hapticTypes';
import { LOG } from '@/state/log/logger';

/** Gives a haptic tick. A failure is only logged. */
export function trigger(
  kind: HapticKind = IS_ANDROID ? 'impactLight' : 'impactHeavy',
  options: HapticOptions = { enableVibrateFallback: true, ignoreAndroidSystemSettings: false },
): void {
  playHaptic(kind, options).catch((error: unknown) => LOG.warn(error));
}

export default { trigger };
