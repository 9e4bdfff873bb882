import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { listenToBackButton } from './backButton';

type BackHandler = () => unknown;

/** Handles the back button while the component is mounted, even when its screen is covered. */
export function useAndroidBackPress(handler: BackHandler): void {
  useEffect(() => listenToBackButton(handler), [handler]);
}

/** Handles the back button while the screen is focused. */
export function useScreenFocusedAndroidBackPress(handler: BackHandler): void {
  useFocusEffect(useCallback(() => listenToBackButton(handler), [handler]));
}
