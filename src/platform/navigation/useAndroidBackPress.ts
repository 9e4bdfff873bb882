import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { listenToBackButton } from './backButton';

type BackHandler = () => unknown;

/** Takes the back button as long as the component is mounted, also while others cover it. */
export function useAndroidBackPress(handler: BackHandler): void {
  useEffect(() => listenToBackButton(handler), [handler]);
}

/** Takes the back button while the screen has the focus. */
export function useScreenFocusedAndroidBackPress(handler: BackHandler): void {
  useFocusEffect(useCallback(() => listenToBackButton(handler), [handler]));
}
