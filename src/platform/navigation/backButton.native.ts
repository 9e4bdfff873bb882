import { BackHandler } from 'react-native';

/**
 * Handles Android's back button, overriding earlier listeners. Returns the unsubscribe function.
 */
export function listenToBackButton(listener: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}

export function exitApp(): void {
  BackHandler.exitApp();
}
