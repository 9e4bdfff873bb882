import { BackHandler } from 'react-native';

/**
 * Takes the presses of Android's back button from all who registered before; gives back the
 * function that ends it. An iPhone has no such button.
 */
export function listenToBackButton(listener: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}
