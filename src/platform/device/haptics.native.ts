import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  impactAsync,
  performAndroidHapticsAsync,
  selectionAsync,
} from 'expo-haptics';
import { Vibration } from 'react-native';
import { IS_ANDROID } from '../constants';
import type { HapticKind, HapticOptions } from './hapticTypes';

const VIBRATION_MS = 10;

/** Android plays these through the view, which honours the touch vibration setting. */
const ANDROID_EFFECTS = {
  selection: AndroidHaptics.Clock_Tick,
  impactLight: AndroidHaptics.Virtual_Key,
  impactHeavy: AndroidHaptics.Long_Press,
};

function playEffect(kind: HapticKind, options: HapticOptions): Promise<void> {
  if (IS_ANDROID && !options.ignoreAndroidSystemSettings) {
    return performAndroidHapticsAsync(ANDROID_EFFECTS[kind]);
  }
  if (kind === 'selection') return selectionAsync();
  return impactAsync(
    kind === 'impactLight' ? ImpactFeedbackStyle.Light : ImpactFeedbackStyle.Heavy,
  );
}

export async function playHaptic(kind: HapticKind, options: HapticOptions): Promise<void> {
  try {
    await playEffect(kind, options);
  } catch (error) {
    if (options.enableVibrateFallback) Vibration.vibrate(VIBRATION_MS);
    throw error;
  }
}
