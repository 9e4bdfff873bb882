import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStableCallback } from '@/lib/useStableCallback';
import { listenToBackButton } from './backButton';

/** Handles the back button while the screen is focused: a screen above it has its own way back. */
export function useScreenFocusedAndroidBackPress(handler: () => unknown): void {
  const latest = useStableCallback(handler);
  useFocusEffect(useCallback(() => listenToBackButton(latest), [latest]));
}
