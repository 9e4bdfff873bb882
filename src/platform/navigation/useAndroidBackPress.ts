import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useStableCallback } from '@/lib/useStableCallback';
import { listenToBackButton } from './backButton';

type BackHandler = () => unknown;

/** Handles the back button while the component is mounted, even when its screen is covered. */
export function useAndroidBackPress(handler: BackHandler): void {
  const latest = useStableCallback(handler);
  useEffect(() => listenToBackButton(latest), [latest]);
}

/** Handles the back button while the screen is focused. */
export function useScreenFocusedAndroidBackPress(handler: BackHandler): void {
  const latest = useStableCallback(handler);
  useFocusEffect(useCallback(() => listenToBackButton(latest), [latest]));
}
